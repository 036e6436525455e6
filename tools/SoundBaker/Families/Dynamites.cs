namespace Pelorin.SoundBaker.Families;

/// <summary>Things that go off: a deep push, a round bang, and no pain in the ears.</summary>
internal static class Dynamites
{
    public static Family Family => new("Dynamites")
    {
        [SoundEnum.DynamitePop] = random => Bang(random, 0.7),
        [SoundEnum.ColorbangExplosion] = random => Bang(random, 1.0)
            .Add(Phrase.Chord("C4 G4 E5 C6", hertz => Bars.Marimba(hertz, 0.5)), at: 0.03)
            .Add(Sparkle.Falling(random, 0.8, 16, "C6", 0.2), at: 0.12),
        [SoundEnum.BoosterCrystallBallExplosion] = random => Bang(random, 0.9).Add(Sparkle.Rising(random, 0.8, 18, "G5", 0.3), at: 0.05),
    };

    private static Sound Bang(Random random, double seconds) => Air.Boom(58, seconds * 0.7)
        .Add(Sound.Of(seconds, Waves.Noise(random)).LowPass(time => 350 + 4500 * Decay(time, 0.25)).Shape(time => Rise(time, 0.002) * Decay(time, seconds)), level: 0.8)
        .Add(Air.Puff(random, 0.05, 2200), level: 0.4)
        .InRoom(0.8, 0.15, brightness: 0.4);
}
