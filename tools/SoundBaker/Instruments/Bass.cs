namespace Pelorin.SoundBaker.Instruments;

internal static class Bass
{
    /// <summary>A round upright bass, played with the flesh of the finger and damped at the end of the note.</summary>
    public static Sound Soft(double hertz, double seconds, double force = 0.7) => Ringing.Ring(hertz,
    [
        new(1, 0.8, 2.6),
        new(2, 0.42, 1.8),
        new(3, 0.32 * force, 1.2),
        new(4, 0.22 * force, 0.8),
        new(5, 0.14 * force, 0.55),
        new(6, 0.08 * force, 0.4),
        new(720 / hertz, 0.07 * force, 0.03), new(1350 / hertz, 0.05 * force, 0.02), new(2400 / hertz, 0.02 * force, 0.012),
    ], attackSeconds: 0.008).Shape(time => force * (1 - Rise(time - seconds + 0.06, 0.09)));
}
