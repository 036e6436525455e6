namespace Pelorin.Overworld;

/// <summary>Hair, ears and skirts: they come after what they hang from, and swing for a while.</summary>
/// <param name="part">What hangs.</param>
/// <param name="looseness">1 for hair, less for what is stiff.</param>
/// <param name="atEase">Degrees by which it hangs nearer to the front than it is drawn.</param>
internal sealed class Dangler(PuppetPart part, float looseness = 1, float atEase = 0)
{
    private const float MostDegrees = 32;
    private const float DegreesForSpeed = 7;
    private const float Pull = 90;
    private const float Damping = 9;

    private Vector2? lastPlace;
    private float angle;
    private float speed;

    /// <param name="figure">The whole figure; what moves to its front makes the part hang back.</param>
    /// <param name="seconds">The time since the last call.</param>
    public void Swing(PuppetPart figure, float seconds)
    {
        if (seconds <= 0)
        {
            return;
        }

        var place = part.Position;
        var moved = lastPlace is { } last ? (place.X - last.X) * MathF.Sign(figure.LocalScale.X) / seconds : 0;
        lastPlace = place;
        var goal = Math.Clamp(-moved * DegreesForSpeed, -MostDegrees, MostDegrees) - (part.Parent!.Rotation - figure.Rotation) * 0.7f;
        speed += ((goal - angle) * Pull - speed * Damping) * seconds;
        angle = Math.Clamp(angle + speed * seconds, -2 * MostDegrees, 2 * MostDegrees);
        part.LocalRotation = atEase + angle * looseness;
    }
}
