/*
 * Makes the voices of the cats: both meows come from one model of a throat, the hiss from filtered
 * noise. Meow gives its curves as parts of the length, so a shorter call keeps its form.
 */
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
        // The mouth grows less than the pitch: the baby's 1.65 gives 1 + 0.65 * 0.4 = 1.26, and
        // the neutral 1 leaves the vowels as written. The pitch peaks at 0.3 of the length, for
        // the neutral call 690 Hz after 0.225 s. The force begins to fall at 0.4 of it and needs
        // the other 0.6, so both add up to the end.
        var size = 1 + (pitch - 1) * 0.4;
        return new Throat(random)
        {
            Hertz = time => pitch * Through((0, 480), (0.3, 690), (0.55, 640), (1, 430))(time / seconds) * (1 + 0.01 * Math.Sin(time * 38)),
            Mouth =
            [
                (0, new Vowel(600, 1900, 3600) * size),
                (seconds * 0.15, new Vowel(800, 2800, 4600) * size),
                (seconds * 0.45, new Vowel(1600, 2500, 4300) * size),
                (seconds * 0.75, new Vowel(1300, 2000, 4000) * size),
                (seconds, new Vowel(700, 1500, 3600) * size),
            ],
            Force = time => (0.72 + 0.28 * Math.Cos(Math.Tau * 26 * time)) * Rise(time, seconds * 0.15) * (1 - Rise(time - seconds * 0.4, seconds * 0.6)),
            Breath = 0.1,
        }.Sing(seconds);
    }

    /// <summary>
    /// The fade starts at 0.2 s and takes 0.4 s, which together make the length of 0.6 s. Whoever
    /// changes one has to change the others.
    /// </summary>
    private static Sound Hiss(Random random) => Sound
        .Of(0.6, Waves.Noise(random))
        .BandPass(time => 4200 + 1500 * Swell(time, 0.6), 0.8)
        .Shape(time => Rise(time, 0.015) * (0.45 + 0.55 * Decay(time, 0.12)) * (1 - Rise(time - 0.2, 0.4)));
}
