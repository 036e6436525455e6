/*
 * Keeps where the player is, where they were before and, for a room, which place is outside, along
 * with the savegame that holds the time spent in each. OnRegister begins at ValueCore, which
 * stands for being in no place yet. OnAllRegistered waits for the first complete initialisation
 * pass, after which OnCoreInitialized may load a place. From then on each Update marks the data as
 * unsaved and adds to the current place's time.
 */
namespace Vostrel.Services.GameLocations;

/// <summary>
/// Takes the player from place to place. Each has a scene of its own beside the core scene, which is always there; rooms
/// inside of a place leave the place as it is.
/// </summary>
public abstract partial class GenericGameLocationService<T> : GameLocationService, IGameSerializer, IUpdating where T : struct, Enum
{
    private Savegame data = new();
    private bool coreInitialized;

    public event Action<T>? EventLocationChanged;

    public event Action<T>? EventLocationLoadFailed;

    public T CurrentGameLocation { get; private set; }

    public T PreviousGameLocation { get; private set; }

    /// <summary>Where the way out of a room leads.</summary>
    public T? CurrentOutdoorLocation { get; private set; }

    public bool Serialized { get; set; } = true;

    public bool DeSerialized { get; set; }

    /// <summary>
    /// Includes the entry of ValueCore, which gathers time before the first place is loaded from a
    /// savegame.
    /// </summary>
    public override double TimePlayed => data.LocationDatas.Values.Sum(place => place.TimeStayedIn);

    private static DateTime Now => Runtime.Platform.Device.Clock.GetUtcNow().UtcDateTime;

    protected abstract T ValueCore { get; }

    /// <summary>Places from this number on are rooms inside of others. Without one there are none.</summary>
    protected virtual T? ValueIndoorCore => null;

    protected abstract T DefaultLocation { get; }

    protected abstract string CoreSceneName { get; }

    protected virtual string? IndoorCoreSceneName => null;

    protected virtual bool AutoLoadLocationOnGameStart => false;

    protected virtual bool AlwaysStartOnDefaultLocation => false;

    public void OnRegister() => CurrentGameLocation = ValueCore;

    /// <summary>
    /// The event is raised once and then emptied, so later passes don't come back here.
    /// </summary>
    public void OnAllRegistered() => ServiceManager.GetService<LoadingService>().EventEverythingInitialized += OnCoreInitialized;

    public void OnUnRegister() => CurrentGameLocation = ValueCore;

    /// <summary>
    /// Has to run before CurrentGameLocation changes, as it stamps the place that is being left.
    /// </summary>
    public void OnBeforeSceneChanged()
    {
        if (!IsCore(CurrentGameLocation) && data.LocationDatas.TryGetValue(CurrentGameLocation, out var left))
        {
            left.LastTimestamp = Now;
        }

        PreviousGameLocation = CurrentGameLocation;
    }

    public string Serialize()
    {
        if (data.LocationDatas.TryGetValue(data.LastVisitedLocation, out var last))
        {
            last.LastTimestamp = Now;
        }

        // Creates the entry if need be, so each savegame tells when it was written.
        DataOf(ValueCore).LastTimestamp = Now;
        return JsonText.Write(data);
    }

    public void Deserialize(string text)
    {
        data = JsonText.Read<Savegame>(text) ?? new();
        // The old object belongs to the replaced savegame, and time added to it would be lost.
        CurrentLocationData = DataOf(ValueCore);
        Serialized = true;
    }

    /// <summary>
    /// The core counts as everywhere, and ValueIndoorCore stands for any room. In a room the player
    /// is also in the place outside.
    /// </summary>
    public bool IsPlayerCurrentlyInLocation(T location) =>
        IsCore(location)
        || (ValueIndoorCore is { } indoorCore && Equals(location, indoorCore) && IsIndoor(CurrentGameLocation))
        || Equals(location, CurrentGameLocation)
        || Equals(location, CurrentOutdoorLocation);

    protected abstract string GetSceneName(T location);

    protected virtual IReadOnlyList<string> GetSupportSceneNames(T location) => [];

    protected virtual T GetOutdoorLocation(T indoorLocation) => DefaultLocation;

    protected abstract LocationController CreateController(T location);

    /// <summary>The player's time goes on, so there is always something to save.</summary>
    void IUpdating.Update()
    {
        // Before the core is ready the flag stays as it was; afterwards each frame clears it.
        Serialized &= !coreInitialized;
        CurrentLocationData?.TimeStayedIn += Clock.Delta;
    }

    private void OnCoreInitialized()
    {
        if (AutoLoadLocationOnGameStart)
        {
            // A savegame that still names the core has no place to return to and starts at
            // DefaultLocation.
            ChangeLocation(IsCore(data.LastVisitedLocation) || AlwaysStartOnDefaultLocation ? DefaultLocation : data.LastVisitedLocation);
        }

        coreInitialized = true;
    }

    private bool IsCore(T location) => Equals(location, ValueCore);

    /// <summary>
    /// With ValueIndoorCore at 100, 99 is outdoors and 100 and 120 are rooms. The numbers of T have
    /// to fit an int, or the conversion throws.
    /// </summary>
    private bool IsIndoor(T location) => ValueIndoorCore is { } core && Convert.ToInt32(location) >= Convert.ToInt32(core);

    private GameLocationData DataOf(T location)
    {
        if (!data.LocationDatas.TryGetValue(location, out var place))
        {
            // Asking for an unknown place adds it to the savegame, with no time spent there.
            data.LocationDatas[location] = place = new() { LastTimestamp = Now };
        }

        return place;
    }

    private sealed class Savegame
    {
        public T LastVisitedLocation { get; set; }

        public Dictionary<T, GameLocationData> LocationDatas { get; set; } = [];
    }
}
