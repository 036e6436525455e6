namespace Pelorin.SoundBaker.Families;

/// <summary>Things that go off: a deep push, a round bang, and no pain in the ears.</summary>
internal static class Dynamites
{
    public static Family Family => new("Dynamites")
    {
        [SoundEnum.DynamitePop] = random => Bang(random, 0.7).Add(Crack(random), level: 3),
        [SoundEnum.ColorbangExplosion] = random => Bang(random, 1.0)
            .Add(Crack(random), level: 2)
            .Add(Bubbles.Glide(Hz("C7"), Hz("G4"), 0.6), at: 0.03, level: 0.25)
            .Add(Bubbles.Foam(random, 0.8, 30, "A5", 9, 0.3), at: 0.1),
        [SoundEnum.BoosterCrystallBallExplosion] = random => Bang(random, 0.9).Add(Sparkle.Rising(random, 0.8, 18, "G5", 0.3), at: 0.05),
    };

    private static Sound Bang(Random random, double seconds) => Air.Boom(58, seconds * 0.7)
        .Add(Sound.Of(seconds, Waves.Noise(random)).LowPass(time => 350 + 4500 * Decay(time, 0.25)).Shape(time => Rise(time, 0.002) * Decay(time, seconds)), level: 0.8)
        .Add(Air.Puff(random, 0.05, 2200), level: 0.4)
        .InRoom(0.8, 0.15, brightness: 0.4);

    /// <summary>The part of a bang that small speakers can play.</summary>
    private static Sound Crack(Random random) => Air.Puff(random, 0.22, 520, 1.4).Each(sample => (float)Math.Tanh(3 * sample));
}
