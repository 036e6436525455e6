/*
 * Moves the player by unloading and loading scenes in routines that ChangeLocation starts.
 * LoadLocation goes to a place outdoors, LoadIndoorLocation to a room, for which the place around
 * it has to stand first. Both finish in OnSceneLoaded, which hands over to the place's controller;
 * that gets OnFinalInitialize to call back. CurrentGameLocation keeps its old value until the
 * scenes are there, because the routines tell from it where the player comes from.
 */
using System.Collections;

namespace Vostrel.Services.GameLocations;

/// <summary>The way from one place to the next.</summary>
public abstract partial class GenericGameLocationService<T>
{
    /// <summary>
    /// The controller of the place around the current room, kept undisposed for the way back. Null
    /// while the player is outdoors, where CurrentLocationController has it.
    /// </summary>
    private LocationController? outdoorController;
    /// <summary>
    /// False while a place was loaded just for the sake of a room inside it.
    /// </summary>
    private bool finalLoading;

    public void ChangeLocation(T location)
    {
        finalLoading = true;
        LocationAlreadyLoaded = false;
        ServiceManager.OnBeforeSceneChanged();
        if (!IsIndoor(location))
        {
            Run(LoadLocation(location));
            return;
        }

        // From room to room the place outside stays the same, so it is noted on the way in from
        // outdoors alone.
        if (!IsIndoor(CurrentGameLocation))
        {
            CurrentOutdoorLocation = CurrentGameLocation;
        }

        Run(LoadIndoorLocation(location));
    }

    /// <summary>To the first place whose name holds the text, in any case.</summary>
    public void TryChangeLocation(string locationName) =>
        ChangeLocation(Enum.GetNames<T>().FirstOrDefault(name => name.Contains(locationName, StringComparison.OrdinalIgnoreCase)) is { } found
            ? Enum.Parse<T>(found)
            : throw new ArgumentException($"location \"{locationName}\" not found!", nameof(locationName)));

    public void LeaveIndoorLocation()
    {
        if (IsIndoor(CurrentGameLocation) && CurrentOutdoorLocation is { } outdoor)
        {
            ChangeLocation(outdoor);
        }
    }

    protected virtual void OnLoadingComplete()
    {
    }

    /// <summary>Back to where the player came from.</summary>
    protected virtual void OnLocationLoadFailed(T location)
    {
        if (IsIndoor(location) && CurrentOutdoorLocation is { } outdoor)
        {
            ChangeLocation(outdoor);
        }
        else if (!IsIndoor(location) && !IsCore(PreviousGameLocation) && !Equals(PreviousGameLocation, location))
        {
            // Neither the core nor the place that has just failed is tried, or a missing scene
            // would be asked for over and over.
            ChangeLocation(PreviousGameLocation);
        }
    }

    private IEnumerator LoadLocation(T location)
    {
        IsLoading = true;
        // For a player who comes out of a room this is the room's controller; the place's own
        // waits in outdoorController.
        CurrentLocationController?.DisposeLocation();
        // True just for the way out of a room into the place around it. Any other target, even
        // with a room left behind, is loaded anew and the kept controller goes.
        LocationAlreadyLoaded = IsIndoor(CurrentGameLocation) && Equals(CurrentOutdoorLocation, location);
        if (!LocationAlreadyLoaded)
        {
            outdoorController?.DisposeLocation();
            outdoorController = null;
        }

        UnloadScenes(LocationAlreadyLoaded ? GetSceneName(location) : null);
        CurrentLocationController = outdoorController ?? CreateController(location);
        outdoorController = null;
        if (LocationAlreadyLoaded)
        {
            // The room's scene was the active one and is gone now.
            Runtime.Scenes.Activate(GetSceneName(location));
            yield return null;
        }
        else
        {
            foreach (var supportScene in GetSupportSceneNames(location))
            {
                yield return LoadScene(supportScene, location);
                // The routine can't return a result, so the same question is asked again here to
                // stop after a failure that LoadScene has already reported.
                if (IsMissing(supportScene))
                {
                    yield break;
                }

                CurrentLocationController.RegisterSupportSceneServices(supportScene);
            }

            // Comes after the support scenes, since the scene loaded last stays the active one.
            yield return LoadScene(GetSceneName(location), location);
            if (IsMissing(GetSceneName(location)))
            {
                yield break;
            }
        }

        CurrentOutdoorLocation = null;
        OnSceneLoaded(location, initial: !LocationAlreadyLoaded);
    }

    private IEnumerator LoadIndoorLocation(T location)
    {
        IsLoading = true;
        var outdoor = GetOutdoorLocation(location);
        if (!Equals(outdoor, CurrentOutdoorLocation))
        {
            // First the place around it, which nobody gets to see yet.
            CurrentGameLocation = ValueCore;
            yield return LoadLocation(outdoor);
            // Makes OnFinalInitialize return early, so the loading screen stays until the room is
            // ready too.
            finalLoading = false;
            var isReady = false;
            // The event drops its handlers when raised, so this one needs no removal.
            ServiceManager.GetService<LoadingService>().EventEverythingInitialized += () => isReady = true;
            yield return Wait.Until(() => isReady);
            // Starts over from outdoors. CurrentOutdoorLocation now matches, and the second run
            // goes on to the room itself.
            ChangeLocation(location);
            yield break;
        }

        // The last room's scenes go as well, even IndoorCoreSceneName, which is loaded again
        // below.
        UnloadScenes(GetSceneName(outdoor));
        if (IsIndoor(CurrentGameLocation))
        {
            CurrentLocationController?.DisposeLocation();
        }
        else
        {
            outdoorController = CurrentLocationController;
        }

        CurrentLocationController = CreateController(location);
        // OfType leaves out an IndoorCoreSceneName that is null.
        foreach (var scene in new[] { IndoorCoreSceneName, GetSceneName(location) }.OfType<string>())
        {
            yield return LoadScene(scene, location);
            if (IsMissing(scene))
            {
                yield break;
            }
        }

        OnSceneLoaded(location, initial: true);
    }

    private static bool IsMissing(string sceneName) => !Runtime.Scenes.IsDefined(sceneName);

    private IEnumerator LoadScene(string sceneName, T location)
    {
        if (IsMissing(sceneName))
        {
            Log.Error($"There is no scene \"{sceneName}\" to load.");
            yield return null;
            EventLocationLoadFailed?.Invoke(location);
            OnLocationLoadFailed(location);
            yield break;
        }

        yield return Runtime.Scenes.LoadBeside(sceneName);
        Runtime.Scenes.Activate(sceneName);
        ServiceLogger.Log(this, $"Loaded {sceneName}!");
    }

    private void UnloadScenes(string? keptScene)
    {
        // Without a kept scene, the core scene alone stays.
        foreach (var scene in Runtime.Scenes.Standing.Reverse().Where(scene => scene.Name != CoreSceneName && scene.Name != keptScene))
        {
            Runtime.Scenes.Unload(scene);
        }

        ServiceLogger.Log(this, "Unloaded old scenes");
    }

    private void OnSceneLoaded(T location, bool initial)
    {
        CurrentGameLocation = location;
        if (finalLoading)
        {
            data.LastVisitedLocation = location;
        }

        CurrentLocationData = DataOf(location);
        // Both routines have set the controller by now. With initial false it learns that the
        // place was standing all along.
        CurrentLocationController!.InitializeLocation(initial, OnFinalInitialize);
        EventLocationChanged?.Invoke(location);
    }

    private void OnFinalInitialize()
    {
        if (!finalLoading)
        {
            return;
        }

        IsLoading = false;
        ServiceManager.GetService<LoadingService>().HideLoadingScreen();
        RaiseLoadingComplete();
        OnLoadingComplete();
    }
}
