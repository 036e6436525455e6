/*
 * Walks two steps 0.34 s apart, the second softer; Step scales its heel, sole and board together
 * at the end, so force changes loudness and not their balance.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Steps
{
    public static Family Family => new("Steps", decibels: -8)
    {
        [SoundEnum.Walking] = random => Step(random, 1).Add(Step(random, 0.85), at: 0.34),
    };

    /// <summary>Heel, then sole, on floor boards.</summary>
    private static Sound Step(Random random, double force) => Air.Puff(random, 0.07, 260, 1.2)
        .Add(Air.Puff(random, 0.05, 900), at: 0.035, level: 0.45)
        .Add(Ringing.Ring(Hz("A2"), [new(1, 0.6, 0.14), new(1.8, 0.35, 0.1), new(3.4, 0.15, 0.05)], 0.003))
        .Shape(_ => force);
}
