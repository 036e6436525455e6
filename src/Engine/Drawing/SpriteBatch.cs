using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Sprites of one texture that are drawn in one call. Skia takes arrays that are full, so there is one set for each of
/// a few lengths; what is left over in it has no size.
/// </summary>
internal sealed class SpriteBatch
{
    public const int Capacity = 2048;

    private readonly SKRect[] sources = new SKRect[Capacity];
    private readonly SKRotationScaleMatrix[] placements = new SKRotationScaleMatrix[Capacity];
    private readonly SKColor[] tints = new SKColor[Capacity];
    private readonly Arrays?[] arraysByLength = new Arrays?[24];
    private readonly SKPaint fading = new();

    public int Count { get; private set; }

    /// <summary>With those that were passed over.</summary>
    public int Length { get; private set; }

    /// <summary>
    /// A single sprite in its own colours, for which Skia has a way that takes half the time. It reads from a smaller copy
    /// where the other way doesn't, so those passed over count: a sprite must not change its look with what is drawn of the rest.
    /// </summary>
    public bool IsPlainImage => Length == 1 && tints[0].WithAlpha(byte.MaxValue) == SKColors.White;

    public void Add(in SKRect source, in SKRotationScaleMatrix placement, SKColor tint)
    {
        sources[Count] = source;
        placements[Count] = placement;
        tints[Count++] = tint;
        Length++;
    }

    /// <summary>For one that lies where nothing is drawn.</summary>
    public void PassOver() => Length++;

    public void Clear() => Count = Length = 0;

    public void Draw(SKCanvas canvas, SKImage image, SKSamplingOptions sampling, SKPaint paint)
    {
        var arrays = FindArrays();
        sources.AsSpan(0, Count).CopyTo(arrays.Sources);
        placements.AsSpan(0, Count).CopyTo(arrays.Placements);
        tints.AsSpan(0, Count).CopyTo(arrays.Tints);
        arrays.Placements.AsSpan(Count).Fill(new(0, 0, placements[0].TX, placements[0].TY));
        canvas.DrawAtlas(image, arrays.Sources, arrays.Placements, arrays.Tints, SKBlendMode.Modulate, sampling, paint);
        Clear();
    }

    public void DrawPlainImage(SKCanvas canvas, SKImage image, SKSamplingOptions sampling)
    {
        var (source, placement) = (sources[0], placements[0]);
        fading.Color = tints[0];
        canvas.Concat(new SKMatrix(
            placement.SCos, -placement.SSin, placement.TX,
            placement.SSin, placement.SCos, placement.TY,
            0, 0, 1));
        canvas.DrawImage(image, source, SKRect.Create(source.Width, source.Height), sampling, fading);
        Clear();
    }

    /// <summary>Lengths are 1, 2, 3, 4, 6, 8, 12, 16 and so on, so that at most a third is left over.</summary>
    private Arrays FindArrays()
    {
        var (length, next, step) = (1, 2, 0);
        while (length < Count)
        {
            (length, next) = (next, length == 1 ? 3 : 2 * length);
            step++;
        }

        return arraysByLength[step] ??= new(length);
    }

    private sealed class Arrays(int length)
    {
        public SKRect[] Sources { get; } = new SKRect[length];

        public SKRotationScaleMatrix[] Placements { get; } = new SKRotationScaleMatrix[length];

        public SKColor[] Tints { get; } = new SKColor[length];
    }
}
