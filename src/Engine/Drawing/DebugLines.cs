using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Lines in the world and on canvases that help developers. They cost nothing and are not kept while nobody wants to see them.</summary>
public sealed class DebugLines(Clock clock)
{
    private const float PixelWidth = 2;

    private readonly List<(Vector2 From, Vector2 To, Color Color, double End, Canvas? Canvas)> lines = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public bool AreShown { get; set; }

    /// <summary>With no duration it is seen for one frame.</summary>
    /// <param name="canvas">What the line lies on; none for the world.</param>
    public void Add(Vector2 from, Vector2 to, Color color, float seconds = 0, Canvas? canvas = null)
    {
        if (AreShown)
        {
            lines.Add((from, to, color, clock.RealNow + seconds, canvas));
        }
    }

    public void Add(Rectangle area, Color color, float seconds = 0) => Add(area, Matrix3x2.Identity, color, seconds);

    /// <summary>A rectangle that is turned or lies within something else, such as a node.</summary>
    public void Add(Rectangle area, Matrix3x2 toWorld, Color color, float seconds = 0, Canvas? canvas = null) => AddLoop(
        [
            Vector2.Transform(area.Min, toWorld),
            Vector2.Transform(new(area.Min.X, area.Max.Y), toWorld),
            Vector2.Transform(area.Max, toWorld),
            Vector2.Transform(new(area.Max.X, area.Min.Y), toWorld),
        ],
        color,
        seconds,
        canvas);

    /// <summary>Joins the corners, and the last one to the first: a triangle has three.</summary>
    public void AddLoop(ReadOnlySpan<Vector2> corners, Color color, float seconds = 0, Canvas? canvas = null)
    {
        for (var i = 0; i < corners.Length; i++)
        {
            Add(corners[i], corners[(i + 1) % corners.Length], color, seconds, canvas);
        }
    }

    /// <summary>A cross that reaches so far to each side.</summary>
    public void Mark(Vector2 point, Color color, float seconds = 0, float reach = 1)
    {
        Add(point - new Vector2(reach, 0), point + new Vector2(reach, 0), color, seconds);
        Add(point - new Vector2(0, reach), point + new Vector2(0, reach), color, seconds);
    }

    /// <param name="world">How the world is seen, if it is.</param>
    /// <param name="height">Of the picture, in pixels.</param>
    internal void Draw(Painter painter, View? world, int height)
    {
        if (lines.Count == 0)
        {
            return;
        }

        foreach (var (from, to, color, _, place) in lines)
        {
            if ((place == null ? world : place.View) is not { } view)
            {
                continue;
            }

            painter.ToPixels = view.ToPixels(height);
            var canvas = painter.UseCanvas(Matrix3x2.Identity);
            paint.StrokeWidth = PixelWidth / painter.ToPixels.M11;
            paint.Color = color.ToSkia();
            canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, paint);
        }

        lines.RemoveAll(line => line.End <= clock.RealNow);
    }
}
