using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>The outline of a line whose width may change from one end to the other.</summary>
internal sealed class LineShape : IDisposable
{
    private Vector2[] points = [];
    private float startWidth = 0.1f;
    private float endWidth = 0.1f;
    private SKPath? path;

    public ReadOnlySpan<Vector2> Points => points;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public float StartWidth
    {
        get => startWidth;
        set
        {
            startWidth = value;
            OnChanged();
        }
    }

    public float EndWidth
    {
        get => endWidth;
        set
        {
            endWidth = value;
            OnChanged();
        }
    }

    /// <summary>One straight piece of one width, which needs no path.</summary>
    public bool IsPlain => points.Length == 2 && startWidth == endWidth;

    public Rectangle Bounds
    {
        get
        {
            if (points.Length == 0)
            {
                return default;
            }

            var (min, max) = (points[0], points[0]);
            foreach (var point in points)
            {
                min = Vector2.Min(min, point);
                max = Vector2.Max(max, point);
            }

            return Rectangle.Between(min, max).Expand(Math.Max(startWidth, endWidth) / 2);
        }
    }

    /// <summary>With y growing downwards.</summary>
    public SKPath Path => path ??= Build();

    public void SetPoints(ReadOnlySpan<Vector2> newPoints)
    {
        if (newPoints.SequenceEqual(points))
        {
            return;
        }

        if (newPoints.Length != points.Length)
        {
            points = new Vector2[newPoints.Length];
        }

        newPoints.CopyTo(points);
        OnChanged();
    }

    /// <summary>A box for each piece and a disc for each point, all turning the same way, so that they melt into one.</summary>
    private SKPath Build()
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        for (var i = 0; i < points.Length; i++)
        {
            var radius = RadiusAt(i);
            builder.AddCircle(points[i].X, -points[i].Y, radius, SKPathDirection.Clockwise);
            if (i == 0 || points[i] == points[i - 1])
            {
                continue;
            }

            var (from, to) = (points[i - 1] * new Vector2(1, -1), points[i] * new Vector2(1, -1));
            var along = Vector2.Normalize(to - from);
            var side = new Vector2(along.Y, -along.X);
            var (first, last) = (side * RadiusAt(i - 1), side * radius);
            builder.MoveTo(from.X + first.X, from.Y + first.Y);
            builder.LineTo(to.X + last.X, to.Y + last.Y);
            builder.LineTo(to.X - last.X, to.Y - last.Y);
            builder.LineTo(from.X - first.X, from.Y - first.Y);
            builder.Close();
        }

        return builder.Detach();
    }

    private float RadiusAt(int point) => float.Lerp(startWidth, endWidth, point / (points.Length - 1f)) / 2;

    private void OnChanged()
    {
        Version++;
        path?.Dispose();
        path = null;
    }

    public void Dispose() => path?.Dispose();
}
