namespace Vostrel.Engine.Interface;

/// <summary>All points near a line between two points of the node's space; a circle where they are the same.</summary>
public sealed class CapsuleArea(Vector2 start, Vector2 end, float radius) : TapArea
{
    /// <summary>One that stands in the middle of its node and has that size.</summary>
    public static CapsuleArea Upright(Vector2 size)
    {
        var reach = new Vector2(0, Math.Max(0, size.Y - size.X) / 2);
        return new(-reach, reach, size.X / 2);
    }

    internal override bool Contains(Drawable drawable, Vector2 world)
    {
        var point = drawable.Node.ToLocal(world);
        var line = end - start;
        var along = line == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(point - start, line) / line.LengthSquared(), 0, 1);
        return Vector2.DistanceSquared(point, start + line * along) <= radius * radius;
    }
}
