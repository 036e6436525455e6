/*
 * Tells the player no with two or three calls of Knock, each on a lower note than the one before;
 * the falling order carries the meaning, so keep it when changing notes.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>"That doesn't work": dull knocks that step down. Never a buzzer.</summary>
internal static class Refusals
{
    public static Family Family => new("Refusals")
    {
        [SoundEnum.ButtonDeny] = random => Knock(random, "E4").Add(Knock(random, "C4"), at: 0.11),
        [SoundEnum.BubbleDeny] = random => Knock(random, "A4").Add(Knock(random, "G4"), at: 0.09),
        [SoundEnum.BoosterDeactivate] = random => Knock(random, "G4").Add(Knock(random, "E4"), at: 0.08).Add(Knock(random, "C4"), at: 0.16),
    };

    /// <summary>
    /// The puff lasts only 0.03 s and softens the start of the ring.
    /// </summary>
    private static Sound Knock(Random random, string note) => Ringing
        .Ring(Hz(note), [new(1, 0.7, 0.2), new(2, 0.45, 0.16), new(3, 0.2, 0.1), new(4.2, 0.1, 0.05)], 0.003)
        .Add(Air.Puff(random, 0.03, 500), level: 0.5);
}
