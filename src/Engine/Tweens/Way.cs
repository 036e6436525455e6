namespace Vostrel.Engine.Tweens;

/// <summary>Where a value is after a part of its way from the start to the end.</summary>
internal delegate T Way<T>(T start, T end, float part);

internal static class Way
{
    /// <summary>For degrees: the shorter way round.</summary>
    public static readonly Way<float> ShorterTurn =
        (start, end, part) => start + MathF.IEEERemainder(end - start, 360) * part;

    private static readonly Way<float> OfNumbers = (start, end, part) => start + (end - start) * part;
    private static readonly Way<Vector2> OfVectors = (start, end, part) => start + (end - start) * part;
    private static readonly Way<Color> OfColors = Color.Lerp;

    /// <summary>The direct way. What has nothing in between, such as a picture, changes at the end.</summary>
    public static Way<T> Straight<T>() => Direct<T>.Way;

    public static bool HasBetween<T>() => typeof(T) == typeof(float) || typeof(T) == typeof(Vector2) || typeof(T) == typeof(Color);

    public static Way<Vector2> Curve(Vector2 control1, Vector2 control2) => (start, end, part) =>
    {
        var rest = 1 - part;
        return rest * rest * rest * start
            + 3 * rest * rest * part * control1
            + 3 * rest * part * part * control2
            + part * part * part * end;
    };

    private static class Direct<T>
    {
        public static readonly Way<T> Way =
            OfNumbers as Way<T> ?? OfVectors as Way<T> ?? OfColors as Way<T> ?? ((start, end, part) => part < 1 ? start : end);
    }
}
