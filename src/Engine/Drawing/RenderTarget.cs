using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>What frames are drawn into: a window on the graphics chip, or a picture in memory.</summary>
public abstract class RenderTarget : IDisposable
{
    public abstract int Width { get; }

    public abstract int Height { get; }

    public abstract SKCanvas Canvas { get; }

    /// <summary>Another canvas of the same size and kind, for what is drawn once and shown often.</summary>
    public abstract SKSurface MakeSurface();

    /// <summary>Shows what was drawn since the last call.</summary>
    public abstract void Present();

    public abstract void Dispose();
}
