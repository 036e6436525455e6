namespace Pelorin.SoundBaker.Instruments;

/// <summary>Moving air: swishes, hisses and puffs.</summary>
internal static class Air
{
    /// <summary>Something passes by; the band of the noise moves from one pitch to the other.</summary>
    public static Sound Whoosh(Random random, double seconds, double fromHertz, double toHertz, double width = 0.9)
    {
        double Centre(double time) => fromHertz * Math.Pow(toHertz / fromHertz, time / seconds);
        return Sound
            .Of(seconds, Waves.Noise(random))
            .BandPass(Centre, width)
            .LowPass(time => Centre(time) * 1.6)
            .Shape(time => Swell(time, seconds));
    }

    /// <summary>A burst of air that is over at once.</summary>
    public static Sound Puff(Random random, double seconds, double hertz, double width = 1) => Sound
        .Of(seconds, Waves.Noise(random))
        .Shape(time => Rise(time, 0.002) * Decay(time, seconds))
        .BandPass(hertz, width);

    /// <summary>A deep push, felt more than heard.</summary>
    public static Sound Boom(double hertz, double seconds) => Sound
        .Of(seconds, Waves.Sine(time => hertz * (1 + 1.8 * Decay(time, 0.12))))
        .Shape(time => Rise(time, 0.003) * Decay(time, seconds))
        .Add(Ringing.Ring(hertz * 3.1, [new(1, 0.4, seconds * 0.35), new(1.7, 0.25, seconds * 0.2)], 0.002));
}
