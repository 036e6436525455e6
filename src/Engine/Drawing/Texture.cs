using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A picture in memory, usually a sheet that many sprites are cut from.</summary>
public sealed class Texture(SKImage image) : IDisposable
{
    public SKImage Image => image;

    public int Width => image.Width;

    public int Height => image.Height;

    public void Dispose() => image.Dispose();
}
