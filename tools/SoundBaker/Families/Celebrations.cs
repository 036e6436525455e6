namespace Pelorin.SoundBaker.Families;

/// <summary>A whole group bursts: the larger the group, the longer the run and the brighter its end.</summary>
internal static class Celebrations
{
    public static Family Family => new("Celebrations")
    {
        [SoundEnum.BubbleCelebrationFirst01] = random => Burst(random, "C5 E5 G5 C6"),
        [SoundEnum.BubbleCelebrationFirst02] = random => Burst(random, "D5 G5 A5 D6"),
        [SoundEnum.BubbleCelebrationSecond01] = random => Burst(random, "C5 E5 G5 A5 C6 E6"),
        [SoundEnum.BubbleCelebrationSecond02] = random => Burst(random, "G4 C5 D5 G5 A5 D6"),
        [SoundEnum.BubbleCelebrationThird01] = random => Burst(random, "C5 D5 E5 G5 A5 C6 E6 G6"),
        [SoundEnum.BubbleCelebrationThird02] = random => Burst(random, "A4 C5 D5 E5 G5 A5 C6 E6"),
        [SoundEnum.BubbleCelebration04] = random => Burst(random, "G4 C5 D5 E5 G5 A5 C6 D6 E6 G6")
            .Add(Phrase.Chord("C4 G4 E5 C6", hertz => Bars.Marimba(hertz, 0.6)), at: 0.45)
            .Add(Sparkle.Rising(random, 0.6, 12, "C6"), at: 0.42)
            .Add(Air.Boom(65, 0.4), level: 0.7),
    };

    private static Sound Burst(Random random, string notes)
    {
        const double every = 0.042;
        var count = notes.Split(' ').Length;
        return Phrase.Play(notes, every, hertz => Bubbles.Pop(random, hertz, 0.12))
            .Add(Phrase.Play(notes, every, hertz => Bars.Kalimba(hertz, 0.55)), at: 0.004)
            .Add(Air.Whoosh(random, every * count + 0.1, 700, 5000), level: 0.35)
            .InRoom(0.5, 0.18);
    }
}
