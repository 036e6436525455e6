/*
 * Both fuses come from Burn, and the colour bomb adds quiet foam beneath it.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Fuses that burn: crackle over a hiss.</summary>
internal static class Fuses
{
    public static Family Family => new("Fuses", decibels: -9)
    {
        [SoundEnum.DynamiteSparkle] = random => Burn(random, 0.6),
        [SoundEnum.ColorbombSizzle] = random => Burn(random, 0.8).Add(Bubbles.Foam(random, 0.8, 14, "C4", 6), level: 0.5),
    };

    /// <summary>
    /// Most samples stay within 0.4 of zero as hiss, but four in a thousand may reach 2.5 as a
    /// crack. The level grows from half to full, then closes over the last 0.06 s.
    /// </summary>
    private static Sound Burn(Random random, double seconds) => Sound
        .Of(seconds, _ => (random.NextDouble() - 0.5) * (random.NextDouble() < 0.004 ? 5 : 0.8))
        .BandPass(time => 3600 + 2000 * time / seconds, 0.9)
        .LowPass(8000)
        .Shape(time => (0.5 + 0.5 * Rise(time, seconds)) * (1 - Rise(time - seconds + 0.06, 0.06)));
}
