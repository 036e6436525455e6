using SkiaSharp;

namespace Pelorin.BubbleMinigame;

/// <summary>A shape made of upright boxes that flow together, with round corners inside and out. y grows downwards.</summary>
internal sealed class Outline
{
    public Outline(IEnumerable<SKRect> boxes, float boxRadius)
    {
        using var union = new SKPath.OpBuilder();
        foreach (var box in boxes)
        {
            using var rounded = new SKPathBuilder();
            rounded.AddRoundRect(new SKRoundRect(box, boxRadius));
            union.Add(rounded.Detach(), SKPathOp.Union);
        }

        Path = new SKPath();
        union.Resolve(Path);
    }

    public SKPath Path { get; private set; }

    /// <summary>Rounds corners that point inwards, and closes gaps narrower than twice the radius.</summary>
    public Outline FillCorners(float radius)
    {
        Path = Shrink(Grow(Path, radius), radius);
        return this;
    }

    /// <summary>Rounds corners that point outwards.</summary>
    public Outline CutCorners(float radius)
    {
        Path = Grow(Shrink(Path, radius), radius);
        return this;
    }

    private static SKPath Grow(SKPath path, float by) => path.Op(Edge(path, by), SKPathOp.Union);

    private static SKPath Shrink(SKPath path, float by) => path.Op(Edge(path, by), SKPathOp.Difference);

    /// <summary>Simplified, because it overlaps itself: of some boards nothing would be left.</summary>
    private static SKPath Edge(SKPath path, float reach)
    {
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * reach, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(path)?.Simplify() ?? new SKPath();
    }
}
