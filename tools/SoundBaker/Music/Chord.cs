namespace Pelorin.SoundBaker.Music;

/// <summary>A bass note and the tones above it. Chords may leave the scale of the tunes, to F and B.</summary>
internal sealed record Chord(int Bass, IReadOnlyList<int> Tones)
{
    private static readonly Dictionary<string, Chord> Chords = new()
    {
        ["C"] = Of("C", "C E G"),
        ["C6"] = Of("C", "C E G A"),
        ["C9"] = Of("C", "D E G"),
        ["Dm"] = Of("D", "D F A C"),
        ["Em"] = Of("E", "E G B"),
        ["F"] = Of("F", "F A C"),
        ["F6"] = Of("F", "A C D"),
        ["G"] = Of("G", "G B D"),
        ["G7"] = Of("G", "G B D F"),
        ["G6"] = Of("G", "G D E"),
        ["Am"] = Of("A", "A C E"),
    };

    /// <summary>Reads a name like "Am", or "C/E" with a bass of its own; null if there is no such chord.</summary>
    public static Chord? Read(string name) => name.Split('/') switch
    {
        [var chord] => Chords.GetValueOrDefault(chord),
        [var chord, "C" or "D" or "E" or "F" or "G" or "A"] when Chords.TryGetValue(chord, out var over) => over with { Bass = Semitone(name[^1] + "0") },
        _ => null,
    };

    /// <summary>The tone with a number: 1 is the bass, 2 and up are the others from the lowest note of the range. Chords that follow each other so move by small steps.</summary>
    public int Tone(int number, int lowest)
    {
        if (number == 1)
        {
            return Above(Bass, lowest - 12);
        }

        var ascending = Tones.Select(tone => Above(tone, lowest)).Order().ToArray();
        return ascending[(number - 2) % ascending.Length] + 12 * ((number - 2) / ascending.Length);
    }

    /// <summary>What a bass swings to from its first note: the fifth, or what the chord has closest to it.</summary>
    public int OtherBass(int lowest) => Above(Tones.MinBy(tone => Math.Abs(Above(tone - Bass, 0) - 7)), lowest - 12);

    private static int Above(int tone, int lowest) => lowest + ((tone - lowest) % 12 + 12) % 12;

    private static Chord Of(string bass, string tones) =>
        new(Semitone(bass + "0"), [.. tones.Split(' ').Select(tone => Semitone(tone + "0"))]);
}
