namespace Pelorin.UI.MainUI;

/// <summary>The star of the level that was just won flies from the header to the tasks, so that nobody overlooks it.</summary>
public sealed partial class QuestBoard
{
    /// <summary>The first star has a cutscene to itself.</summary>
    private const int FirstLevelWithFlight = 2;

    private const float LargeScale = 5;
    private const float SecondsForPoints = 0.6f;

    /// <summary>By the loading screen, until the player sees the clinic for the first time.</summary>
    private bool isCovered = true;

    private UiNode? flyingStar;
    private OverworldCameraService camera = null!;
    private SideMenuService sideMenu = null!;

    /// <summary>Until it has landed, nothing that comes by itself covers it.</summary>
    public static bool IsStarDue => ServiceManager.FindService<MainUIService>() is { QuestBoard.IsNewStarMissing: true };

    public bool MovingStarSequenceIsActive => flyingStar is { IsAlive: true };

    private bool IsNewStarMissing => MovingStarSequenceIsActive || (isCovered && HasNewStar);

    private static PelorinSceneService Scenes => ServiceManager.GetService<PelorinSceneService>();

    private bool HasNewStar =>
        Scenes.LastScene == SceneNames.Minigame
        && Scenes.GetCurrentLoadingType() != LoadingType.SceneChangeGameOver
        && Account.GetFinishedLevels().Contains(FirstLevelWithFlight)
        && !Account.IsSpecialLevelDataInUse()
        && !CmdListService.CutsceneIsRunning;

    private Vector2 Middle => Node.GetInAncestors<Canvas>()!.View.Center;

    public void CheckIfNewStarHasAppeared()
    {
        isCovered = false;
        if (!HasNewStar)
        {
            UpdateStarIcon(animateStarFill: false);
            return;
        }

        camera.CameraMovementIsBlocked = true;
        ServiceManager.GetService<PLAudioService>().Play(
            SoundEnum.StarReceive, SoundBus.SFX, volume: 0.45f, frequencyDucking: true, playSoundEffectOnce: true);
        MoveStarToMiddle();
    }

    private void MoveStarToMiddle()
    {
        var start = headerStar.Position;
        var middle = Middle;
        flyingStar = BuildFlyingStar(start);
        UpdateStarIcon(animateStarFill: false);
        new Sequence(flyingStar)
            .Join(flyingStar.MoveAlongCurve(middle, start + new Vector2(0, -5), middle + new Vector2(2.5f, 0), 0.25f))
            .Join(flyingStar.ScaleTo(LargeScale, 0.25f))
            .AddComplete(MiddleSquish);
    }

    private void MiddleSquish()
    {
        var star = flyingStar!;
        StartStarParticles();
        var squash = new Sequence(star)
            .Append(star.ScaleTo(new Vector2(6.25f, 4.25f), 0.1f))
            .Append(star.ScaleTo(LargeScale, 0.1f));
        if (SeasonPoints.AreDue && sideMenu.Find<SeasonpassBadge>() is { IsShown: true } badge)
        {
            squash.AppendInterval(SecondsForPoints);
            sideMenu.SnapTo(badge.Node);
            SeasonPoints.Scatter(star, badge.Node);
        }

        squash.AddComplete(MoveStarToQuestBoard);
    }

    private void MoveStarToQuestBoard()
    {
        var star = flyingStar!;
        var goal = boardStar.Position;
        new Sequence(star)
            .AppendInterval(0.5f)
            .Append(star.MoveAlongCurve(goal, Middle + new Vector2(-1.5f, 0), goal + new Vector2(0, 5), 0.5f))
            .Join(star.ScaleTo(1, 0.5f))
            .AddComplete(StarAnimationFinished);
    }

    private void StarAnimationFinished()
    {
        ServiceManager.GetService<PLAudioService>().Play(SoundEnum.StarCount, SoundBus.SFX, volume: 1, playSoundEffectOnce: true);
        flyingStar?.Destroy();
        camera.CameraMovementIsBlocked = false;
        sideMenu.HandlePiggyBankIncrease();
        StartStarParticles();
        boardStar.PunchScale(0.25f, 0.5f, vibrato: 6, elasticity: 0.6f);
        UpdateStarIcon(animateStarFill: true);
    }

    /// <summary>Whoever taps while the star flies is in a hurry, and doesn't mean what lies behind it. Only the shelf is within reach.</summary>
    private sealed class Shield(UiNode shelf) : Component, ITapFilter
    {
        bool ITapFilter.Catches(Vector2 world) => !shelf.WorldBounds.Contains(world);
    }
}
