namespace Assets.Scripts.UI;

/// <summary>Where something flies: a point, or a thing that may move meanwhile, as all around the board does when the window changes its shape.</summary>
public readonly record struct Destination
{
    private Vector2 Point { get; init; }

    private Node? Thing { get; init; }

    public Vector2 Position => Thing is { IsAlive: true } ? Thing.Position : Point;

    public static implicit operator Destination(Vector2 point) => new() { Point = point };

    public static implicit operator Destination(Node thing) => new() { Point = thing.Position, Thing = thing };
}
