/*
 * Covers counting, collecting and completing: a quick run for points, Arrive for a piece that
 * reaches its goal, and a short tune with sparkle for a finished mission.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Points and goals of a level.</summary>
internal static class Scores
{
    /// <summary>
    /// The three collide sounds differ only in note, C5, E5 and G5, which together form a major
    /// chord, so arrivals close together stay in harmony. The sparkle of MissionComplete starts at
    /// 0.32 s, on the closing G5 at step 4.
    /// </summary>
    public static Family Family => new("Scores")
    {
        [SoundEnum.ScoreCount] = _ => Phrase.Play("G5 A5 C6", 0.05, hertz => Bars.Kalimba(hertz, 0.7)),
        [SoundEnum.MissionCollide] = random => Arrive(random, "C5"),
        [SoundEnum.MissionCollideTwo] = random => Arrive(random, "E5"),
        [SoundEnum.MissionCollideThree] = random => Arrive(random, "G5"),
        [SoundEnum.MissionComplete] = random => Phrase
            .Play("G4 C5 E5 - G5", 0.08, hertz => Bars.Kalimba(hertz, 0.8).Add(PluckedString.Nylon(hertz, 0.4, 1)))
            .Add(Sparkle.Rising(random, 0.3, 6, "C6", 0.2), at: 0.32)
            .InRoom(0.8, 0.2),
    };

    /// <summary>A piece flies into its counter.</summary>
    private static Sound Arrive(Random random, string note) => new Sound(0.1)
        .Add(Debris.Wood(Hz(note, -5), 0.7))
        .Add(Bubbles.Pop(random, Hz(note), push: 0.2), at: 0.006)
        .Add(Air.Puff(random, 0.05, 2200), level: 0.3);
}
