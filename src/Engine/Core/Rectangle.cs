/*
 * Holds a rectangle as its lower left corner and size, and derives edges, overlaps and bounds from
 * these two; the methods expect sizes that are not negative.
 */
namespace Vostrel.Engine;

/// <summary>An upright rectangle; y grows upwards.</summary>
public readonly record struct Rectangle(Vector2 Min, Vector2 Size)
{
    public Rectangle(float x, float y, float width, float height)
        : this(new(x, y), new(width, height))
    {
    }

    public Vector2 Max => Min + Size;

    public Vector2 Center => Min + Size / 2;

    public float Width => Size.X;

    public float Height => Size.Y;

    public static Rectangle Between(Vector2 min, Vector2 max) => new(min, max - min);

    public static Rectangle Around(Vector2 center, Vector2 size) => new(center - size / 2, size);

    /// <summary>
    /// Points on the edges count as inside, on all four sides.
    /// </summary>
    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.Y >= Min.Y && point.X <= Max.X && point.Y <= Max.Y;

    /// <summary>
    /// Strict comparisons: rectangles that only share an edge don't overlap here, though GetOverlap
    /// returns a result for them.
    /// </summary>
    public bool Overlaps(Rectangle other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    /// <summary>What both cover. Where they only touch it has no width or no height.</summary>
    public Rectangle? GetOverlap(Rectangle other)
    {
        var (min, max) = (Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
        // From 0 to 2 and from 2 to 4 on x gives a width of 0; null comes only with a gap between
        // them.
        return max.X < min.X || max.Y < min.Y ? null : Between(min, max);
    }

    /// <summary>
    /// The margin is added on both sides: 0 to 10 with margin 2 becomes -2 to 12, a width of 14.
    /// </summary>
    public Rectangle Expand(float margin) => new(Min - new Vector2(margin), Size + new Vector2(2 * margin));

    public Rectangle TransformedBounds(Matrix3x2 matrix)
    {
        // All four corners are needed, as after a turn any of them may lie outermost.
        var a = Vector2.Transform(Min, matrix);
        var b = Vector2.Transform(Max, matrix);
        var c = Vector2.Transform(new(Min.X, Max.Y), matrix);
        var d = Vector2.Transform(new(Max.X, Min.Y), matrix);
        return Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
