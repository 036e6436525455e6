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
            new(9.4, 0.10 * force * force, rings * 0.07),
            new(0.5, 0.10, 0.05),
        ], attackSeconds: 0.002).Shape(_ => force);
    }

    /// <summary>Small steel tongues: bright, sweet and short.</summary>
    public static Sound Kalimba(double hertz, double force = 0.7) => Ringing.Ring(hertz,
    [
        new(1, 0.8, 1.1 * Math.Pow(523 / hertz, 0.5)),
        new(2.0, 0.16, 0.5),
        new(5.42, 0.12 * force, 0.16),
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
