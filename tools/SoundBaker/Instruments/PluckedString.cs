namespace Pelorin.SoundBaker.Instruments;

internal static class PluckedString
{
    /// <summary>A nylon string. The place of the finger, as a share of the string, colours it: near the middle round, near the end thin.</summary>
    public static Sound Nylon(double hertz, double force = 0.7, double seconds = 2.4, double finger = 0.23)
    {
        var length = seconds * Math.Pow(220 / hertz, 0.35);
        var brightest = 1800 + 6000 * force;
        return Ringing.Ring(hertz, Modes(hertz, length, brightest, finger).Concat(Nail(hertz, force)), attackSeconds: 0.003 - 0.002 * force)
            .Shape(_ => force);
    }

    /// <summary>A short string that is damped at once, as on a violin played with the finger.</summary>
    public static Sound Pizzicato(double hertz, double force = 0.7) =>
        Ringing.Ring(hertz, Modes(hertz, 0.45 * Math.Pow(330 / hertz, 0.3), 1500 + 2500 * force, 0.3), attackSeconds: 0.002)
            .Shape(_ => force);

    /// <summary>The short tick as the string leaves the finger; it has the same pitch on every note.</summary>
    private static IEnumerable<Mode> Nail(double hertz, double force) =>
    [
        // The box answers the finger: always at the same pitches, whatever the note.
        new(105 / hertz, 0.10 * force, 0.12), new(208 / hertz, 0.12 * force, 0.10), new(417 / hertz, 0.07 * force, 0.07), new(640 / hertz, 0.05 * force, 0.05),
        new(1870 / hertz, 0.06 * force, 0.03), new(2950 / hertz, 0.06 * force, 0.022), new(4630 / hertz, 0.05 * force, 0.015), new(6900 / hertz, 0.03 * force, 0.01),
    ];

    /// <summary>How strongly a guitar's top carries each pitch into the air.</summary>
    private static double Body(double hertz) => 0.55
        + Peak(hertz, 208, 0.25, 0.5) + Peak(hertz, 417, 0.2, 0.4) + Peak(hertz, 1150, 0.45, 0.9) + Peak(hertz, 2600, 0.5, 0.9);

    private static double Peak(double hertz, double at, double width, double height)
    {
        var distance = Math.Log2(hertz / at) / width;
        return height / (1 + distance * distance);
    }

    private static IEnumerable<Mode> Modes(double hertz, double seconds, double brightest, double finger)
    {
        for (var n = 1; n <= 24; n++)
        {
            var stiffness = Math.Sqrt(1 + 0.00005 * n * n);
            var level = Math.Sin(Math.PI * n * finger) / Math.Pow(n, 0.8) * Math.Exp(-n * hertz / brightest) * Body(n * hertz);
            var fades = seconds / (1 + 0.22 * (n - 1));
            yield return new(n * stiffness, level * 0.75, fades);

            // The string also swings across the first direction, a little slower: that makes it live.
            yield return new(n * stiffness * 1.0007, level * 0.3, fades * 1.4);
        }
    }
}
