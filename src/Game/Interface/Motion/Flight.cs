namespace Assets.Scripts.UI;

/// <summary>A thing on a curve that leaves its start towards one point and comes to its end from there.</summary>
internal sealed class Flight(Node thing, Vector2 start, Vector2 control, Destination end)
{
    public static readonly Property<Flight, float> Progress = new(_ => 0, (flight, part) => flight.Show(part));

    private const float GrowthAtTop = 0.6f;
    private const float ShadowDepth = 1.5f;
    private const float ShadowScale = 0.5f;

    private readonly Vector2 scale = thing.LocalScale;

    public Node Thing => thing;

    /// <summary>It comes towards the player and goes back again.</summary>
    public bool IsHigh { get; init; }

    public SpriteView? Shadow { get; init; }

    private void Show(float part)
    {
        thing.Position = Vector2.Lerp(Vector2.Lerp(start, control, part), Vector2.Lerp(control, end.Position, part), part);
        if (!IsHigh)
        {
            return;
        }

        var height = 1 - Math.Abs(2 * part - 1);
        thing.LocalScale = scale * (1 + GrowthAtTop * height);
        if (Shadow is { } shadow)
        {
            shadow.Node.Position = thing.Position - new Vector2(0, ShadowDepth * height);
            shadow.Node.LocalScale = new(ShadowScale * (1 - height / 4));
            shadow.Alpha = 1 - height / 2;
        }
    }
}
