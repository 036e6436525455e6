using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Lines in the world that help developers. They cost nothing and are not kept while nobody wants to see them.</summary>
public sealed class DebugLines(Clock clock)
{
    private const float PixelWidth = 2;

    private readonly List<(Vector2 From, Vector2 To, Color Color, double End)> lines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public bool AreShown { get; set; }

    /// <summary>With no duration it is seen for one frame.</summary>
    public void Add(Vector2 from, Vector2 to, Color color, float seconds = 0)
    {
        if (AreShown)
        {
            lines.Add((from, to, color, clock.RealNow + seconds));
        }
    }

    public void Add(Rectangle area, Color color, float seconds = 0)
    {
        var (topLeft, bottomRight) = (new Vector2(area.Min.X, area.Max.Y), new Vector2(area.Max.X, area.Min.Y));
        Add(area.Min, topLeft, color, seconds);
        Add(topLeft, area.Max, color, seconds);
        Add(area.Max, bottomRight, color, seconds);
        Add(bottomRight, area.Min, color, seconds);
    }

    /// <summary>A cross that reaches so far to each side.</summary>
    public void Mark(Vector2 point, Color color, float seconds = 0, float reach = 1)
    {
        Add(point - new Vector2(reach, 0), point + new Vector2(reach, 0), color, seconds);
        Add(point - new Vector2(0, reach), point + new Vector2(0, reach), color, seconds);
    }

    internal void Draw(Painter painter)
    {
        if (lines.Count == 0)
        {
            return;
        }

        var canvas = painter.UseCanvas(Matrix3x2.Identity);
        paint.StrokeWidth = PixelWidth / painter.ToPixels.M11;
        foreach (var (from, to, color, _) in lines)
        {
            paint.Color = color.ToSkia();
            canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, paint);
        }

        lines.RemoveAll(line => line.End <= clock.RealNow);
    }
}
