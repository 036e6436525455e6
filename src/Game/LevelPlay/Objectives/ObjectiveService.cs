namespace Pelorin.BubbleMinigame;

/// <summary>What the level asks for: lets everything that is collected fly to its counter, and tells when something is done.</summary>
public sealed partial class ObjectiveService : Component, IService
{
    private readonly List<BaseObjective> objectives = [];

    /// <summary>One of the objectives is done.</summary>
    public event Action? OnObjectiveFinished;

    /// <summary>All of them are: the level is won.</summary>
    public event Action? OnGameWon;

    public IReadOnlyList<BaseObjective> Objectives => objectives;

    /// <summary>As far as the player has seen.</summary>
    public int FinishedObjectives { get; private set; }

    private static GameService Game => ServiceManager.GetService<GameService>();

    private static BubbleService Board => ServiceManager.GetService<BubbleService>();

    public void OnAllRegistered()
    {
        var header = ServiceManager.GetService<InterfaceService>();
        SetUpCounters(header.ObjectiveGroup);
        SetUpHighscore(header.Header);
        Game.EventShown += Show;
        ServiceManager.GetService<CoinService>().CoinEarned += SendCoin;
        ServiceManager.GetService<BubbleSpawnService>().OnBubbleSpawn += RecountSoap;
    }

    public void OnUnRegister()
    {
        StopRoutines();
        flights.Destroy();
    }

    /// <summary>What a few well-aimed blows would finish.</summary>
    public List<BubbleObjectiveWithCount> GetCloseToFinishedObjectives() =>
        [.. Game.Play.Objectives.GetCloseToFinishedObjectives(Constants.ObjectiveCloseToFinishThreshold)];

    public List<BubbleColor> GetNeededColors() => [.. Game.Play.Objectives.GetNeededColors()];

    /// <summary>Something collected is still on its way to its counter.</summary>
    public bool IsAnyObjectiveFlying() => Game.Play.Objectives.IsAnyObjectiveFlying();

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    private void Show(BoardEvent happened)
    {
        switch (happened.Kind)
        {
            case BoardEventKind.Collected:
                MoveBubbleToCounter(happened.Amount, happened.To.ToWorld());
                break;
            case BoardEventKind.GroupScored or BoardEventKind.PieceScored or BoardEventKind.ColorCleared or BoardEventKind.FieldCleared:
                AddScore(happened);
                break;
            case BoardEventKind.BonusPowerupsEarned when HighscoreObjective != null:
                HighscoreObjective.BonusPowerups =
                    Math.Min(HighscoreObjective.BonusPowerups + happened.Amount, Constants.MaxHighScoreObjectiveBonusPowerups);

                // For a popped group the medal waits until its star is there.
                if (happened.Stage != BoardStage.Pop)
                {
                    UpdateScoreText();
                }

                break;
            case BoardEventKind.ObjectiveFinished:
                FinishedObjectives++;
                OnObjectiveFinished?.Invoke();
                break;
            case BoardEventKind.PhaseBegan:
                Enter((LevelPhase)happened.Amount);
                break;
            case BoardEventKind.ObjectivesDone:
                OnGameWon?.Invoke();
                break;
        }
    }

    /// <summary>There may be more soap than before, or less: what is painted or makes way for a powerup is gone without being collected.</summary>
    private void RecountSoap(Bubble spawned, bool overwrite)
    {
        foreach (var objective in objectives)
        {
            if (objective is CollectingObjective { Data.ObjectiveType: ObjectiveType.SoapBubble } soap
                && (overwrite || soap.Wants(spawned.BubbleTypeWithColor)))
            {
                soap.RecountSoap(Board.Bubbles.Values.Count(bubble => soap.Wants(bubble.BubbleTypeWithColor)));
            }
        }
    }
}
