using System.Collections;

namespace Vostrel.Services;

/// <summary>Starts the services that need time, one after the other by priority, and shows how far it is.</summary>
public class LoadingService : Component, IService
{
    private const int UnlimitedFrameRate = 1000;

    private bool splitLoading;

    /// <summary>Raised once, at the end of the next pass that completes.</summary>
    public event Action? EventEverythingInitialized;

    public event Action? EventInitializationFailed;

    public event Action<IInitializeableService>? EventServiceInitialized;

    public ILoadingScreen? DefaultLoadingScreen { get; set; }

    public ILoadingScreen? CurrentLoadingScreen { get; private set; }

    /// <summary>Frames a second outside of passes.</summary>
    public virtual int FpsTarget { get; set; } = 30;

    /// <summary>False while a pass runs, and for good after one has failed.</summary>
    public bool EveryThingInitialized { get; private set; }

    public virtual void OnRegister() => CurrentLoadingScreen = DefaultLoadingScreen ?? CurrentLoadingScreen;

    public virtual void OnAllRegistered()
    {
        if (CurrentLoadingScreen is { } screen)
        {
            screen.Hide();
            screen.LoadingScreenTip = "";
        }
    }

    public virtual void OnBeforeSceneChanged() => ShowLoadingScreen();

    /// <param name="split">The pass fills only the first half of the bar, the next one the second.</param>
    public void InitializeLocation(bool split)
    {
        var part = (split, splitLoading) switch
        {
            (true, _) => new BarPart(Offset: 0, Maximum: 2),
            (false, true) => new BarPart(Offset: 1, Maximum: 2),
            _ => new BarPart(Offset: 0, Maximum: 1),
        };
        Run(RunPass(part));
        splitLoading = split;
    }

    public void StopLoading() => StopRoutines();

    public virtual void ShowLoadingScreen()
    {
        if (CurrentLoadingScreen is not { } screen)
        {
            return;
        }

        screen.Show();
        if (!splitLoading)
        {
            screen.Progress = 0;
        }

        SetLoadingScreenTip(force: true);
    }

    public virtual void HideLoadingScreen()
    {
        if (CurrentLoadingScreen is { } screen)
        {
            screen.Message = "";
            screen.Hide();
        }
    }

    public void SetLoadingScreenTip(bool force)
    {
        if (CurrentLoadingScreen is { } screen
            && (force || string.IsNullOrEmpty(screen.LoadingScreenTip))
            && GetLoadingScreenTip() is { } tip)
        {
            screen.LoadingScreenTip = tip;
        }
    }

    protected virtual string? GetLoadingScreenTip() => null;

    protected virtual void OnPreInitialization() => Runtime.TargetFrameRate = UnlimitedFrameRate;

    protected virtual void OnPostInitialization() => Runtime.TargetFrameRate = FpsTarget;

    protected virtual void OnError(Exception exception)
    {
    }

    protected virtual void OnServiceInitialized(IInitializeableService service)
    {
        if (service is LocalizationService)
        {
            CurrentLoadingScreen?.InitLoca();
        }
    }

    private IEnumerator RunPass(BarPart part)
    {
        // Services registered later in the same frame still belong to this pass.
        yield return null;
        OnPreInitialization();
        EveryThingInitialized = false;
        var all = ServiceManager.GetServices<IInitializeableService>().OrderBy(service => service.Priority).ToList();
        var waiting = all.Where(service => !service.IsInitialized).ToList();
        CurrentLoadingScreen?.Progress = part.Fill(0, waiting.Count);
        for (var done = 0; done < waiting.Count; done++)
        {
            var service = waiting[done];
            using var steps = new StartSteps(service.Initialize());
            bool hasMore;
            do
            {
                if (!TryStep(service, steps, out hasMore))
                {
                    // The game can't do without the service: the loading screen stays, and the log says why.
                    yield break;
                }

                CurrentLoadingScreen?.Progress = part.Fill(service.Progress + done, waiting.Count);
                CurrentLoadingScreen?.Message = service.InitializeMessage;
                yield return steps.Current;
            }
            while (hasMore);

            OnServiceInitialized(service);
            EventServiceInitialized?.Invoke(service);
        }

        foreach (var service in all)
        {
            TellAllIsReady(service);
        }

        EveryThingInitialized = true;
        OnPostInitialization();
        var handlers = EventEverythingInitialized;
        EventEverythingInitialized = null;
        handlers?.Invoke();
    }

    private bool TryStep(IInitializeableService service, IEnumerator steps, out bool hasMore)
    {
        try
        {
            hasMore = steps.MoveNext();
            return true;
        }
        catch (Exception exception)
        {
            hasMore = false;
            ServiceLogger.Log(
                this,
                $"{service.GetType().Name}: \"{exception.Message}{exception.StackTrace}\"",
                ServiceLogger.LogTypes.Error);
            OnError(exception);
            EventInitializationFailed?.Invoke();
            return false;
        }
    }

    /// <summary>The game can be played, whatever fails now.</summary>
    private static void TellAllIsReady(IInitializeableService service)
    {
        try
        {
            service.OnEverythingInitialized();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"telling {service.GetType().Name} that everything is initialized");
        }
    }

    /// <summary>The part of the progress bar that a pass fills.</summary>
    private readonly record struct BarPart(int Offset, int Maximum)
    {
        public float Fill(float done, int total) => ((total == 0 ? 0 : done / total) + Offset) / Maximum;
    }
}
