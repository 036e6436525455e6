/*
 * Checks the waypoints and the ways between them. FindFaults reports waypoints that WaypointGraph
 * can't reach, pairs that are too close, and neighbours that don't exist. For the remaining ways
 * FindObstacle moves a square person along the line in small steps and names the first thing in
 * the way.
 */
namespace Pelorin.RoomPacker.Checks;

/// <summary>People can walk to every waypoint without going through furniture or off the floor.</summary>
internal static class Ways
{
    /// <summary>Free floor on both sides of a way, in tiles.</summary>
    private const float Clearance = 0.2f;

    /// <summary>
    /// In tiles. It is less than the person's width of 0.4, so the squares of successive steps
    /// overlap and thin things aren't skipped.
    /// </summary>
    private const float Step = 0.1f;

    /// <summary>Two people at neighbouring waypoints don't stand in each other.</summary>
    private const float LeastDistance = 1;

    public static IEnumerable<Fault> FindFaults(Clinic clinic)
    {
        // ToDictionary throws on a repeated key, so doubled numbers are dropped here; Names
        // reports them.
        var waypoints = clinic.Waypoints.DistinctBy(waypoint => waypoint.Item.Id).ToDictionary(waypoint => waypoint.Item.Id);
        var obstacles = clinic.Standing.ToList();
        var reachable = new WaypointGraph(clinic.Waypoints).FindReachable();
        foreach (var from in clinic.Waypoints)
        {
            if (!reachable.Contains(from.Item.Id))
            {
                yield return from.Fault($"No way leads to {from.Item.Id}.");
            }

            // Looking just at higher numbers reports a pair once, at the lower of the two.
            if (waypoints.Values.FirstOrDefault(other => other.Item.Id > from.Item.Id && Vector2.Distance(other.Item.Place, from.Item.Place) < LeastDistance) is { } near)
            {
                yield return from.Fault($"{from.Item.Id} and {near.Item.Id} are too near to each other for two people.");
            }

            foreach (var id in from.Item.To)
            {
                if (!waypoints.TryGetValue(id, out var to))
                {
                    yield return from.Fault($"There is no waypoint {id}.");
                }
                else if (FindObstacle(clinic, obstacles, from.Item, to.Item) is { } obstacle)
                {
                    yield return from.Fault($"The way from {from.Item.Id} to {id} leads through {obstacle}.");
                }
            }
        }
    }

    private static string? FindObstacle(Clinic clinic, List<Standing> obstacles, WaypointEntry from, WaypointEntry to)
    {
        // Rounding up keeps steps at or below 0.1: a way of 1.25 tiles gets 13 steps and 14
        // places.
        var steps = (int)MathF.Ceiling(Vector2.Distance(from.Place, to.Place) / Step);
        for (var i = 0; i <= steps; i++)
        {
            var place = Vector2.Lerp(from.Place, to.Place, i / (float)steps);
            var person = new Footprint(place - new Vector2(Clearance), place + new Vector2(Clearance));
            // What either end lies on, such as a bed, doesn't block the way; otherwise nobody
            // could get there.
            if (obstacles.Find(thing => thing.Footprint.Overlaps(person) && !IsOn(thing, from) && !IsOn(thing, to)) is { } thing)
            {
                return thing.Name;
            }

            // The floor is tested at the person's centre, without Clearance. Contains includes the
            // edges, so areas that share an edge join without a gap.
            if (!clinic.Rooms.Any(room => room.Areas.Exists(area => Contains(area.Item, place))))
            {
                return $"what is no floor, at {place.X:0.0}, {place.Y:0.0}";
            }
        }

        return null;
    }

    private static bool IsOn(Standing thing, WaypointEntry waypoint) => thing.Thing is ObjectEntry { Name: var name } && name == waypoint.On;

    private static bool Contains(float[] area, Vector2 place) =>
        place.X >= area[0] && place.Y >= area[1] && place.X <= area[2] && place.Y <= area[3];
}
