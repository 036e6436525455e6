namespace Pelorin.BubbleMinigame;

/// <summary>Ends a won level: shows what it has brought, and leads on from there.</summary>
public sealed partial class EndScreenService : Component, IService
{
    internal const int FirstWinVideo = 1;
    private const float FadeSeconds = 1;

    private EndScreen screen = null!;
    private bool isLeaving;

    /// <summary>The player has seen what the level has brought.</summary>
    public event Action? OnSlideOutFinished;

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
        screen.Closed += SlideOutFinished;
        Overlay.FadeOutComplete += StartVideo;
        Intro.FinishedVideo += LoadEnvironmentScene;
        ServiceManager.GetService<GameService>().GoalsReached += NoteWin;
        ServiceManager.GetService<InterfaceService>().OnLevelFadeOutComplete += SlideIn;
    }

    public void OnUnRegister()
    {
        Overlay.FadeOutComplete -= StartVideo;
        Intro.FinishedVideo -= LoadEnvironmentScene;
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

        if (!screen.Node.Active)
        {
            ServiceManager.GetService<CoinService>().EarnRest();
            NoteWin();
        }

        Settle();
    }

    private void SlideIn()
    {
        ServiceManager.GetService<TimeScaleService>().Hurry(1);
        NoteWin();
        screen.Open();
    }

    private void SlideOutFinished()
    {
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

        Settle();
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
}
