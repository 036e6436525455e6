using System.Collections;

namespace Pelorin.Manager;

/// <summary>The one way from scene to scene, and from room to room of the clinic.</summary>
public sealed partial class PelorinSceneService : Component, IService, IStatNotifier
{
    private string? requestedScene;
    private bool isLoadingScene;
    private LoadingType currentLoadingType;

    /// <summary>Every service has heard that the scene will change; those of the old scene leave now.</summary>
    public event Action? EventBeforeSceneChange;

    public event PlayerStatArgs? EventPlayerActionDone;

    public static bool IsInClinic => Runtime.Current.Scenes.Active.Name == SceneNames.Environment;

    /// <summary>Called each time the loading screen has gone and the player sees the new scene.</summary>
    public Action? OnSceneChangeFadeInComplete { get; set; }

    /// <summary>Where the player comes from.</summary>
    public string LastScene { get; private set; } = "";

    /// <summary>From 0 to 1.</summary>
    public float LoadingProgress { get; private set; }

    private static LoadingScreenService LoadingScreen => ServiceManager.GetService<LoadingScreenService>();

    private static LoadingService Initialization => ServiceManager.GetService<LoadingService>();

    private static IntroService Intro => ServiceManager.GetService<IntroService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public LoadingType GetCurrentLoadingType() => currentLoadingType;

    public void OnAllRegistered()
    {
        Overlay.FadeOutComplete += OnFadeStarted;
        Initialization.EventEverythingInitialized += LoadInitialScene;
        Initialization.EventInitializationFailed += OnSceneInitializationFailed;
        LoadingScreen.EventLoadingScreenCompletlyActive += OnLoadingStarted;
        LoadingScreen.EventLoadingScreenCompletlyHidden += () => OnSceneChangeFadeInComplete?.Invoke();
        Account.OnPlayerAccountInit += () => Run(EnterClinicAnew());
    }

    /// <summary>A new player goes straight into the first level, everybody else into the room they left, or into a tool.</summary>
    public void LoadInitialScene()
    {
        if (ToolRequest.Current.Scene is { } tool)
        {
            OpenTool(tool);
            return;
        }

        LoadGame();
    }

    /// <summary>Nothing that happens from here on is saved, until <see cref="LoadNormaly"/>.</summary>
    public void OpenTool(string scene)
    {
        Account.DontSave = true;
        RequestScene(scene, LoadingType.AppStart);
    }

    private void LoadGame()
    {
        if (Account.GetFinishedLevels().Count == 1 && !Account.GetSecondVideoPlayed())
        {
            EndPrologue();
            return;
        }

        RequestScene(Account.FirstStart() ? SceneNames.Minigame : SceneNames.Environment, LoadingType.AppStart);
    }

    /// <summary>The last game ended before the film that follows the first win.</summary>
    private void EndPrologue()
    {
        LoadingScreen.LoadingScreen.HideScreen(onComplete: null);

        // A developer's tool may be behind the film.
        Intro.SetCover(true);
        Intro.FinishedVideo += GoOn;
        Intro.PlayIntro(EndScreenService.FirstWinVideo);

        void GoOn(int video)
        {
            Intro.FinishedVideo -= GoOn;
            RequestScene(SceneNames.Environment, LoadingType.AppStart);
        }
    }

    /// <summary>From a developer's tool back into the game, or on with another savegame.</summary>
    public void LoadNormaly()
    {
        LoadGame();
        ShowSceneMessage();
    }

    public void LoadLevelEditor() => OpenTool(SceneNames.LevelEditor);

    /// <summary>Into the clinic, or back to the tool that wanted the level tried out.</summary>
    public void LeaveLevel(LoadingType loadingType = LoadingType.SceneChange) =>
        ChangeScene(CustomLevel.Current.Tool ?? SceneNames.Environment, loadingType);

    public void ChangeScene(string sceneName, LoadingType loadingType = LoadingType.SceneChange)
    {
        if (loadingType == LoadingType.SceneChangeGameOver
            && ServiceManager.FindService<LevelService>() is { CanBePlayed: true, Id: var level })
        {
            EventPlayerActionDone?.Invoke(new(StatAction.GameOverRestart, StatTarget.Level, level), gain: 1);
        }

        ServiceManager.GetService<PLPopupService>().ClearQueuedPopups();
        RequestScene(sceneName, loadingType);
        ShowSceneMessage();
    }

    private static bool IsTool(string sceneName) => sceneName is SceneNames.Editor or SceneNames.LevelEditor;

    /// <summary>A tool can be called from anywhere, and what a level or the clinic has to say belongs there.</summary>
    private static void DropPopupsFor(string sceneName)
    {
        if (IsTool(sceneName))
        {
            ServiceManager.GetService<PLPopupService>().ClearQueuedPopups();
            ServiceManager.GetService<PLPopupService>().CloseAllPopups();
        }
    }

    private static void ShowSceneMessage()
    {
        LoadingScreen.SetLoadingProgress(0);
        LoadingScreen.SetLoadingMessage("Load Scene");
    }

    /// <summary>The last request before the loading screen covers everything is the one that counts.</summary>
    private void RequestScene(string sceneName, LoadingType loadingType)
    {
        if (!Runtime.Scenes.IsDefined(sceneName))
        {
            Log.Error($"There is no scene \"{sceneName}\" to change to.");
            return;
        }

        DropPopupsFor(sceneName);
        requestedScene = sceneName;
        currentLoadingType = loadingType;
        LoadingScreen.ShowLoadingScreen();
    }

    private void OnLoadingStarted()
    {
        if (isLoadingScene || requestedScene is not { } sceneName)
        {
            return;
        }

        if (!LoadingScreenService.CoversGame)
        {
            // It was going when it was asked to stay.
            LoadingScreen.ShowLoadingScreen();
            return;
        }

        isLoadingScene = true;
        requestedScene = null;
        Run(FollowLoad(sceneName));
    }

    private IEnumerator FollowLoad(string sceneName)
    {
        var load = Run(LoadScene(sceneName));
        yield return load;
        if (!load.IsCompleted)
        {
            OnLoadFailed(sceneName);
        }
    }

    /// <summary>Nobody can choose anything behind the loading screen, so the game itself goes on to the clinic.</summary>
    private void OnLoadFailed(string sceneName)
    {
        isLoadingScene = false;
        if (requestedScene is null && sceneName != SceneNames.Environment)
        {
            RequestScene(SceneNames.Environment, LoadingType.SceneChangeGameOver);
        }
        else
        {
            OnLoadingStarted();
        }
    }

    private IEnumerator LoadScene(string sceneName)
    {
        LastScene = Runtime.Scenes.Active.Name;
        ServiceManager.OnBeforeSceneChanged();
        EventBeforeSceneChange?.Invoke();
        DropPopupsFor(sceneName);
        ServiceManager.GetService<PLPopupService>().GetModule().DestroyUnused();
        Art.Forget();

        var load = Runtime.Scenes.Load(sceneName);
        load.ActivationAllowed = false;
        ShowProgress(0);
        while (load.Progress < SceneLoad.ReadyProgress)
        {
            ShowProgress(load.Progress / SceneLoad.ReadyProgress);
            yield return null;
        }

        ServiceManager.GetService<PLExceptionService>().GetModule().Context = sceneName.ToLowerInvariant();
        load.ActivationAllowed = true;
        LoadingScreen.SetLoadingProgress(1);
        yield return load;

        ServiceManager.OnRegisteredAll();
        if (!Account.GetFirstVideoPlayed() && !IsTool(sceneName))
        {
            Intro.PlayIntro(0);
        }
        else
        {
            // It is black from the start on, and after a film.
            Intro.SetCover(false);
            Intro.SetAspectRatioBackground(false);
        }

        if (sceneName == SceneNames.Environment)
        {
            // The room tells the services that the scene has changed, once it is in place.
            yield return LoadEnvironment(Account.GetLastEnvironment());
        }
        else
        {
            ServiceManager.OnAfterSceneChanged();
        }

        Initialization.EventEverythingInitialized += OnSceneInitializationDone;
        Initialization.InitializeLocation(false);
        LoadingScreen.SetLoadingProgress(0);
        LoadingScreen.SetRandomLoadingMessage();
    }

    private void OnSceneInitializationDone()
    {
        isLoadingScene = false;
        if (requestedScene != null)
        {
            OnLoadingStarted();
            return;
        }

        LoadingScreen.HideLoadingScreen();
    }

    private void OnSceneInitializationFailed()
    {
        if (isLoadingScene)
        {
            Initialization.EventEverythingInitialized -= OnSceneInitializationDone;
            OnLoadFailed(Runtime.Scenes.Active.Name);
        }
    }

    private void ShowProgress(float progress)
    {
        LoadingProgress = progress;
        LoadingScreen.SetLoadingProgress(progress);
    }
}
