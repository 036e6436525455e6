namespace Pelorin.SoundBaker.Families;

internal static class Clocks
{
    public static Family Family => new("Clocks")
    {
        // Runs in a loop: exactly one second, in which both ticks have faded.
        [SoundEnum.ClockTickingCountDown] = _ => Tick("A5", 1).Add(Tick("E5", 0.8), at: 0.5).Add(new Sound(1)),
        [SoundEnum.PopupTimeChallenge] = _ => Tick("A5", 0.8)
            .Add(Tick("E5", 0.7), at: 0.15)
            .Add(Tick("A5", 0.9), at: 0.3)
            .Add(Phrase.Play("A4 E5 A5", 0.05, hertz => Bars.Marimba(hertz, 0.9)), at: 0.45),
    };

    private static Sound Tick(string note, double force) => Ringing
        .Ring(Hz(note), [new(1, 0.6, 0.11), new(2.71, 0.3, 0.05), new(5.1, 0.12, 0.02)], 0.001)
        .Add(Debris.Wood(Hz(note, -5), 0.7))
        .Shape(_ => force);
}
