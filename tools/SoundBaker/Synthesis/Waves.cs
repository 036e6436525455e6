namespace Pelorin.SoundBaker.Synthesis;

/// <summary>Sources of raw sound. Each call makes one that keeps its own phase and is asked once per sample.</summary>
internal static class Waves
{
    private const double Step = 1.0 / Sound.Rate;

    public static Func<double, double> Sine(Func<double, double> hertz)
    {
        var phase = 0.0;
        return time =>
        {
            var value = Math.Sin(phase);
            phase += Math.Tau * hertz(time) * Step;
            return value;
        };
    }

    /// <summary>A sine whose phase is shaken by another one: from a soft tone to a bright bell as the strength grows.</summary>
    public static Func<double, double> Bell(double hertz, double ratio, Func<double, double> strength)
    {
        return time => Math.Sin(Math.Tau * hertz * time + strength(time) * Math.Sin(Math.Tau * hertz * ratio * time));
    }

    /// <summary>A saw with rounded corners, which has no partials that fold back.</summary>
    public static Func<double, double> Saw(Func<double, double> hertz)
    {
        var phase = 0.5;
        return time =>
        {
            var step = hertz(time) * Step;
            phase += step;
            phase -= Math.Floor(phase);
            return 2 * phase - 1 - Corner(phase, step);
        };
    }

    public static Func<double, double> Noise(Random random) => _ => random.NextDouble() * 2 - 1;

    private static double Corner(double phase, double step)
    {
        if (phase < step)
        {
            var share = phase / step;
            return share + share - share * share - 1;
        }

        if (phase > 1 - step)
        {
            var share = (phase - 1) / step;
            return share * share + share + share + 1;
        }

        return 0;
    }
}
