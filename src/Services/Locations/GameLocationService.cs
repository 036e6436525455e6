namespace Vostrel.Services.GameLocations;

/// <summary>Knows in which place of the game the player is, and how long they have stayed.</summary>
public abstract class GameLocationService : Component
{
    /// <summary>Raised once, when the next place is ready.</summary>
    public event Action? EventLoadingComplete;

    public LocationController? CurrentLocationController { get; protected set; }

    public bool IsLoading { get; protected set; }

    /// <summary>The player came back from a room inside: the place was there all the time.</summary>
    public bool LocationAlreadyLoaded { get; protected set; }

    /// <summary>None in the first run of a new player.</summary>
    public GameLocationData? CurrentLocationData { get; protected set; }

    /// <summary>In seconds, in all places together.</summary>
    public abstract double TimePlayed { get; }

    protected void RaiseLoadingComplete()
    {
        var handlers = EventLoadingComplete;
        EventLoadingComplete = null;
        handlers?.Invoke();
    }
}
