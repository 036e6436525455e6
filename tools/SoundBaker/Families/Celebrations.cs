/*
 * Plays a run of bubble pops for each celebration, with foam from its middle on. The recipes
 * differ in their notes, and the two biggest add glides, foam and air to what Burst returns. Those
 * layers come after its InRoom and so stay outside the room.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>A whole group bursts: the larger the group, the longer the run and the brighter its end.</summary>
internal static class Celebrations
{
    /// <summary>
    /// The ten notes of the fourth put its last pop between about 0.32 and 0.42 s, so the foam at
    /// 0.36 s meets the end of the run.
    /// </summary>
    public static Family Family => new("Celebrations")
    {
        [SoundEnum.BubbleCelebrationFirst01] = random => Burst(random, "C5 E5 D5 G5 A5 C6"),
        [SoundEnum.BubbleCelebrationFirst02] = random => Burst(random, "D5 C5 G5 E5 A5 D6"),
        [SoundEnum.BubbleCelebrationSecond01] = random => Burst(random, "C5 E5 G5 A5 C6 E6"),
        [SoundEnum.BubbleCelebrationSecond02] = random => Burst(random, "G4 C5 D5 G5 A5 D6"),
        [SoundEnum.BubbleCelebrationThird01] = random => Burst(random, "C5 D5 E5 G5 A5 C6 E6 G6"),
        [SoundEnum.BubbleCelebrationThird02] = random => Burst(random, "A4 C5 D5 E5 G5 A5 C6 E6"),
        [SoundEnum.BubbleCelebration04] = random => Burst(random, "G4 C5 D5 E5 G5 A5 C6 D6 E6 G6")
            .Add(Bubbles.Glide(Hz("C5"), Hz("C7"), 0.3), at: 0.2, level: 0.5)
            .Add(Bubbles.Foam(random, 0.5, 30, "A5", 9), at: 0.36)
            .Add(Air.Boom(65, 0.4), level: 0.7),
        [SoundEnum.ScoreCelebration] = random => Burst(random, "C5 D5 E5 G5 A5 C6 D6 E6")
            .Add(Bubbles.Glide(Hz("G4"), Hz("G6"), 0.35), at: 0.05, level: 0.6)
            .Add(Bubbles.Glide(Hz("C5"), Hz("C7"), 0.35), at: 0.25, level: 0.6)
            .Add(Air.Whoosh(random, 0.6, 900, 6000), level: 0.6)
            .Add(Bubbles.Foam(random, 0.6, 36, "C6", 8), at: 0.45),
    };

    private static Sound Burst(Random random, string notes)
    {
        // Begins without any length and relies on Add to make room for each pop.
        var burst = new Sound(0);
        var at = 0.0;
        foreach (var (note, i) in notes.Split(' ').Select((note, i) => (note, i)))
        {
            // Each pop is softer than the one before by 0.06, before chance takes up to a quarter.
            // The tenth has 0.46 left, and an eighteenth would fall below zero, so runs have to
            // stay shorter.
            burst.Add(Bubbles.Pop(random, Hz(note), i == 0 ? 0.7 : 0.1), at, (1 - 0.06 * i) * (0.75 + 0.25 * random.NextDouble()), random.NextDouble() - 0.5);
            // The run speeds up: gaps shrink from 50 ms by 4 ms a note and stay at 25 ms from the
            // eighth on, each with up to 12 ms of chance.
            at += Math.Max(0.025, 0.05 - 0.004 * i) + 0.012 * random.NextDouble();
        }

        return burst.Add(Bubbles.Foam(random, 0.25, 9, "C6", 5, 0.25), at: at * 0.5).InRoom(0.35, 0.12);
    }
}
