/*
 * Shapes noise or a sine into single strokes, whose force scales the whole stroke; Tap applies it
 * last, after the ring is added, so that skin and brush keep their balance, and Swish lets its
 * band climb from 2600 to 4000 Hz.
 */
namespace Pelorin.SoundBaker.Instruments;

/// <summary>A small kit that is played with brushes.</summary>
internal static class Drums
{
    /// <summary>
    /// The pitch sinks towards 52 Hz as its decaying part fades, much sooner than the level does.
    /// </summary>
    public static Sound Kick(double force) => Sound
        .Of(0.3, Waves.Sine(time => 52 + 70 * Decay(time, 0.07)))
        .Shape(time => force * Rise(time, 0.002) * Decay(time, 0.26));

    /// <summary>The brush falls on the skin.</summary>
    public static Sound Tap(Random random, double force) => Sound
        .Of(0.16, Waves.Noise(random))
        .Shape(time => Rise(time, 0.0015) * (0.7 * Decay(time, 0.05) + 0.3 * Decay(time, 0.16)))
        .BandPass(2300 + 500 * random.NextDouble(), 1.3)
        .LowPass(6500)
        .Add(Ringing.Ring(196, [new(1, 0.22, 0.09), new(1.6, 0.1, 0.06)]))
        .Shape(_ => force);

    /// <summary>The brush is drawn across the skin.</summary>
    public static Sound Swish(Random random, double seconds, double force) => Sound
        .Of(seconds, Waves.Noise(random))
        .Shape(time => force * Swell(time, seconds))
        .BandPass(time => 2600 + 1400 * time / seconds, 1.1)
        .LowPass(6500);

    /// <summary>
    /// The band is fixed, so strokes of equal force differ only in their noise.
    /// </summary>
    public static Sound Shaker(Random random, double force) => Sound
        .Of(0.09, Waves.Noise(random))
        .Shape(time => force * Rise(time, 0.012) * Decay(time, 0.075))
        .BandPass(6800, 0.7);
}
