using Pelorin.Miscellaneous;

namespace Pelorin.BubbleMinigame;

/// <summary>What others hear of the course of a level, at the moment at which the player sees it.</summary>
public sealed partial class GameService
{
    private const float FireworkSeconds = 3;
    private const float ClearedDelay = 1;

    /// <summary>Lets the player see the board at rest before it is called lost.</summary>
    private const float GameOverDelay = 0.25f;

    /// <summary>The player sees the board, which begins to fill.</summary>
    public event Action? LevelStarted;

    /// <summary>Every single thing that the rules have reported, as it is shown.</summary>
    public event Action<BoardEvent>? EventShown;

    /// <summary>All events of a step have been shown; pieces may still be on their way.</summary>
    public event Action<BoardStage>? StepShown;

    /// <summary>The rules have looked for groups again.</summary>
    public event Action? GroupsChanged;

    /// <summary>Nothing can be tapped, and there is room for new pieces. They wait for the effect text.</summary>
    public event Action? OnRefillDetected;

    public event Action? OnRefillCountChanged;

    public event Action? OnGameOverDetected;

    /// <summary>The player has just made the last move that the level needed, and has yet to see what comes of it.</summary>
    public event Action? GoalsReached;

    public event Action? OnWonDetected;

    /// <summary>The won board has taken itself apart.</summary>
    public event Action? OnGameWonAndConnectionsCleared;

    /// <summary>The turns so far, as the player sees them.</summary>
    public int CurrentRefillCount { get; private set; }

    /// <summary>The last needed move was made. The win belongs to the player from then on, also while icons still fly.</summary>
    public bool IsAllButWon => Play.Objectives.AreReached;

    /// <summary>Every objective is done.</summary>
    public bool PreGameHasBeenWon => Play.State.PreGameHasBeenWon;

    /// <summary>The win has been celebrated.</summary>
    public bool GameHasBeenWon => Play.State.GameHasBeenWon;

    public bool GameOver => Play.State.GameOver;

    private static PLAudioService Audio => ServiceManager.GetService<PLAudioService>();

    /// <summary>The announced pieces may come now.</summary>
    public void Refill() => Playback.Release(BoardStage.Refill);

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.RefillDetected:
                Playback.Postpone(BoardStage.Refill, double.PositiveInfinity);
                OnRefillDetected?.Invoke();
                break;
            case BoardEventKind.RefillCounted:
                CurrentRefillCount = happened.Amount;
                OnRefillCountChanged?.Invoke();
                break;
            case BoardEventKind.Changed when happened.Stage == BoardStage.PlaceBonusPowerups:
                // None may go off before the player has seen it.
                Motion.KeepBusy(Powerup.AppearSeconds);
                break;
            case BoardEventKind.ObjectivesDone:
                StandardInputMode.Instance.Paused = true;
                break;
            case BoardEventKind.GameOver:
                this.CallAfter(Wait.Seconds(GameOverDelay), DeclareGameOver);
                break;
            case BoardEventKind.PhaseBegan:
                Enter((LevelPhase)happened.Amount);
                break;
        }

        EventShown?.Invoke(happened);
    }

    private void DeclareGameOver()
    {
        if (GameOver)
        {
            OnGameOverDetected?.Invoke();
        }
    }

    private void Enter(LevelPhase phase)
    {
        switch (phase)
        {
            case LevelPhase.Fireworks:
                earliestRest = Clock.Now + FireworkSeconds;
                OnWonDetected?.Invoke();
                break;
            case LevelPhase.LastRefill:
                Audio.FadeOutBGMForStinger();
                Audio.Play(SoundEnum.LevelFinished, SoundBus.Puzzle, 0.55f);
                break;
            case LevelPhase.Cleared:
                this.CallAfter(Wait.Seconds(ClearedDelay), () => OnGameWonAndConnectionsCleared?.Invoke());
                break;
        }
    }
}
