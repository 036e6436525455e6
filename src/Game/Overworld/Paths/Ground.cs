namespace Pelorin.Overworld;

/// <summary>
/// The floor of the clinic is seen from above at a slant: a step to the back looks half as long as one to the side.
/// Whoever measures ways, or walks, does it with these.
/// </summary>
public static class Ground
{
    private const float Slant = 2;

    public static float Distance(Vector2 from, Vector2 to) => Vector2.Distance(Flatten(from), Flatten(to));

    /// <summary>Never further than to the goal.</summary>
    public static Vector2 Step(Vector2 from, Vector2 to, float length)
    {
        var distance = Distance(from, to);
        return distance <= length ? to : Vector2.Lerp(from, to, length / distance);
    }

    /// <summary>The shorter way round, in degrees.</summary>
    public static float TurnBetween(float from, float to) => Turn(to - from + 180) - 180;

    /// <summary>From 0 up to 360.</summary>
    public static float Turn(float degrees) => (degrees % 360 + 360) % 360;

    private static Vector2 Flatten(Vector2 place) => place with { Y = place.Y * Slant };
}
