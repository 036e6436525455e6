/*
 * Voices a dog by giving Throat curves for pitch, mouth and force and letting it sing for a set
 * time; the bark is two Bark calls, the whine three Plea calls.
 */
namespace Pelorin.SoundBaker.Families;

internal static class Dogs
{
    public static Family Family => new("Dogs")
    {
        [SoundEnum.DogBark] = random => Bark(random, 1).Add(Bark(random, 1.06), at: 0.24, level: 0.9).InRoom(0.3, 0.08),
        [SoundEnum.DogWhine] = Whine,
    };

    /// <summary>
    /// Pitch scales only the hertz curve, not the mouth, so the second bark at 1.06 sounds higher
    /// from the same dog.
    /// </summary>
    private static Sound Bark(Random random, double pitch)
    {
        var throat = new Throat(random)
        {
            Hertz = Through((0, 330 * pitch), (0.03, 560 * pitch), (0.08, 520 * pitch), (0.16, 300 * pitch)),
            Mouth = [(0, Vowel.U * 1.15), (0.035, Vowel.A * 1.25), (0.09, Vowel.O * 1.25), (0.16, Vowel.U * 1.1)],
            Force = time => Rise(time, 0.012) * Decay(time - 0.05, 0.2) * (1 - Rise(time - 0.12, 0.05)),
            Breath = 0.3,
            Rough = 0.25,
        };
        return throat.Sing(0.18);
    }

    /// <summary>Three small pleas through the nose, the last one longest.</summary>
    private static Sound Whine(Random random) => Plea(random, 0.2).Add(Plea(random, 0.2), at: 0.24).Add(Plea(random, 0.45), at: 0.48);

    /// <summary>
    /// The hertz curve counts in shares of the plea, hence the division, but the mouth counts in
    /// seconds: in a plea of 0.2 s the pitch peaks at 0.07 s and the mouth turns at 0.08 s. The
    /// cosine makes the force tremble 21 times a second between 0.4 and 1.
    /// </summary>
    private static Sound Plea(Random random, double seconds) => new Throat(random)
    {
        Hertz = time => Through((0, 560), (0.35, 800), (1, 520))(time / seconds),
        Mouth = [(0, Vowel.U * 3), (seconds * 0.4, Vowel.O * 3), (seconds, Vowel.U * 3)],
        Force = time => (0.7 + 0.3 * Math.Cos(Math.Tau * 21 * time)) * Swell(time, seconds),
        Breath = 0.12,
        Rough = 0.06,
    }.Sing(seconds);
}
