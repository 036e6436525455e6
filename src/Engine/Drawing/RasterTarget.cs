using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A picture in memory, drawn without a graphics chip.</summary>
public sealed class RasterTarget : RenderTarget
{
    /// <summary>A quarter larger than what packs best, in a quarter of the time.</summary>
    private static readonly SKPngEncoderOptions QuickPng = new(SKPngEncoderFilterFlags.Up, zLibLevel: 1);

    private readonly SKBitmap bitmap;

    public RasterTarget(int width, int height)
    {
        bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Canvas = new SKCanvas(bitmap);
    }

    public override int Width => bitmap.Width;

    public override int Height => bitmap.Height;

    public override SKCanvas Canvas { get; }

    /// <summary>Counted from the top left corner.</summary>
    public Color this[int x, int y] => bitmap.GetPixel(x, y).ToColor();

    public override SKSurface MakeSurface() => SKSurface.Create(bitmap.Info);

    public override void Present()
    {
    }

    /// <summary>Puts another picture onto this one, counted from the top left corner.</summary>
    public void Paste(RasterTarget picture, int x, int y) => Canvas.DrawBitmap(picture.bitmap, x, y, SKSamplingOptions.Default);

    public void SavePng(string path)
    {
        using var pixels = bitmap.PeekPixels();
        using var file = File.Create(path);
        pixels.Encode(file, QuickPng);
    }

    public override void Dispose()
    {
        Canvas.Dispose();
        bitmap.Dispose();
    }
}
