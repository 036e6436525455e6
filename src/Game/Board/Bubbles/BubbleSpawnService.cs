namespace Pelorin.BubbleMinigame;

/// <summary>Brings new pieces onto the board, and begins the level once the player can see it.</summary>
public sealed class BubbleSpawnService : Component, IService
{
    /// <summary>Out of the player's sight.</summary>
    private const float CeilingHeight = 10;

    private const float ColumnDelay = 0.09375f;
    private const float RowDelay = 0.05625f;
    private const float FillSoundDelay = 0.25f;

    private bool transitionOver;
    private bool loadingFinished;

    /// <summary>A new piece; true if it takes the place of another.</summary>
    public event Action<Bubble, bool>? OnBubbleSpawn;

    /// <summary>All pieces of a fill have set off.</summary>
    public event Action? OnSpawnFinish;

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleFactoryService Factory => ServiceManager.GetService<BubbleFactoryService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public void OnAllRegistered()
    {
        Game.EventShown += Show;
        Game.StepShown += EndFill;
        ServiceManager.GetService<FadeOverlayService>().FadeInComplete += TransitionOver;
        ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden += LoadingFinished;
    }

    public void OnUnRegister()
    {
        ServiceManager.GetService<FadeOverlayService>().FadeInComplete -= TransitionOver;
        ServiceManager.GetService<LoadingScreenService>().EventLoadingScreenCompletlyHidden -= LoadingFinished;
    }

    /// <summary>Another kind or colour takes over the cell of a piece, and its number.</summary>
    internal void Replace(Bubble old, in BoardEvent happened)
    {
        var identity = happened.Identity;
        var bubble = Factory.CreateBubble(old.PieceId, identity, old.Position, createdAfterGameStart: true);
        bubble.TakeOver(old);
        if (happened.Stage == BoardStage.ShuffleColors)
        {
            // It comes into view when the mist lifts.
            bubble.Hide();
        }
        else if (identity.Type.IsPowerup && old.Type != identity.Type)
        {
            bubble.Appear();
        }
        else if (identity.Color != old.Color)
        {
            bubble.ShowPainted();
        }

        OnBubbleSpawn?.Invoke(bubble, true);
    }

    private void TransitionOver()
    {
        transitionOver = true;
        DecideGameStart();
    }

    private void LoadingFinished()
    {
        loadingFinished = true;
        DecideGameStart();
    }

    /// <summary>A new player first sees the story, everybody else only the loading screen.</summary>
    private void DecideGameStart()
    {
        var isInView = transitionOver && Account.FirstStart() || loadingFinished && Account.GetFirstVideoPlayed();
        if (isInView && !Game.HasStarted && ServiceManager.GetService<LevelService>().CanBePlayed)
        {
            Game.StartLevel();
        }
    }

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.Spawned:
                Spawn(happened).DropIn(new(happened.To.ToWorld().X, CeilingHeight), DelayOf(happened.To));
                break;
            case BoardEventKind.Produced:
                (ServiceManager.GetService<BubbleService>().Bubbles.GetValueOrDefault(happened.From) as Generator)?.SpawnBubble();
                Spawn(happened).FallFrom(happened.From);
                break;
            case BoardEventKind.Appeared:
                Spawn(happened).Appear();
                break;
        }
    }

    private Bubble Spawn(in BoardEvent happened)
    {
        var bubble = Factory.CreateBubble(happened.Piece, happened.Identity, happened.To, happened.Stage != BoardStage.FirstFill);
        OnBubbleSpawn?.Invoke(bubble, happened.Kind == BoardEventKind.Appeared);
        return bubble;
    }

    private void EndFill(BoardStage stage)
    {
        if (stage is BoardStage.FirstFill or BoardStage.Refill)
        {
            ServiceManager.GetService<PLAudioService>().Play(SoundEnum.BubbleFill, SoundBus.Puzzle, 0.55f, playDelayed: FillSoundDelay);
            OnSpawnFinish?.Invoke();
        }
    }

    /// <summary>The board fills from the lower left.</summary>
    private static float DelayOf(BubblePosition cell)
    {
        var steps = (cell.Column + 2) / 2;
        return steps * ColumnDelay + (cell.Row + steps + 2) * RowDelay;
    }
}
