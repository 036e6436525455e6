using System.Collections;
using Path = Pelorin.Overworld.Paths.Path;

namespace Pelorin.Overworld;

/// <summary>
/// Walking and turning. A character goes after a point that runs ahead of it from waypoint to waypoint, which makes
/// corners round.
/// </summary>
public sealed partial class CharacterMovement
{
    /// <summary>How far the point is ahead.</summary>
    private const float Lead = 1;

    /// <summary>Near enough to have arrived.</summary>
    private const float Tolerance = 0.075f;

    /// <summary>Before a stroll.</summary>
    private const float TurnSeconds = 0.3f;

    private Vector2 followPoint;

    /// <summary>
    /// Goes where it is told. There it waits if a cutscene has sent it, else it lives on. False where there is no way: it
    /// then stops where it is.
    /// </summary>
    public bool Walk(Path? path, float speed, bool fromCMD)
    {
        if (path == null || !Node.ActiveInHierarchy)
        {
            StopWalking();
            return false;
        }

        StopRoutines();
        IsMovingByCmd = fromCMD;
        place?.IsBlocked = false;
        Place = path.Waypoints.Count > 0 ? path.Waypoints[^1] : Place;
        Run(WalkOnce(path, speed));
        return true;
    }

    /// <summary>Whoever was stopped between two waypoints first goes on to the next one, rather than through the furniture.</summary>
    public Path? FindWay(Waypoint goal)
    {
        var way = paths.GeneratePath(CurrentWaypoint, goal);
        return way == null || CurrentWaypoint == null || IsAt(CurrentWaypoint) ? way : new([CurrentWaypoint, .. way.Waypoints]);
    }

    /// <summary>It gives up its own place, which could close the way back.</summary>
    public Path? FindWayThereAndBack(Waypoint start, Waypoint end, int times)
    {
        place?.IsBlocked = false;
        return paths.GeneratePath(start, end) is { } there && paths.GeneratePath(end, start) is { } back
            ? new([.. Enumerable.Repeat(there.Waypoints.Concat(back.Waypoints), times).SelectMany(static round => round)])
            : null;
    }

    public void Look(float direction) => Body.Heading = direction;

    /// <summary>False where it is not seen.</summary>
    public bool Turn(float direction, float degreesASecond)
    {
        Run(TurnAndReport(direction, degreesASecond));
        return true;
    }

    private IEnumerator WalkOnce(Path path, float speed)
    {
        yield return IsMovingByCmd ? Follow(path, speed) : TurnAndFollow(path, speed);
        characters.ReportStanding(CharacterId);
        if (!IsMovingByCmd)
        {
            yield return Live();
        }
    }

    /// <summary>Nobody who has time starts off backwards.</summary>
    private IEnumerator TurnAndFollow(Path path, float speed)
    {
        CurrentPath = path;
        if (path.Waypoints.Count > 0)
        {
            yield return TurnTo(Heading.FromScreen(path.Waypoints[0].Position - Node.Position), degreesASecond: null);
        }

        yield return Follow(path, speed);
    }

    private IEnumerator Follow(Path path, float speed)
    {
        CurrentPath = path;
        characters.ReportMoving(CharacterId);
        followPoint = path.Waypoints.Count > 1
            ? Ground.Step(Node.Position, path.Waypoints[0].Position, Lead)
            : Node.Position;
        foreach (var waypoint in path.Waypoints)
        {
            CurrentWaypoint = waypoint;
            ShowGait(speed);
            yield return GoTowards(waypoint.Position, speed);
        }

        if (path.Waypoints.Count > 0)
        {
            followPoint = Node.Position;
            yield return GoTowards(path.Waypoints[^1].Position, speed);
            Node.Position = path.Waypoints[^1].Position;
        }

        CurrentPath = null;
        PlayerAnimator.SetTrigger(CharacterStates.Idle);
    }

    private IEnumerator GoTowards(Vector2 end, float speed)
    {
        while (Ground.Distance(followPoint, end) > Tolerance)
        {
            var step = Clock.Delta * MovementSpeed * speed;
            followPoint = Ground.Step(followPoint, end, step);
            if (followPoint != Node.Position)
            {
                Look(Heading.FromScreen(followPoint - Node.Position));
            }

            Node.Position = Ground.Step(Node.Position, followPoint, step);
            yield return null;
        }
    }

    private void ShowGait(float speed)
    {
        var gait = speed >= CharacterService.WalkSpeedLimit ? CharacterStates.Run : CharacterStates.Walk;
        if (PlayerAnimator.CurrentState != gait)
        {
            PlayerAnimator.SetTrigger(gait);
        }
    }

    /// <summary>Whoever waits for it hears of its end, also when something else comes in between.</summary>
    private IEnumerator TurnAndReport(float direction, float degreesASecond)
    {
        try
        {
            yield return TurnTo(direction, degreesASecond);
        }
        finally
        {
            characters.ReportTurned(CharacterId);
        }
    }

    private IEnumerator TurnTo(float direction, float? degreesASecond)
    {
        var start = Body.Heading;
        var way = Ground.TurnBetween(start, direction);
        var seconds = degreesASecond is > 0 and var speed ? MathF.Abs(way) / speed : TurnSeconds;
        for (var time = Clock.Delta; time < seconds; time += Clock.Delta)
        {
            Look(start + way * time / seconds);
            yield return null;
        }

        Look(direction);
    }

    private bool IsAt(Waypoint waypoint) => Ground.Distance(Node.Position, waypoint.Position) <= Tolerance;
}
