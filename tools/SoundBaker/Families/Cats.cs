namespace Pelorin.SoundBaker.Families;

internal static class Cats
{
    public static Family Family => new("Cats")
    {
        [SoundEnum.CatMiauNeutral] = random => Meow(random, pitch: 1, seconds: 0.75),
        [SoundEnum.CatMiauBaby] = random => Meow(random, pitch: 1.65, seconds: 0.45),
        [SoundEnum.CatHiss] = Hiss,
    };

    /// <summary>M - i - a - u: a closed mouth that opens wide and closes again.</summary>
    private static Sound Meow(Random random, double pitch, double seconds)
    {
        var size = 1 + (pitch - 1) * 0.4;
        return new Throat(random)
        {
            Hertz = time => pitch * Through((0, 480), (0.3, 690), (0.55, 640), (1, 430))(time / seconds) * (1 + 0.01 * Math.Sin(time * 38)),
            Mouth =
            [
                (0, new Vowel(280, 1300, 2600) * size),
                (seconds * 0.15, Vowel.I * 1.15 * size),
                (seconds * 0.45, Vowel.A * 1.2 * size),
                (seconds * 0.75, Vowel.O * 1.2 * size),
                (seconds, Vowel.U * 1.1 * size),
            ],
            Force = time => Rise(time, seconds * 0.15) * (0.5 + 0.5 * Rise(time, seconds * 0.4)) * (1 - Rise(time - seconds * 0.6, seconds * 0.4)),
            Breath = 0.06,
        }.Sing(seconds);
    }

    private static Sound Hiss(Random random) => Sound
        .Of(0.6, Waves.Noise(random))
        .BandPass(time => 4200 + 1500 * Swell(time, 0.6), 0.8)
        .Shape(time => Rise(time, 0.02) * Decay(time, 0.9) * (1 - Rise(time - 0.3, 0.3)));
}
