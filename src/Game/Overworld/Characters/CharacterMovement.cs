using Path = Pelorin.Overworld.Paths.Path;

namespace Pelorin.Overworld;

/// <summary>Somebody who stands, looks around and strolls through the clinic, until a cutscene says what to do.</summary>
public sealed partial class CharacterMovement : Component
{
    private readonly CharacterService characters = ServiceManager.GetService<CharacterService>();
    private readonly PathService paths = ServiceManager.GetService<PathService>();
    private Waypoint? place;

    public required CharacterId CharacterId { get; init; }

    public required Puppet Body { get; init; }

    /// <summary>On the floor, in units of the world a second.</summary>
    public required float MovementSpeed { get; init; }

    /// <summary>It knows so many ways to stand about: "Idle1" and so on.</summary>
    public int IdleCount { get; init; } = 1;

    /// <summary>Where it may stand; anywhere if there are none.</summary>
    public IReadOnlyList<int> RestrictedWaypointIds { get; set; } = [];

    public IReadOnlyList<string> PreferredIdles { get; set; } = [];

    public IReadOnlyList<int> PreferredDirections { get; set; } = [];

    /// <summary>It has only one place, and nobody gets past it.</summary>
    public bool IsStationary => RestrictedWaypointIds.Distinct().Count() == 1;

    /// <summary>A cutscene has sent it here or there: it then waits for the next order.</summary>
    public bool IsMovingByCmd { get; private set; }

    public bool PlayerIsMoving => CurrentPath != null;

    public Path? CurrentPath { get; private set; }

    /// <summary>Where it stands, or where its next steps lead.</summary>
    public Waypoint? CurrentWaypoint { get; private set; }

    public AnimationMachine PlayerAnimator => Body.Animations;

    /// <summary>Its own from the moment it is chosen until the character leaves for another. To pass by changes nothing.</summary>
    private Waypoint? Place
    {
        get => place;
        set
        {
            if (place != value)
            {
                place?.Leave();
                place = value;
                place?.Take();
            }
        }
    }

    /// <summary>Lives where it belongs from now on. Whoever is somewhere else in the clinic goes there in time.</summary>
    public void Reset()
    {
        Halt();
        place?.IsBlocked = false;
        if (Place == null && ChooseHome() is { } home)
        {
            StandAt(home);
            if (IsStationary)
            {
                SendOthersAway();
            }
        }

        Look(Runtime.Random.Range(180, 270));
        Run(Live());
    }

    /// <summary>Stands still and waits for orders.</summary>
    public void ResetForCutscene()
    {
        Halt();
        Node.Active = true;
        Place = CurrentWaypoint;
        PlayerAnimator.Rebind();
        PlayerAnimator.Play(CharacterStates.Idle, Runtime.Random.Range(0, 1f));
    }

    /// <summary>It is there at once.</summary>
    public void StandAt(Waypoint waypoint)
    {
        StopWalking();
        CurrentWaypoint = Place = waypoint;
        Node.Position = waypoint.Position;
    }

    protected override void Created() => paths.EventWaypointsChanged += FindPlaceAgain;

    protected override void Destroyed() => paths.EventWaypointsChanged -= FindPlaceAgain;

    /// <summary>Somebody else may stand where it was.</summary>
    protected override void Deactivated()
    {
        CurrentPath = null;
        place?.IsBlocked = false;
        Place = null;
    }

    /// <summary>The waypoints of the old room have gone with it. Whoever was on the way is there at once.</summary>
    private void FindPlaceAgain()
    {
        var (wasWalking, wasSent) = (PlayerIsMoving, IsMovingByCmd);
        StopWalking();
        CurrentWaypoint = Renew(CurrentWaypoint);
        Place = Renew(place);
        if (wasWalking && Place is { } goal)
        {
            StandAt(goal);
        }

        if (wasWalking && !wasSent)
        {
            Run(Live());
        }

        Waypoint? Renew(Waypoint? old) => old == null ? null : paths.GetWaypointById(old.Id);
    }

    private void Halt()
    {
        StopRoutines();
        CurrentPath = null;
        IsMovingByCmd = false;
    }

    private void StopWalking()
    {
        if (CurrentPath != null)
        {
            Halt();
            PlayerAnimator.Play(CharacterStates.Idle);
        }
    }

    /// <summary>Who has only one place gets it, even if somebody was there first.</summary>
    private void SendOthersAway()
    {
        foreach (var other in characters.Characters)
        {
            if (other.Place == Place && !other.IsStationary)
            {
                other.Place = null;
                other.Reset();
            }
        }
    }

    /// <summary>Close by, if all its places are taken.</summary>
    private Waypoint? ChooseHome()
    {
        if (RestrictedWaypointIds.Count == 0)
        {
            return paths.GetRandomUnoccupiedAndNotCutsceneOnlyWaypoint();
        }

        var first = paths.GetWaypointById(RestrictedWaypointIds[0]);
        return IsStationary
            ? first
            : paths.GetRandomRestrictedWaypoint(RestrictedWaypointIds, null) ?? paths.GetClosestUnoccupiedAndNotCutsceneOnlyWaypoint(first);
    }
}
