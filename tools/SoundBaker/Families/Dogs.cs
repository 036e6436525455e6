namespace Pelorin.SoundBaker.Families;

internal static class Dogs
{
    public static Family Family => new("Dogs")
    {
        [SoundEnum.DogBark] = random => Bark(random, 1).Add(Bark(random, 1.06), at: 0.24, level: 0.9).InRoom(0.3, 0.08),
        [SoundEnum.DogWhine] = Whine,
    };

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

    private static Sound Whine(Random random) => new Throat(random)
    {
        Hertz = time => Through((0, 620), (0.15, 980), (0.45, 900), (0.8, 560))(time) * (1 + 0.015 * Math.Sin(time * 45)),
        Mouth = [(0, Vowel.U * 1.4), (0.3, Vowel.I * 1.1), (0.8, Vowel.U * 1.3)],
        Force = time => Rise(time, 0.05) * (1 - Rise(time - 0.45, 0.35)) * (0.6 + 0.4 * Math.Cos(Math.Tau * 9 * time)),
        Breath = 0.12,
    }.Sing(0.8);
}
