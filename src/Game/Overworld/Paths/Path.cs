namespace Pelorin.Overworld.Paths;

/// <summary>A way through the clinic: without the waypoint that it starts from, and with the one that it leads to.</summary>
public sealed record Path(IReadOnlyList<Waypoint> Waypoints)
{
    /// <summary>None on a way that leads nowhere.</summary>
    public Waypoint? GetNearestWaypoint(Vector2 position) =>
        Waypoints.MinBy(waypoint => Ground.Distance(waypoint.Position, position));
}
