/*
 * Mixes wet paint from three parts: Splat for the impact, Drops for what sprays off, and Stroke
 * for the brush. Larger splashes use a lower note, a longer time and more drops.
 */
namespace Pelorin.SoundBaker.Families;

/// <summary>Wet paint: heavy drops, splashes and the brush.</summary>
internal static class Paints
{
    public static Family Family => new("Paints")
    {
        [SoundEnum.ColorbombSplash] = random => Splat(random, 0.4, "C4").Add(Drops(random, 0.5, 14), at: 0.06),
        [SoundEnum.CrosscolorchangerSplat] = random => Splat(random, 0.28, "E4").Add(Drops(random, 0.25, 6), at: 0.05),
        [SoundEnum.CrosscolorchangerContact] = random => Splat(random, 0.14, "G4"),
        [SoundEnum.CrosscolorchangerPaint] = random => Stroke(random, 0.34),
        [SoundEnum.CrosscolorchangerBubble] = random => Drops(random, 0.3, 5),
        [SoundEnum.CrosscolorchangerBubble1] = random => Drops(random, 0.4, 8),
    };

    /// <summary>
    /// The band falls from 2400 Hz towards 500 as the splash dies, so it starts sharp and ends
    /// dull. The blub is added after the filter to keep its low body, and its length is half that
    /// of the splash.
    /// </summary>
    private static Sound Splat(Random random, double seconds, string note) => Sound
        .Of(seconds, Waves.Noise(random))
        .Shape(time => Rise(time, 0.003) * Decay(time, seconds))
        .BandPass(time => 500 + 1900 * Decay(time, seconds * 0.7), 0.8)
        .Add(Bubbles.Blub(Hz(note), seconds * 0.5), level: 0.9);

    private static Sound Drops(Random random, double seconds, int count) => Bubbles.Foam(random, seconds, count, "G3", 7, 0.9);

    /// <summary>
    /// The bubbles are spread over the same seconds as the whoosh, so a longer stroke stays wet to
    /// its end.
    /// </summary>
    private static Sound Stroke(Random random, double seconds) => Air.Whoosh(random, seconds, 700, 1900, 0.6)
        .Add(Bubbles.Foam(random, seconds, 8, "C4", 6), level: 0.4);
}
