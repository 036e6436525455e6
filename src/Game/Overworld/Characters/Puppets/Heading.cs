namespace Pelorin.Overworld;

/// <summary>
/// Directions are degrees on the floor, as data have them: 225 looks at the viewer, 135 to the right, 45 away, 315 to the left.
/// </summary>
public static class Heading
{
    /// <summary>How a step of length 1 in that direction is seen.</summary>
    public static Vector2 ToScreen(float degrees)
    {
        var (x, z) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new((x - z) * 0.70711f, (x + z) * 0.35355f);
    }

    /// <summary>The direction of someone who is seen to go that way.</summary>
    public static float FromScreen(Vector2 way) => MathF.Atan2(way.X + 2 * way.Y, 2 * way.Y - way.X) * (180 / MathF.PI);
}
