namespace Pelorin.SoundBaker.Instruments;

/// <summary>Water and soap: tones that bend as a bubble does when it opens.</summary>
internal static class Bubbles
{
    /// <summary>A bubble bursts: its skin ticks, the air gives a low push, and the hollow closes in a tone that climbs and never settles.</summary>
    public static Sound Pop(Random random, double hertz, double push = 0.7)
    {
        var tick = Sound
            .Of(0.02, Waves.Noise(random))
            .Shape(time => Rise(time, 0.0004) * Decay(time, 0.014))
            .BandPass(3600 + 900 * random.NextDouble(), 0.9);
        var air = Sound
            .Of(0.09, Waves.Sine(time => 130 + 130 * Decay(time, 0.04)))
            .Shape(time => Rise(time, 0.002) * Decay(time, 0.09));
        return Sound
            .Of(0.14, Waves.Sine(time => hertz * (0.6 + 0.85 * Rise(time, 0.085))))
            .Shape(time => Rise(time, 0.002) * Decay(time, 0.12))
            .Add(air, level: push)
            .Add(tick, level: 1.6)
            .Each(sample => (float)Math.Tanh(1.4 * sample));
    }

    /// <summary>A bubble rises through water: its tone climbs until it ends.</summary>
    public static Sound Blub(double hertz, double seconds = 0.09) => Sound
        .Of(seconds, Waves.Sine(time => hertz * (0.72 + 0.5 * Rise(time, seconds))))
        .Shape(time => Rise(time, 0.006) * Decay(time, seconds * 1.3) * (1 - Rise(time - seconds * 0.8, seconds * 0.2)));

    /// <summary>A tone that is always on its way, up or down, and so fits any music at any pitch.</summary>
    public static Sound Glide(double fromHertz, double toHertz, double seconds) => Sound
        .Of(seconds, Waves.Sine(time => fromHertz * Math.Pow(toHertz / fromHertz, time / seconds)))
        .Shape(time => Rise(time, 0.004) * Decay(time, seconds * 1.6) * (1 - Rise(time - seconds * 0.75, seconds * 0.25)));

    /// <summary>Many small bubbles, in random order on the scale.</summary>
    public static Sound Foam(Random random, double seconds, int count, string lowest, int steps, double level = 0.5)
    {
        var foam = new Sound(seconds);
        for (var i = 0; i < count; i++)
        {
            var hertz = Hz(lowest, random.Next(steps));
            var at = seconds * (i + random.NextDouble()) / count;
            foam.Add(Blub(hertz, 0.04 + 0.05 * random.NextDouble()), at, level * (0.4 + 0.6 * random.NextDouble()), random.NextDouble() - 0.5);
        }

        return foam;
    }
}
