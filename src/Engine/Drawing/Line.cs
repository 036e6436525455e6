using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A band with round ends through two or more points of the node's space.</summary>
public sealed class Line : Drawable
{
    private readonly LineShape shape = new();
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
    private (Color Start, Color End, int Version) shaded;

    public Line(params ReadOnlySpan<Vector2> points) => SetPoints(points);

    public float StartWidth
    {
        get => shape.StartWidth;
        set => shape.StartWidth = value;
    }

    public float EndWidth
    {
        get => shape.EndWidth;
        set => shape.EndWidth = value;
    }

    /// <summary>Multiplied with <see cref="Drawable.Color"/>, as is that of the other end.</summary>
    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    public ReadOnlySpan<Vector2> Points => shape.Points;

    public override Rectangle Bounds => shape.Bounds.TransformedBounds(Node.ToWorld);

    public void SetPoints(params ReadOnlySpan<Vector2> points) => shape.SetPoints(points);

    public override void Draw(Painter painter)
    {
        if (shape.Points.Length < 2)
        {
            return;
        }

        var color = ShownColor.WithAlpha(ShownColor.A * painter.Opacity);
        SetColors(color * StartColor, color * EndColor);
        var canvas = painter.UseCanvas(Node.ToWorld);
        if (shape.IsPlain)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = StartWidth;
            canvas.DrawLine(Points[0].X, -Points[0].Y, Points[1].X, -Points[1].Y, paint);
        }
        else
        {
            paint.Style = SKPaintStyle.Fill;
            canvas.DrawPath(shape.Path, paint);
        }
    }

    protected internal override void Destroyed()
    {
        shape.Dispose();
        paint.Shader?.Dispose();
        paint.Dispose();
    }

    private void SetColors(Color start, Color end)
    {
        if (start == end)
        {
            paint.Shader = null;
            paint.Color = start.ToSkia();
        }
        else if (paint.Shader == null || shaded != (start, end, shape.Version))
        {
            shaded = (start, end, shape.Version);
            paint.Shader?.Dispose();
            paint.Color = SKColors.White;
            paint.Shader = SKShader.CreateLinearGradient(
                new(Points[0].X, -Points[0].Y),
                new(Points[^1].X, -Points[^1].Y),
                [start.ToSkia(), end.ToSkia()],
                SKShaderTileMode.Clamp);
        }
    }
}
