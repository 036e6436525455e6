/*
 * Composes the fanfares from note strings: Tune plays a melody at a fixed step and sets a strummed
 * chord under its end, then a recipe may add sparkle or foam and puts the whole in a room. The
 * room comes last so that all the layers share it.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Little pieces of music for big moments, played by the instruments of the game's music.</summary>
internal static class Fanfares
{
    /// <summary>
    /// The last number of Tune is a time in seconds, not a note index, so it must follow the melody
    /// and its step. In LevelFinished C6 is at step 5, a dash counting as a step, and 5 * 0.09 =
    /// 0.45. LootBoxReveal and PayedRefill strike the chord one step after the last note instead.
    /// </summary>
    public static Family Family => new("Fanfares")
    {
        [SoundEnum.Win] = Win,
        [SoundEnum.LevelFinished] = _ => Tune("G4 C5 E5 G5 - C6", 0.09, "C3 C4 G4 E5", 0.45).InRoom(1, 0.2),
        [SoundEnum.LootBoxReveal] = random => Tune("C5 G5 C6 E6", 0.05, "C3 G3 E4 C5 G5", 0.2).Add(Sparkle.Falling(random, 1, 18, "C6", 0.3), at: 0.2).InRoom(1.2, 0.22),
        [SoundEnum.SeasonPassStart] = _ => Tune("C5 D5 E5 G5 - E5 G5 - C6", 0.1, "C3 G3 E4 C5", 0.8).InRoom(1, 0.2),
        [SoundEnum.SeasonPassPremiumStart] = random => Tune("C5 D5 E5 G5 - E5 G5 - C6 - E6", 0.1, "C3 G3 E4 C5 G5", 1).Add(Sparkle.Rising(random, 1, 20, "G5", 0.25), at: 0.9).InRoom(1.2, 0.22),
        [SoundEnum.StoryChallengeStart] = _ => Tune("A4 C5 E5 - A5", 0.1, "A2 E3 C4 A4", 0.4).InRoom(0.9, 0.2),
        [SoundEnum.StoryChallengeEnd] = _ => Tune("A5 G5 E5 - G5 - C6", 0.1, "C3 G3 E4 C5", 0.6).InRoom(0.9, 0.2),
        [SoundEnum.PayedRefill] = random => Tune("G4 A4 C5 D5 E5 G5 A5 C6", 0.075, "C3 G3 E4 C5", 0.6).Add(Bubbles.Foam(random, 0.8, 20, "G4", 9), level: 0.6).InRoom(0.8, 0.15),
    };

    /// <summary>
    /// The chord times lie on the melody's grid of 0.115 s: 0.69 is step 6, where G5 sounds, and
    /// 1.265 is step 11, the closing C6. Change the step and both must change too.
    /// </summary>
    private static Sound Win(Random random) => Tune("G4 - G4 C5 E5 - G5 - E5 G5 - C6", 0.115, "C3 G3 E4 G4 C5", 1.265)
        .Add(Phrase.Chord("C3 E4 G4", Strum), at: 0)
        .Add(Phrase.Chord("F3 C4 A4", Strum), at: 0.69)
        .Add(Sparkle.Rising(random, 1.2, 24, "C6", 0.25), at: 1.3)
        .InRoom(1.4, 0.22);

    /// <summary>A run on marimba and strings that ends on a strummed chord.</summary>
    private static Sound Tune(string melody, double every, string chord, double chordAt) => Phrase
        .Play(melody, every, hertz => Bars.Marimba(hertz, 0.9).Add(PluckedString.Pizzicato(hertz, 0.5)))
        .Add(Phrase.Chord(chord, Strum, 0.018), at: chordAt);

    private static Sound Strum(double hertz) => PluckedString.Nylon(hertz, 0.55, 2);
}
