namespace Pelorin.SoundBaker.Instruments;

/// <summary>Tuned bars of wood and metal.</summary>
internal static class Bars
{
    /// <summary>Rosewood over a pipe, struck with a soft or, with more force, a harder mallet.</summary>
    public static Sound Marimba(double hertz, double force = 0.7)
    {
        var rings = 1.5 * Math.Pow(262 / hertz, 0.6);
        return Ringing.Ring(hertz,
        [
            new(1, 0.85, rings),
            new(1.003, 0.12, rings * 0.8),
            new(3.93, 0.22 * force, rings * 0.22),
            new(9.5, 0.14 * force, rings * 0.09),
            new(1450 / hertz, 0.10 * force, 0.02), new(2350 / hertz, 0.09 * force, 0.014), new(3900 / hertz, 0.05 * force, 0.009),
            new(0.5, 0.10, 0.05),
        ], attackSeconds: 0.002).Shape(_ => force);
    }

    /// <summary>Small steel tongues: bright, sweet and short.</summary>
    public static Sound Kalimba(double hertz, double force = 0.7) => Ringing.Ring(hertz,
    [
        new(1, 0.8, 0.75 * Math.Pow(523 / hertz, 0.5)),
        new(2.0, 0.16, 0.5),
        new(5.42, 0.22 * force, 0.22),
        new(6.7, 0.16 * force, 0.16),
        new(3100 / hertz, 0.10 * force, 0.025), new(5200 / hertz, 0.08 * force, 0.018), new(8300 / hertz, 0.05 * force, 0.012),
        new(8.2, 0.05 * force, 0.06),
    ], attackSeconds: 0.0015).Shape(_ => force);

    /// <summary>Thin metal bars, as in a toy or an orchestra's high sparkle.</summary>
    public static Sound Glockenspiel(double hertz, double force = 0.7, double seconds = 1.3) => Ringing.Ring(hertz,
    [
        new(1, 0.75, seconds),
        new(2.76, 0.20 * force, seconds * 0.4),
        new(5.40, 0.08 * force, seconds * 0.15),
    ], attackSeconds: 0.001).Shape(_ => force);
}
