namespace Pelorin.BubbleMinigame;

/// <summary>Ends a won level: shows what it has brought, and leads on from there.</summary>
public sealed class EndScreenService : Component, IService, IStatNotifier
{
    internal const int FirstWinVideo = 1;
    private const float FadeSeconds = 1;

    private EndScreen screen = null!;
    private bool wasOpened;
    private bool isLeaving;

    /// <summary>The player has seen what the level has brought.</summary>
    public event Action? OnSlideOutFinished;

    public event PlayerStatArgs? EventPlayerActionDone;

    private static FadeOverlayService Overlay => ServiceManager.GetService<FadeOverlayService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static IntroService Intro => ServiceManager.GetService<IntroService>();

    private static PelorinSceneService Scenes => ServiceManager.GetService<PelorinSceneService>();

    public static Node Build()
    {
        var screen = EndScreen.Build();
        var root = new Node("end screen");
        screen.Node.Parent = root;
        root.Add(new EndScreenService { screen = screen });
        return root;
    }

    public void OnAllRegistered()
    {
        screen.Paid += LogCoins;
        screen.Closed += SlideOutFinished;
        Overlay.FadeOutComplete += StartVideo;
        Intro.FinishedVideo += LoadEnvironmentScene;
        ServiceManager.GetService<GameService>().GoalsReached += screen.NoteWin;
        ServiceManager.GetService<InterfaceService>().OnLevelFadeOutComplete += SlideIn;
    }

    public void OnUnRegister()
    {
        Overlay.FadeOutComplete -= StartVideo;
        Intro.FinishedVideo -= LoadEnvironmentScene;
        Intro.SetCover(false);
        if (Overlay.IsShut)
        {
            // Another scene was asked for just before the film.
            Overlay.FadeIn(0);
        }

        Node.Destroy();
    }

    /// <summary>A won level counts, also for a player who closes the game before the end of the celebration.</summary>
    protected override void Quitting()
    {
        if (isLeaving || !ServiceManager.GetService<GameService>().IsAllButWon)
        {
            return;
        }

        if (!wasOpened)
        {
            ServiceManager.GetService<CoinService>().EarnRest();
            screen.NoteWin();
        }

        RecordWin();
    }

    /// <summary>
    /// Whoever has a part in the win saves it together with the others. The support may have changed the savegame since it was
    /// paid, or brought one from before the win.
    /// </summary>
    private void RecordWin() => Account.SaveTogether(() =>
    {
        if (Account.GetWonLevel() == WonLevel.None)
        {
            screen.NoteWin();
        }

        screen.Pay();
        OnSlideOutFinished?.Invoke();
    });

    private void SlideIn()
    {
        if (!wasOpened)
        {
            wasOpened = true;
            ServiceManager.GetService<TimeScaleService>().Hurry(1);
            screen.NoteWin();
            screen.Open();
        }
    }

    private void SlideOutFinished()
    {
        if (isLeaving)
        {
            return;
        }

        isLeaving = true;
        if (CustomLevel.Current.IsInUse)
        {
            Scenes.ChangeScene(SceneNames.Minigame);
        }
        else if (Account.FirstStart())
        {
            Overlay.FadeOut(FadeSeconds);
        }
        else
        {
            Scenes.ChangeScene(SceneNames.Environment);
        }

        RecordWin();
    }

    /// <summary>The first win brings the end of the prologue.</summary>
    private void StartVideo()
    {
        if (isLeaving)
        {
            Overlay.FadeIn(FadeSeconds);
            Intro.SetAspectRatioBackground(true);
            Intro.PlayIntro(FirstWinVideo);
        }
    }

    private void LoadEnvironmentScene(int videoId)
    {
        if (videoId == FirstWinVideo)
        {
            // The support may have begun the game anew during the film.
            Scenes.ChangeScene(Account.FirstStart() ? SceneNames.Minigame : SceneNames.Environment);
        }
    }

    private void LogCoins(int coins) => EventPlayerActionDone?.Invoke(
        new(StatAction.LevelFinishedWithRewardCoin, StatTarget.Level, ServiceManager.GetService<LevelService>().Id), gain: coins);
}
