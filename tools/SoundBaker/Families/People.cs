/*
 * Voices people through Throat, with curves for pitch, mouth and force, and makes claps from puffs
 * of air. Sneeze and Laugh join several short voices on one timeline, while Gasp is a single
 * breath.
 */
namespace Pelorin.SoundBaker.Families;

internal static class People
{
    public static Family Family => new("People")
    {
        [SoundEnum.RivodaSneeze] = Sneeze,
        [SoundEnum.IntroRivodaGasp] = Gasp,
        [SoundEnum.IntroRivodaLaugh] = Laugh,
        [SoundEnum.Clap] = random => Enumerable.Range(0, 4).Aggregate(new Sound(0.7), (claps, i) => claps.Add(Clap(random), at: i * 0.19 + random.NextDouble() * 0.01)).InRoom(0.4, 0.15),
    };

    /// <summary>
    /// The parts follow one another: the breath in ends at 0.34 s, the hiss starts at 0.37 and the
    /// voice bursts out at 0.4. A longer breath would run into the hiss unless both later times
    /// move too.
    /// </summary>
    private static Sound Sneeze(Random random)
    {
        var breath = new Throat(random)
        {
            Hertz = Through((0, 260), (0.3, 380)),
            Mouth = [(0, Vowel.A), (0.3, Vowel.E)],
            Force = time => 0.45 * Rise(time, 0.2) * (1 - Rise(time - 0.27, 0.05)),
            Breath = 0.6,
        }.Sing(0.34);
        var burst = new Throat(random)
        {
            Hertz = Through((0, 420), (0.18, 240)),
            Mouth = [(0, Vowel.I), (0.05, Vowel.U)],
            Force = time => Rise(time, 0.005) * Decay(time, 0.25),
            Breath = 0.45,
        }.Sing(0.25);
        return breath.Add(Air.Puff(random, 0.16, 4200), at: 0.37, level: 0.7).Add(burst, at: 0.4);
    }

    /// <summary>
    /// The high Breath and the rising pitch make this an intake of air more than a spoken vowel.
    /// </summary>
    private static Sound Gasp(Random random) => new Throat(random)
    {
        Hertz = Through((0, 300), (0.3, 430)),
        Mouth = [(0, Vowel.E), (0.3, Vowel.A)],
        Force = time => Rise(time, 0.12) * (1 - Rise(time - 0.26, 0.1)),
        Breath = 0.75,
    }.Sing(0.38);

    private static Sound Laugh(Random random)
    {
        var laugh = new Sound(0);
        for (var i = 0; i < 5; i++)
        {
            // Each syllable is lower and softer than the last: pitch goes from 1.12 to 0.92 and
            // level from 1 to 0.56. At 0.14 s long and 0.15 s apart they leave a tiny gap, which
            // keeps the laugh from blurring into one vowel.
            laugh.Add(Ha(random, 1.12 - 0.05 * i), at: i * 0.15, level: 1 - 0.11 * i);
        }

        return laugh.InRoom(0.4, 0.08);
    }

    private static Sound Ha(Random random, double pitch) => new Throat(random)
    {
        Hertz = Through((0, 330 * pitch), (0.04, 370 * pitch), (0.13, 290 * pitch)),
        Mouth = [(0, Vowel.E), (0.04, Vowel.A), (0.13, Vowel.A)],
        Force = time => Rise(time, 0.03) * (1 - Rise(time - 0.06, 0.07)),
        Breath = 0.25,
    }.Sing(0.14);

    /// <summary>
    /// The random hertz makes each clap a little different, and the brighter puff 3 ms later
    /// sharpens its edge.
    /// </summary>
    private static Sound Clap(Random random) => Air.Puff(random, 0.14, 1200 + 300 * random.NextDouble(), 0.6).Add(Air.Puff(random, 0.08, 2200), at: 0.003, level: 0.6);
}
