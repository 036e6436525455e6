/*
 * Builds the sounds of the buttons from one Tap at different notes. Sounds with more than one tap
 * climb, as the popup's C5, E5 and G5 do at 0, 0.075 and 0.15 s.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Short answers to a tap: soft wood, no ring.</summary>
internal static class Buttons
{
    public static Family Family => new("Buttons", decibels: -4)
    {
        [SoundEnum.ButtonPressGeneric] = random => Tap(random, "C5"),
        [SoundEnum.ButtonAccept] = random => Tap(random, "G4").Add(Tap(random, "C5"), at: 0.07),
        [SoundEnum.SwitchTab] = random => Tap(random, "E5").Add(Air.Whoosh(random, 0.09, 1800, 3600), level: 0.35),
        [SoundEnum.PopupButtons] = random => Tap(random, "C5").Add(Tap(random, "E5"), at: 0.075).Add(Tap(random, "G5"), at: 0.15),
    };

    /// <summary>
    /// The overtones are weaker than the note and end sooner, and a faint puff of 15 ms gives the
    /// touch.
    /// </summary>
    private static Sound Tap(Random random, string note) => Ringing
        .Ring(Hz(note), [new(1, 0.8, 0.16), new(2, 0.2, 0.1), new(3.93, 0.2, 0.04)], 0.0015)
        .Add(Air.Puff(random, 0.015, 2400), level: 0.35);
}
