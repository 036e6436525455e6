using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>What frames are drawn into: a window on the graphics chip, or a picture in memory.</summary>
public abstract class RenderTarget : IDisposable
{
    public abstract int Width { get; }

    public abstract int Height { get; }

    /// <summary>
    /// So many parts of a frame at most are drawn by themselves. Each takes calls of its own, which cost the processor more than
    /// the pixels between them.
    /// </summary>
    public virtual int MostRegions => 3;

    internal SKRectI Area => new(0, 0, Width, Height);

    /// <summary>Keeps what was drawn until something is drawn over it. With another size comes another canvas.</summary>
    public abstract SKCanvas Canvas { get; }

    /// <summary>Another canvas of the same size and kind, for what is drawn once and shown often.</summary>
    public abstract SKSurface MakeSurface();

    /// <summary>Shows what is on the canvas.</summary>
    public abstract void Present();

    public abstract void Dispose();
}
