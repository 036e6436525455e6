using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// A picture of what lies behind everything that moves. Where people walk through a crowded room, only they and what
/// stands before them is drawn anew.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>With fewer, it is hardly cheaper than they are.</summary>
    private const int FewestItems = 5;

    /// <summary>What changes but seldom is no reason to draw all of this anew.</summary>
    private const int FramesToWatch = 30;

    private readonly SKPaint copying = new() { BlendMode = SKBlendMode.Src };
    private SKSurface? surface;
    private RenderTarget? target;
    private SKRectI area;
    private int still = int.MaxValue;
    private int frames;

    /// <summary>How many items from the back are on it.</summary>
    public int Count { get; private set; }

    /// <summary>
    /// To be called for each frame: also what nobody can see has a place among the items, and moves those before it when it
    /// comes or goes.
    /// </summary>
    /// <param name="unchanged">So many items from the back look as they did in the frame before.</param>
    public void Check(int unchanged) => Count = unchanged < Count ? 0 : Count;

    /// <summary>To be called for each frame in which anything is drawn anew, after the check.</summary>
    /// <param name="newTarget">Where the frame is drawn.</param>
    /// <param name="unchanged">As above.</param>
    /// <returns>Where to draw those items, if it is time for that.</returns>
    public SKCanvas? Follow(RenderTarget newTarget, int unchanged)
    {
        still = Math.Min(still, unchanged);
        if (++frames < FramesToWatch)
        {
            return null;
        }

        var isBetter = still >= Count + FewestItems;
        Count = isBetter ? still : Count;
        (still, frames) = (int.MaxValue, 0);
        return isBetter ? MakeCanvas(newTarget) : null;
    }

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        canvas.DrawSurface(surface, 0, 0, copying);
    }

    private SKCanvas MakeCanvas(RenderTarget newTarget)
    {
        if (surface == null || target != newTarget || area != newTarget.Area)
        {
            surface?.Dispose();
            (surface, target, area) = (newTarget.MakeSurface(), newTarget, newTarget.Area);
        }

        return surface.Canvas;
    }
}
