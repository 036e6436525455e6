namespace Pelorin.SoundBaker.Synthesis;

internal static class Envelopes
{
    /// <summary>Falls from 1 by 60 dB over the given time.</summary>
    public static double Decay(double time, double seconds) => time < 0 ? 0 : Math.Exp(-6.91 * time / seconds);

    /// <summary>Rises smoothly from 0 to 1 over the given time.</summary>
    public static double Rise(double time, double seconds)
    {
        var share = Math.Clamp(time / seconds, 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>One swell: up to the middle, down to the end.</summary>
    public static double Swell(double time, double seconds) =>
        time < 0 || time > seconds ? 0 : Math.Pow(Math.Sin(Math.PI * time / seconds), 2);

    /// <summary>A smooth line through points in time; before the first and after the last it stays level.</summary>
    public static Func<double, double> Through(params (double Time, double Value)[] points) => time =>
    {
        var next = Array.FindIndex(points, point => point.Time > time);
        if (next <= 0)
        {
            return next == 0 ? points[0].Value : points[^1].Value;
        }

        var (from, to) = (points[next - 1], points[next]);
        return from.Value + (to.Value - from.Value) * Rise(time - from.Time, to.Time - from.Time);
    };
}
