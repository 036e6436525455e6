namespace Pelorin.Overworld;

/// <summary>A place where people can stand, and where they can go from there.</summary>
public sealed class Waypoint : Component
{
    private int guests;

    public required int Id { get; init; }

    /// <summary>Nobody strolls here, but ways may lead through.</summary>
    public bool IsCutscenesOnly { get; init; }

    public List<Waypoint> Neighbours { get; } = [];

    /// <summary>Somebody has chosen this place and has not left it yet.</summary>
    public bool Occupied => guests > 0;

    /// <summary>Somebody stands here for good: no way leads here.</summary>
    public bool IsBlocked { get; set; }

    public Vector2 Position => Node.Position;

    /// <summary>The next step for whoever only knows the direction; none at a dead end.</summary>
    public Waypoint? GetNextWaypoint(Waypoint endpoint) =>
        Neighbours.MinBy(neighbour => Ground.Distance(neighbour.Position, endpoint.Position));

    /// <summary>Whoever takes a place leaves it once. Cutscenes may send two people to one.</summary>
    internal void Take() => guests++;

    internal void Leave() => guests--;
}
