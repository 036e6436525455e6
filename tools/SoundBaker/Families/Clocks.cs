/*
 * Builds both clock recipes from Tick, a ring mixed with a wooden knock and scaled by force; the
 * countdown sets its two ticks half a second apart in a one-second loop, so the beat stays even
 * when it repeats.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Clocks
{
    public static Family Family => new("Clocks")
    {
        [SoundEnum.ClockTickingCountDown] = _ => new Sound(1).Add(Tick("A5", 1)).Add(Tick("E5", 0.8), at: 0.5).AsLoop(seconds: 1),
        [SoundEnum.PopupTimeChallenge] = _ => Tick("A5", 0.8)
            .Add(Tick("E5", 0.7), at: 0.15)
            .Add(Tick("A5", 0.9), at: 0.3)
            .Add(Phrase.Play("A4 E5 A5", 0.05, hertz => Bars.Marimba(hertz, 0.9)), at: 0.45),
    };

    private static Sound Tick(string note, double force) => Ringing
        .Ring(Hz(note), [new(1, 0.6, 0.18), new(2.71, 0.25, 0.07), new(5.1, 0.1, 0.02)], 0.002)
        .Add(Debris.Wood(Hz(note, -5), 0.7))
        .Shape(_ => force);
}
