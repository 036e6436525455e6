using SkiaSharp;

namespace Vostrel.Engine.Interface;

/// <summary>A slice of a circle that is large enough for a rectangle around its centre.</summary>
internal sealed class PieShape
{
    private SKPath? path;
    private (Vector2 Size, float Share, bool Clockwise) shape;

    /// <summary>The same path again while nothing has changed.</summary>
    public SKPath Cut(Vector2 size, float share, bool clockwise)
    {
        if (path != null && shape == (size, share, clockwise))
        {
            return path;
        }

        shape = (size, share, clockwise);
        path?.Dispose();
        var radius = size.Length() / 2;
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.ArcTo(new SKRect(-radius, -radius, radius, radius), -90, (clockwise ? 360 : -360) * share, forceMoveTo: false);
        builder.Close();
        return path = builder.Detach();
    }
}
