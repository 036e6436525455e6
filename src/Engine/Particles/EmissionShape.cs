namespace Vostrel.Engine.Particles;

/// <summary>Where particles are born, in units of the world around the node, and which way they fly.</summary>
public readonly record struct EmissionShape
{
    public Vector2 Center { get; init; }

    public Vector2 Size { get; init; }

    /// <summary>An ellipse instead of a box.</summary>
    public bool IsRound { get; init; }

    /// <summary>Degrees from the right, counter-clockwise. Without one, particles fly away from the centre.</summary>
    public float? Direction { get; init; }

    /// <summary>The angle within which they fly, half of it on each side of the direction.</summary>
    public float Spread { get; init; }

    public static EmissionShape Point => Circle(0);

    public static EmissionShape Circle(float radius) => new() { Size = new(2 * radius), IsRound = true };

    public static EmissionShape Cone(float direction, float spread, float width = 0) =>
        new() { Size = new(width), IsRound = true, Direction = direction, Spread = spread };

    public static EmissionShape Box(Vector2 size, float direction = 90, float spread = 0) =>
        new() { Size = size, Direction = direction, Spread = spread };

    internal (Vector2 Place, Vector2 Way) Pick(RandomSource random)
    {
        var offset = IsRound
            ? OnCircle(random.Range(0f, 360)) * MathF.Sqrt(random.Fraction()) * Size / 2
            : new Vector2(random.Range(-0.5f, 0.5f), random.Range(-0.5f, 0.5f)) * Size;
        var way = Direction is { } direction
            ? OnCircle(direction + random.Range(-Spread, Spread) / 2)
            : offset == Vector2.Zero ? OnCircle(random.Range(0f, 360)) : Vector2.Normalize(offset);
        return (Center + offset, way);
    }

    private static Vector2 OnCircle(float degrees)
    {
        var (sine, cosine) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(cosine, sine);
    }
}
