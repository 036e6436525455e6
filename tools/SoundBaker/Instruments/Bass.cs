namespace Pelorin.SoundBaker.Instruments;

internal static class Bass
{
    /// <summary>A round upright bass, played with the flesh of the finger and damped at the end of the note.</summary>
    public static Sound Soft(double hertz, double seconds, double force = 0.7) => Ringing.Ring(hertz,
    [
        new(1, 0.8, 2.6),
        new(2, 0.34, 1.5),
        new(3, 0.14 * force, 0.8),
        new(4, 0.07 * force, 0.45),
        new(5, 0.03 * force, 0.3),
    ], attackSeconds: 0.008).Shape(time => force * (1 - Rise(time - seconds + 0.06, 0.09)));
}
