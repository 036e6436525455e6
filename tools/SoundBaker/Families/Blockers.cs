/*
 * Layers each sound from a short strike and, for all but the turning key, a fall of fragments
 * whose material is passed to Debris.Fall as a function. Bake calls a recipe with a Random seeded
 * by the sound's number, so a sound comes out the same each time. Layers share that Random in the
 * order written, so moving one can change those after it.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Hard pieces that break: stone, ice, crystal, diamond and iron, each with its own fall of fragments.</summary>
internal static class Blockers
{
    /// <summary>
    /// The pot's ring has overtones at 1.62 and 2.9 times its note, not at whole multiples, which
    /// keeps it from sounding like a tuned instrument.
    /// </summary>
    public static Family Stones => new("Stones")
    {
        [SoundEnum.BlockerDestroy] = random => Air.Boom(80, 0.16)
            .Add(Air.Puff(random, 0.1, 700))
            .Add(Debris.Fall(random, 0.35, 14, "G3", 9, Debris.Stone)),
        [SoundEnum.FlowerPotDestroy] = random => Air.Puff(random, 0.09, 900)
            .Add(Ringing.Ring(Hz("A4"), [new(1, 0.7, 0.16), new(1.62, 0.4, 0.12), new(2.9, 0.2, 0.06)]))
            .Add(Debris.Fall(random, 0.3, 10, "C5", 6, Debris.Stone)),
    };

    /// <summary>
    /// The diamond's three notes start 0.05 s apart, the last at 0.1 s, just before its fragments
    /// at 0.12 s. InRoom comes last so that it takes in all layers.
    /// </summary>
    public static Family Glass => new("Glass")
    {
        [SoundEnum.BlockerIce] = random => Crack(random).Add(Debris.Fall(random, 0.4, 12, "G5", 8, Debris.Glass)),
        [SoundEnum.BlockerCrystalDestroy] = random => Crack(random).Add(Debris.Fall(random, 0.6, 16, "C6", 8, Debris.Glass)).InRoom(0.7, 0.2, 0.8),
        [SoundEnum.BlockerDiamond] = random => Crack(random)
            .Add(Phrase.Play("E6 G6 C7", 0.05, hertz => Debris.Glass(hertz, 1)))
            .Add(Debris.Fall(random, 0.5, 9, "G6", 5, Debris.Glass), at: 0.12)
            .InRoom(0.9, 0.2, 0.8),
    };

    public static Family Chains => new("Chains")
    {
        [SoundEnum.BlockerChainDestroy] = random => Debris.Metal(Hz("C4"), 1)
            .Add(Air.Puff(random, 0.04, 2000))
            .Add(Debris.Fall(random, 0.5, 13, "D4", 6, Debris.Metal), at: 0.03),
        [SoundEnum.BlockerKeyTurn] = random => Click(random, "A4").Add(Click(random, "D5"), at: 0.09).Add(Click(random, "E4"), at: 0.2),
        [SoundEnum.BlockerKeyDestroy] = random => Click(random, "E4")
            .Add(Debris.Metal(Hz("G4"), 0.9), at: 0.06)
            .Add(Debris.Fall(random, 0.35, 6, "G4", 5, Debris.Metal), at: 0.12),
    };

    /// <summary>
    /// The second puff is lower, longer and softer, and starts 4 ms later, so the two are heard as
    /// one crack.
    /// </summary>
    private static Sound Crack(Random random) => Air.Puff(random, 0.03, 4200).Add(Air.Puff(random, 0.05, 1800), at: 0.004, level: 0.6);

    /// <summary>
    /// Shape stands before both Adds and so shortens the metal alone. The ring and the puff keep
    /// their own lengths.
    /// </summary>
    private static Sound Click(Random random, string note) => Debris.Metal(Hz(note), 0.35)
        .Shape(time => Decay(time, 0.14))
        .Add(Ringing.Ring(Hz(note, -5), [new(1, 0.4, 0.14), new(2.3, 0.25, 0.09)], 0.002))
        .Add(Air.Puff(random, 0.012, 3000), level: 0.25);
}
