/*
 * Runs the daily round of a character nobody gives orders to. Live first brings it to its Place,
 * then loops without end: look somewhere, wait, perhaps stroll to another waypoint. It stops only
 * from outside, when Walk, Greet or Halt stops the routines.
 */
using System.Collections;
using Path = Pelorin.Overworld.Paths.Path;

namespace Pelorin.Overworld;

/// <summary>What it does all day.</summary>
public sealed partial class CharacterMovement
{
    private const float ChanceToStroll = 0.5f;

    public void PlayRandomIdleAnimation(bool force)
    {
        if (PlayerIsMoving)
        {
            return;
        }

        // Preferred idles replace the numbered ones; with an IdleCount of 3 those are Idle1 to
        // Idle3. An empty preferred name triggers nothing unless forced.
        var name = PreferredIdles.Count > 0 ? Runtime.Random.Pick(PreferredIdles) : $"Idle{Runtime.Random.Range(1, IdleCount + 1)}";
        if (force)
        {
            PlayerAnimator.Play(name);
        }
        else if (name.Length > 0)
        {
            PlayerAnimator.SetTrigger(name);
        }
    }

    private IEnumerator Live()
    {
        if (Place != null && !IsAt(Place))
        {
            yield return Follow(FindWay(Place) ?? StopAtNextWaypoint(), speed: 1);
        }

        // Only a character with a single permitted waypoint blocks it, and only while that is its
        // Place.
        Place?.IsBlocked = IsStationary && RestrictedWaypointIds.Contains(Place.Id);
        PlayRandomIdleAnimation(force: false);
        while (true)
        {
            if (PreferredDirections.Count > 0)
            {
                Look(Runtime.Random.Pick(PreferredDirections));
            }

            yield return Wait.Seconds(Runtime.Random.Range(5, 10));
            characters.ReportStanding(CharacterId);
            if (Runtime.Random.Chance(ChanceToStroll) && ChooseStroll() is { } way)
            {
                yield return Stroll(way);
                PlayRandomIdleAnimation(force: false);
            }
        }
    }

    /// <summary>For when somebody else has closed the way meanwhile.</summary>
    private Path StopAtNextWaypoint()
    {
        // Gives up the claim on the goal that can't be reached. A path of one waypoint then makes
        // Follow end there.
        Place = CurrentWaypoint;
        return new([CurrentWaypoint!]);
    }

    private IEnumerator Stroll(Path way)
    {
        // Must come before Place changes, while the field still points to the waypoint being left.
        place?.IsBlocked = false;
        // Claimed before the first step, not on arrival.
        Place = way.Waypoints[^1];
        yield return TurnAndFollow(way, speed: 1);
        Place.IsBlocked = IsStationary;
        characters.ReportStanding(CharacterId);
    }

    /// <summary>Nobody walks through somebody who stands in the way: then it is better to stay.</summary>
    private Path? ChooseStroll()
    {
        var goal = RestrictedWaypointIds.Count > 0
            ? paths.GetRandomRestrictedWaypoint(RestrictedWaypointIds, CurrentWaypoint)
            : paths.GetRandomUnoccupiedAndNotCutsceneOnlyWaypoint();
        // One occupied waypoint, the goal included, rejects the whole way. Null sends Live back to
        // waiting.
        return goal != null && goal != CurrentWaypoint && FindWay(goal) is { } way && way.Waypoints.All(waypoint => !waypoint.Occupied)
            ? way
            : null;
    }
}
