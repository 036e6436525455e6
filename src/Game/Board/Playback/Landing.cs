/*
 * Turns the time since touchdown and the distance fallen into a height offset and a squash. The
 * time picks two neighbouring key poses to ease between, and the distance sets how far the result
 * departs from rest.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>A piece touches down: it sags, springs up, and settles. The further it has fallen, the harder.</summary>
internal static class Landing
{
    private const float LeastWeight = 0.3f;
    private const float HeaviestFall = 5;

    private static readonly Pose[] Poses =
    [
        new(0, 0, new(1, 1)),
        new(0.08f, -0.3f, new(1.1f, 0.9f)),
        new(0.16f, 0.4f, new(0.9f, 1.1f)),
        new(0.24f, 0, new(1.05f, 0.95f)),
        new(0.29f, 0, new(1, 1)),
    ];

    public static float Seconds => Poses[^1].Seconds;

    /// <param name="distance">How far the piece has fallen.</param>
    public static (float Height, Vector2 Squash) At(float time, float distance)
    {
        // A fall of 2.5 gives 0.3 + 0.7 * 0.5 = 0.65; from 5 on the weight stays at 1.
        var weight = float.Lerp(LeastWeight, 1, Math.Min(1, distance / HeaviestFall));
        var next = 1;
        // The search ends at the last pose, so both indices stay valid. A time of 0.1 lies between
        // the poses at 0.08 and 0.16.
        while (next < Poses.Length - 1 && time > Poses[next].Seconds)
        {
            next++;
        }

        var (from, to) = (Poses[next - 1], Poses[next]);
        var part = Ease.OutQuad.At((time - from.Seconds) / (to.Seconds - from.Seconds));
        return (
            weight * float.Lerp(from.Height, to.Height, part),
            Vector2.Lerp(Vector2.One, Vector2.Lerp(from.Squash, to.Squash, part), weight));
    }

    private readonly record struct Pose(float Seconds, float Height, Vector2 Squash);
}
