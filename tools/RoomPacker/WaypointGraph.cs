/*
 * Joins the waypoints into a graph from the neighbours that each one names. The constructor builds
 * a lookup in both directions, which Planned uses for output and FindReachable for its search. The
 * order of the waypoints matters, as the search starts at the first.
 */
namespace Pelorin.RoomPacker;

/// <summary>The ways through the clinic. Each can be walked in both directions.</summary>
internal sealed class WaypointGraph
{
    private readonly IReadOnlyList<Entry<WaypointEntry>> waypoints;
    private readonly ILookup<int, int> neighbours;

    public WaypointGraph(IReadOnlyList<Entry<WaypointEntry>> waypoints)
    {
        this.waypoints = waypoints;
        // A way from 1 to 2 is entered as 1, 2 and 2, 1; Distinct removes the doubles when both
        // ends name each other.
        neighbours = waypoints
            .SelectMany(from => from.Item.To.SelectMany(to => new[] { (From: from.Item.Id, To: to), (From: to, To: from.Item.Id) }))
            .Distinct()
            .ToLookup(way => way.From, way => way.To);
    }

    public IEnumerable<PlannedWaypoint> Planned => waypoints.Select(waypoint => new PlannedWaypoint(
        waypoint.Item.Id, Tiles.ToWorld(waypoint.Item.Place), [.. neighbours[waypoint.Item.Id].Order()], waypoint.Item.CutscenesOnly));

    /// <summary>All that can be reached from the first one.</summary>
    public HashSet<int> FindReachable()
    {
        // Add returns false for a known number, which ends circles. Without waypoints the result
        // is empty.
        var reached = new HashSet<int>();
        var waiting = new Stack<int>(waypoints.Take(1).Select(waypoint => waypoint.Item.Id));
        while (waiting.TryPop(out var id))
        {
            if (reached.Add(id))
            {
                foreach (var next in neighbours[id])
                {
                    waiting.Push(next);
                }
            }
        }

        return reached;
    }
}
