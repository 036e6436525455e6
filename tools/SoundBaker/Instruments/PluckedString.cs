namespace Pelorin.SoundBaker.Instruments;

internal static class PluckedString
{
    /// <summary>A nylon string. The place of the finger, as a share of the string, colours it: near the middle round, near the end thin.</summary>
    public static Sound Nylon(double hertz, double force = 0.7, double seconds = 2.4, double finger = 0.23)
    {
        var length = seconds * Math.Pow(220 / hertz, 0.35);
        var brightest = 900 + 3200 * force;
        return Ringing.Ring(hertz, Modes(hertz, length, brightest, finger).Concat(Nail(hertz, force)), attackSeconds: 0.003 - 0.002 * force)
            .Shape(_ => force);
    }

    /// <summary>A short string that is damped at once, as on a violin played with the finger.</summary>
    public static Sound Pizzicato(double hertz, double force = 0.7) =>
        Ringing.Ring(hertz, Modes(hertz, 0.45 * Math.Pow(330 / hertz, 0.3), 1500 + 2500 * force, 0.3), attackSeconds: 0.002)
            .Shape(_ => force);

    /// <summary>The short tick as the string leaves the finger; it has the same pitch on every note.</summary>
    private static IEnumerable<Mode> Nail(double hertz, double force) =>
        [new(1870 / hertz, 0.05 * force, 0.025), new(2950 / hertz, 0.045 * force, 0.018), new(4630 / hertz, 0.03 * force, 0.012)];

    private static IEnumerable<Mode> Modes(double hertz, double seconds, double brightest, double finger)
    {
        for (var n = 1; n <= 24; n++)
        {
            var stiffness = Math.Sqrt(1 + 0.00005 * n * n);
            var level = Math.Sin(Math.PI * n * finger) / Math.Pow(n, 1.15) * Math.Exp(-n * hertz / brightest);
            var fades = seconds / (1 + 0.22 * (n - 1));
            yield return new(n * stiffness, level * 0.75, fades);

            // The string also swings across the first direction, a little slower: that makes it live.
            yield return new(n * stiffness * 1.0007, level * 0.3, fades * 1.4);
        }
    }
}
