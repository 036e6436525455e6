namespace Vostrel.Engine;

/// <summary>
/// One running game: its clock, scenes and everything that works on them. A host steps it frame by frame.
/// Several may run side by side, one a thread.
/// </summary>
public sealed partial class Runtime
{
    private const int UsualFrameRate = 60;
    private const int MostStepsForOnePicture = 8;

    [ThreadStatic] private static Runtime? current;

    private Platform? platform;
    private double lastPicture = double.NegativeInfinity;
    private bool pauseWanted;
    private bool focusWasGained;

    /// <param name="platform">Left out, the game runs on a machine made for tests.</param>
    public Runtime(Platform? platform = null)
    {
        current = this;
        this.platform = platform;
        Routines = new RoutineRunner(Clock);
        Scenes = new SceneDirectory(this);
        Renderer = new Renderer(this);
        Picker = new Picker(Renderer);
        pointerRouter = new PointerRouter(Input, Picker, Focus);
    }

    public static Runtime Current =>
        current ?? throw new InvalidOperationException("No game runs on this thread.");

    public static Runtime? CurrentOrNone => current;

    /// <summary>Files, settings, assets, the machine and the way to servers.</summary>
    public Platform Platform => platform ??= Platform.ForTests();

    public Clock Clock { get; } = new();

    public RandomSource Random { get; } = new();

    /// <summary>What this game has one of, for code that is reached from anywhere.</summary>
    public Belongings Belongings { get; } = new();

    public SceneDirectory Scenes { get; }

    public RoutineRunner Routines { get; }

    public ActiveComponents ActiveComponents { get; } = new();

    public bool IsPaused { get; private set; }

    public bool QuitWasAsked { get; private set; }

    /// <summary>Everything has heard of the end: the host may close.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>Frames a second that the game wants: 60, or 1000 for as many as possible.</summary>
    public int TargetFrameRate { get; set; } = UsualFrameRate;

    /// <summary>Frames a second that are worth their while now. Whoever wants more than usual, as while loading, gets them.</summary>
    public int FrameRate => TargetFrameRate > UsualFrameRate ? TargetFrameRate : Math.Min(TargetFrameRate, Audience.FrameRate);

    /// <summary>Minimised or brought back; takes effect before the next frame.</summary>
    public void SetPaused(bool paused) => pauseWanted = paused;

    public void ReportFocusGained() => focusWasGained = true;

    public void Quit() => QuitWasAsked = true;

    /// <summary>Makes this game the one that the calling thread works on.</summary>
    public void Enter() => current = this;

    /// <summary>
    /// One frame. <paramref name="seconds"/> have gone by since the last one, those spent paused not counted.
    /// </summary>
    public void Step(double seconds) => Step(seconds, isShown: true);

    /// <summary>
    /// The way to the next picture. Each press and release that came in the meantime gets a step of its own, so that a
    /// quick player's taps never pile up behind slow pictures. After a long standstill they still follow each other closely:
    /// they were meant for what was on the screen before.
    /// </summary>
    public void StepToNextPicture(double seconds)
    {
        var steps = Math.Clamp(Input.Queue.CountPressesAndReleases(), 1, MostStepsForOnePicture);
        var part = Math.Min(seconds / steps, Clock.LongestStep);
        for (var step = 1; step < steps; step++)
        {
            Step(part, isShown: false);
        }

        Step(seconds - part * (steps - 1), isShown: true);
    }

    private void Step(double seconds, bool isShown)
    {
        Enter();
        if (HasEnded || !BeginFrame())
        {
            return;
        }

        Clock.Advance(seconds, isShown);
        Audience.Observe(this);
        ReadInput();
        CompleteLoads();
        Starts.Run();
        RunUpdates();
        Scenes.ReportEntered();
        Routines.RunFrame();
        Starts.Run();
        RunMotion();
        Starts.Run();
        RunLateUpdates();
        ArrangeInterface();
        Renderer.DrawFrame(isShown && TryBeginPicture());
        Routines.RunEndOfFrame();
        Graveyard.Sweep(Clock);
    }

    /// <summary>While the game loads it takes as many steps as it can, and each picture that nobody sees would hold it up.</summary>
    private bool TryBeginPicture()
    {
        if (TargetFrameRate > UsualFrameRate && Clock.RealNow - lastPicture < 1.0 / UsualFrameRate)
        {
            return false;
        }

        lastPicture = Clock.RealNow;
        return true;
    }

    internal Graveyard Graveyard { get; } = new();

    internal StartQueue Starts { get; } = new();

    /// <summary>What happens between two frames. False if there is no frame now.</summary>
    private bool BeginFrame()
    {
        if (QuitWasAsked)
        {
            Tell(Callback.Quitting);
            platform?.Preferences.Flush();
            HasEnded = true;
            return false;
        }

        if (pauseWanted != IsPaused)
        {
            IsPaused = Mixer.IsPaused = pauseWanted;
            Tell(IsPaused ? Callback.Paused : Callback.Resumed);
        }

        if (IsPaused)
        {
            return false;
        }

        if (focusWasGained)
        {
            focusWasGained = false;
            Tell(Callback.FocusGained);
        }

        Scenes.ChangeBetweenFrames();
        return true;
    }

    private void Tell(Callback callback)
    {
        var listeners = new List<Component>();
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.RootList)
            {
                root.CollectInChildren(listeners, includeInactive: callback == Callback.Quitting);
            }
        }

        foreach (var component in listeners)
        {
            if (component.HearsOfTheProgram)
            {
                Guarded.Call(component, callback);
            }
        }
    }

    private void RunUpdates()
    {
        foreach (var component in Active<IUpdating>())
        {
            if (((Component)component).HasStarted)
            {
                try
                {
                    component.Update();
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, $"{component.GetType().Name}.Update");
                }
            }
        }
    }

    private void RunLateUpdates()
    {
        foreach (var component in Active<ILateUpdating>())
        {
            if (((Component)component).HasStarted)
            {
                try
                {
                    component.LateUpdate();
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, $"{component.GetType().Name}.LateUpdate");
                }
            }
        }
    }
}
