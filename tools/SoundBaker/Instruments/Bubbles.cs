namespace Pelorin.SoundBaker.Instruments;

/// <summary>Water and soap: tones that bend as a bubble does when it opens.</summary>
internal static class Bubbles
{
    /// <summary>A bubble bursts: a soft click, and a drop that falls onto its note.</summary>
    public static Sound Pop(Random random, double hertz, double seconds = 0.15)
    {
        var drop = Sound
            .Of(seconds, Waves.Sine(time => hertz * (1 + 0.8 * Decay(time, 0.035) + 0.06 * Rise(time - 0.03, 0.1))))
            .Shape(time => Rise(time, 0.0012) * Decay(time, seconds));
        var belly = Sound
            .Of(0.07, Waves.Sine(time => hertz * (0.5 + 0.5 * Decay(time, 0.03))))
            .Shape(time => Rise(time, 0.002) * Decay(time, 0.06));
        var click = Sound
            .Of(0.012, Waves.Noise(random))
            .Shape(time => Decay(time, 0.008))
            .BandPass(3400, 0.9);
        return drop.Add(belly, level: 0.45).Add(click, level: 0.5);
    }

    /// <summary>A bubble rises through water: its tone climbs until it ends.</summary>
    public static Sound Blub(double hertz, double seconds = 0.09) => Sound
        .Of(seconds, Waves.Sine(time => hertz * (0.72 + 0.5 * Rise(time, seconds))))
        .Shape(time => Rise(time, 0.006) * Decay(time, seconds * 1.3) * (1 - Rise(time - seconds * 0.8, seconds * 0.2)));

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
