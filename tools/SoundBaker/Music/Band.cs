/*
 * Holds the sounds that a score can ask for. Performance looks up a Player by name, or a stroke
 * for the drummer, and calls its function to get a Sound. ScoreReader puts each note to CanPlay
 * first, so the names that reach Performance have an entry here.
 */
namespace Pelorin.SoundBaker.Music;

internal static class Band
{
    public const string Drummer = "drums";

    /// <summary>
    /// The functions take hertz, force and seconds. Performance passes a force in steps from 0.25
    /// to 0.875 and sets the final level itself. Where seconds is ignored, the written length of a
    /// note does not shape its sound.
    /// </summary>
    public static IReadOnlyDictionary<string, Player> Players { get; } = new Dictionary<string, Player>
    {
        ["marimba"] = new(0.75, 0.18, 0.30, "C4", (hertz, force, _) => Bars.Marimba(hertz, force)),
        ["kalimba"] = new(0.80, -0.25, 0.40, "C5", (hertz, force, _) => Bars.Kalimba(hertz, force)),
        ["guitar"] = new(0.32, -0.30, 0.22, "G3", (hertz, force, _) => PluckedString.Nylon(hertz, force, 2.2)),
        ["solo"] = new(0.66, -0.08, 0.35, "C4", (hertz, force, seconds) => Damped(PluckedString.Nylon(hertz, force, 2.8, finger: 0.3), seconds + 0.1)) { LateSeconds = 0.008 },
        ["harp"] = new(0.18, 0.30, 0.45, "G3", (hertz, force, _) => PluckedString.Nylon(hertz, force, 3.2, finger: 0.45)),
        ["ukulele"] = new(0.60, -0.40, 0.18, "G3", (hertz, force, seconds) => Damped(PluckedString.Nylon(hertz, force, 1.1, finger: 0.18), seconds * 0.7)),
        ["pizzicato"] = new(0.80, 0.42, 0.40, "G3", (hertz, force, _) => PluckedString.Pizzicato(hertz, force)),
        // A guitar plays along an octave higher: that is all that laptops let through of the bass.
        ["bass"] = new(0.43, 0, 0.06, "E3", (hertz, force, seconds) => Bass
            .Soft(hertz, seconds, force)
            .Add(Damped(PluckedString.Nylon(2 * hertz, force, 1.6), seconds), level: 0.63)) { LateSeconds = 0.004 },
    };

    /// <summary>The drummer has strokes instead of notes.</summary>
    public static IReadOnlyDictionary<string, Func<Random, double, Sound>> Strokes { get; } = new Dictionary<string, Func<Random, double, Sound>>
    {
        ["k"] = (_, force) => Drums.Kick(force * 0.8),
        ["t"] = (random, force) => Drums.Tap(random, force * 0.36),
        ["s"] = (random, force) => Drums.Swish(random, 0.32, force * 0.16),
        ["h"] = (random, force) => Drums.Shaker(random, force * 0.2),
    };

    /// <summary>
    /// Tones joined by + must each pass: 1+3+5 does, C4+B4 does not, as B is not among the letters.
    /// </summary>
    public static bool CanPlay(string player, string note) => player == Drummer
        ? Strokes.ContainsKey(note)
        : Players.ContainsKey(player) && note.Split('+').All(tone => tone is [>= '1' and <= '9'] or "o" or ">" or ['C' or 'D' or 'E' or 'F' or 'G' or 'A', >= '1' and <= '7']);

    /// <summary>
    /// Full level until seconds, half of it 0.04 s later, silent from 0.08 s on; the number of
    /// frames stays the same.
    /// </summary>
    private static Sound Damped(Sound note, double seconds) => note.Shape(time => 1 - Rise(time - seconds, 0.08));
}
