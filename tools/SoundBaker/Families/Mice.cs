/*
 * Makes the dormouse's squeak from three quick chirps, and its bump from a low ring and a puff of
 * air with one softer squeak 0.08 s later.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>The dormouse.</summary>
internal static class Mice
{
    public static Family Family => new("Mice")
    {
        [SoundEnum.DormouseSqueak] = random => Squeak(random).Add(Squeak(random), at: 0.13, level: 0.8),
        [SoundEnum.DormouseBump] = random => Ringing.Ring(Hz("G3"), [new(1, 0.7, 0.16), new(1.8, 0.4, 0.1), new(3.2, 0.2, 0.05)], 0.002)
            .Add(Air.Puff(random, 0.09, 500), level: 0.6)
            .Add(Squeak(random), at: 0.08, level: 0.5),
    };

    /// <summary>A trill of tiny chirps.</summary>
    private static Sound Squeak(Random random)
    {
        var squeak = new Sound(0.1);
        for (var i = 0; i < 3; i++)
        {
            // The base rises by 250 Hz per chirp and chance adds less than 120, so the trill
            // climbs whatever is drawn. The value is drawn once per chirp, outside the wave's
            // function, to keep the tone from turning into noise.
            var hertz = 1700 + 250 * i + 120 * random.NextDouble();
            squeak.Add(Sound
                .Of(0.035, Waves.Sine(time => hertz * (1 + 0.35 * Swell(time, 0.035))))
                .Shape(time => Rise(time, 0.003) * Decay(time, 0.035)), at: i * 0.032);
        }

        return squeak;
    }
}
