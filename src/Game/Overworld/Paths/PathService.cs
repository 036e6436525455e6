using Path = Pelorin.Overworld.Paths.Path;

namespace Pelorin.Overworld;

/// <summary>Knows where people can walk in the clinic, and finds them ways and free places.</summary>
public sealed class PathService : Component, IService
{
    private IReadOnlyList<Waypoint> waypoints = [];

    /// <summary>Another room has brought other ones.</summary>
    public event Action? EventWaypointsChanged;

    public IReadOnlyList<Waypoint> Waypoints
    {
        get => waypoints;
        set
        {
            waypoints = value;
            EventWaypointsChanged?.Invoke();
        }
    }

    private static CmdListService Runner => ServiceManager.GetService<CmdListService>();

    public void OnAllRegistered() => Runner.CMDListStarted += ResetWaypoints;

    /// <summary>None where no way leads there. Without a start it begins where the characters come from.</summary>
    public Path? GeneratePath(Waypoint? start, Waypoint end) =>
        (start ?? FindEntrance()) is { } first ? new PathSearch(first, end).Run() : null;

    public float GetDistance(Waypoint one, Waypoint other) => Ground.Distance(one.Position, other.Position);

    public Waypoint? GetWaypointById(int id) => waypoints.FirstOrDefault(waypoint => waypoint.Id == id);

    public Waypoint? GetRandomUnoccupiedAndNotCutsceneOnlyWaypoint() => PickFree(waypoints);

    public Waypoint? GetRandomUnoccupiedAndNotCutsceneOnlyNeighbour(Waypoint? origin) => PickFree(origin?.Neighbours ?? []);

    /// <summary>Another of the places that are allowed; the current one if they are all taken.</summary>
    public Waypoint? GetRandomRestrictedWaypoint(IReadOnlyList<int> restrictedWaypointIds, Waypoint? currentWaypoint) =>
        Pick(waypoints.Where(waypoint =>
            !waypoint.Occupied && waypoint.Id != currentWaypoint?.Id && restrictedWaypointIds.Contains(waypoint.Id)))
        ?? currentWaypoint;

    public Waypoint? GetClosestUnoccupiedAndNotCutsceneOnlyWaypoint(Waypoint? origin)
    {
        var center = (origin ?? waypoints.FirstOrDefault())?.Position ?? default;
        return waypoints.Where(IsFree).Reverse().MinBy(waypoint => Ground.Distance(waypoint.Position, center));
    }

    /// <summary>In a cutscene people may walk everywhere.</summary>
    private void ResetWaypoints(int cutsceneId)
    {
        foreach (var waypoint in waypoints)
        {
            waypoint.IsBlocked = false;
        }
    }

    private Waypoint? FindEntrance()
    {
        var entrance = ServiceManager.GetService<CharacterService>().Node.Position;
        return waypoints.MinBy(waypoint => Ground.Distance(waypoint.Position, entrance));
    }

    private static bool IsFree(Waypoint waypoint) => waypoint is { Occupied: false, IsCutscenesOnly: false };

    private static Waypoint? PickFree(IEnumerable<Waypoint> candidates) => Pick(candidates.Where(IsFree));

    private static Waypoint? Pick(IEnumerable<Waypoint> candidates) => Runtime.Random.PickOrDefault(candidates.ToArray());
}
