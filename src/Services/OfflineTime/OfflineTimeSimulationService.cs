/*
 * Catches the game's simulators up with lost time on two paths. While a location loads, Initialize
 * runs the unfinished simulators from the location's last timestamp, or skips the run if there is
 * no location or it was loaded before. After a pause, Paused starts a run over all simulators from
 * the moment the pause began. Both paths lead to RunOfflineSimulation. OnAllRegistered has to come
 * before Initialize, because it fetches the location service, and IsInitialized keeps pauses from
 * starting a run until Initialize is through.
 */
using System.Collections;

namespace Vostrel.Services.OfflineTimeSimulation;

/// <summary>Lets everything catch up with the time in which the game was closed or minimised.</summary>
public sealed partial class OfflineTimeSimulationService : Component, IInitializeableService, IGameSerializer
{
    /// <summary>
    /// In seconds, and exclusive: a pause of exactly 3 starts nothing.
    /// </summary>
    private const double ShortestPause = 3;
    /// <summary>
    /// The minTime of runs after a pause; Initialize passes 0 instead.
    /// </summary>
    private const float ShortestCatchUp = 1;

    private GameLocationService locations = null!;
    /// <summary>
    /// In UTC, like Now, so a change of time zone during the pause doesn't alter its length.
    /// </summary>
    private DateTime pauseTime;

    /// <summary>Seconds; what lies further back is forgotten.</summary>
    public int SimulationLimit { get; set; } = 604_800;

    /// <summary>In seconds.</summary>
    public int MinSimulationStepLength { get; set; } = 10;

    public int SimulationStepsPerIteration { get; set; } = 90;

    public bool StartSimulationOnPauseEnd { get; set; } = true;

    /// <summary>After longer pauses, in seconds, the loading screen covers what happens.</summary>
    public float MinDurationForLoadingScreen { get; set; } = 10;

    public bool IsInitialized { get; private set; }

    public float Progress { get; private set; }

    public string InitializeMessage { get; private set; } = "";

    public int Priority => (int)GameInitializingPriorities.OfflineTimeSimulation;

    public bool Serialized { get; set; }

    public bool DeSerialized { get; set; }

    private static LoadingService Loading => ServiceManager.GetService<LoadingService>();

    private static DateTime Now => Runtime.Platform.Device.Clock.GetUtcNow().UtcDateTime;

    public void OnAllRegistered()
    {
        // Only the InvalidOperationException of the lookup is turned into advice on registering
        // the service; it is kept as the inner exception, and others pass through unchanged.
        try
        {
            locations = ServiceManager.GetService<GameLocationService>();
        }
        catch (InvalidOperationException exception)
        {
            const string message = "GameLocationService is not registered! If you have this package installed, you must register "
                + "the Service since offline simulation depends on it.";
            ServiceLogger.Log(this, message);
            throw new InvalidOperationException(message, exception);
        }
    }

    /// <summary>
    /// Until Initialize has completed again, the end of a pause starts no run.
    /// </summary>
    public void OnBeforeSceneChanged() => IsInitialized = false;

    public string Serialize() => JsonText.Write(new { LastStartTimeStamp = Now });

    /// <summary>Only others read it.</summary>
    public void Deserialize(string text)
    {
    }

    public IEnumerator Initialize()
    {
        Progress = 0;
        InitializeMessage = "Predicting the future...";
        var simulators = ServiceManager.GetServices<IOfflineTimeSimulator>().FindAll(simulator => !simulator.SimulationComplete);
        if (locations.CurrentLocationData is not { } place)
        {
            // Without a location there is no timestamp to count from, so the simulators are marked
            // as done rather than left waiting.
            simulators.ForEach(simulator => simulator.SimulationComplete = true);
            Complete();
            yield break;
        }

        if (locations.LocationAlreadyLoaded)
        {
            ServiceLogger.Log(this, "Offline simulation skipped since the location was previously loaded");
        }
        else
        {
            yield return RunOfflineSimulation(simulators, place.LastTimestamp, minTime: 0, isSpecialSimulation: false);
        }

        Complete();
        yield return null;
    }

    protected override void Paused(bool paused)
    {
        if (paused)
        {
            // With the default limits, 2 seconds away start nothing, 5 start a run without the
            // loading screen, and 12 start one behind it.
            pauseTime = Now;
        }
        else if (IsInitialized && StartSimulationOnPauseEnd && (Now - pauseTime).TotalSeconds > ShortestPause)
        {
            StartSpecialGlobalOfflineSimulation(pauseTime);
        }
    }

    private void Complete()
    {
        Progress = 1;
        IsInitialized = true;
    }

    private void StartSpecialGlobalOfflineSimulation(DateTime lastTime)
    {
        if ((Now - lastTime).TotalSeconds > MinDurationForLoadingScreen)
        {
            Loading.ShowLoadingScreen();
        }

        Run(RunOfflineSimulation(
            ServiceManager.GetServices<IOfflineTimeSimulator>(), lastTime, ShortestCatchUp, isSpecialSimulation: true));
    }
}
