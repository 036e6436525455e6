namespace Pelorin.BubbleMinigame;

/// <summary>
/// The medal with the score. Stars fly to it from every popped group. It first counts down to the target, then collects
/// powerups for the end of the level, and at last the coins.
/// </summary>
public sealed partial class HighscoreObjectiveUI : Component
{
    private const float EmptyFill = 0.1f;
    private const float CountSeconds = 0.5f;

    private HighscoreObjective objective = null!;
    private Tween counting;
    private int shownNumber;
    private int shownPowerups;

    public HighScoreUIState State { get; private set; }

    /// <summary>The medal has turned, so that the player has seen the target reached.</summary>
    public bool WasSwappedToPowerups { get; private set; }

    /// <summary>Where stars and coins fly to.</summary>
    public Node Symbol => symbol.Node;

    private static GameConstantTemplate Constants => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate();

    public void Setup(HighscoreObjective highscoreObjective)
    {
        objective = highscoreObjective;
        ring.FillAmount = EmptyFill;
        ShowNumber(objective.RequiredScore);
        ServiceManager.GetService<GameService>().OnRefillCountChanged += ActivateMultiplier;
    }

    /// <summary>Shows what has changed since the last time.</summary>
    public void UpdateText()
    {
        switch (State)
        {
            case HighScoreUIState.Points when objective.CurrentScore >= objective.RequiredScore:
                CelebrateTarget();
                break;
            case HighScoreUIState.Points:
                CountTo(objective.RequiredScore - objective.CurrentScore);
                FillTo(EmptyFill + (1 - EmptyFill) * objective.CurrentScore / objective.RequiredScore);
                break;
            case HighScoreUIState.Powerups when WasSwappedToPowerups:
                ShowPowerups();
                break;
            case HighScoreUIState.Coins:
                CountTo(ServiceManager.GetService<CoinService>().BonusCoinAmount);
                break;
        }
    }

    /// <summary>One of the earned powerups sets off for the board.</summary>
    public void DecreaseBonusPowerupCounter()
    {
        shownPowerups = Math.Max(0, shownPowerups - 1);
        CountTo(shownPowerups);
    }

    /// <summary>The board takes itself apart, and every piece pays.</summary>
    public void ChangeToCoins()
    {
        State = HighScoreUIState.Coins;
        TurnMedal();
    }

    /// <summary>A coin has come.</summary>
    public void TakeCoin()
    {
        symbol.Node.Knock(0.25f, 0.2f);
        UpdateText();
    }

    private void CelebrateTarget()
    {
        State = HighScoreUIState.Powerups;
        sparks.Play();
        FillTo(1);
        CountTo(0, 0.75f).AddComplete(TurnMedal);
    }

    /// <summary>How near the next powerup is, and those that have come since.</summary>
    private void ShowPowerups()
    {
        var gained = objective.BonusPowerups - shownPowerups;
        if (gained > 0)
        {
            shownPowerups = objective.BonusPowerups;
            ShowIncrement(gained);
            CountTo(shownPowerups);
        }

        var block = Constants.AmountForHighScoreObjectiveBonusPowerups;
        var isFull = block <= 0 || shownPowerups >= Constants.MaxHighScoreObjectiveBonusPowerups;
        var excess = objective.CurrentScore - objective.RequiredScore - shownPowerups * block;
        FillTo(isFull ? 1 : Math.Clamp(excess / (float)block, 0, 1));
    }

    private void FillTo(float amount) => ring.FillTo(amount, CountSeconds).SetTag(ring);

    /// <summary>Goes on from the number that is seen, however many changes come at once.</summary>
    private Tween CountTo(int number, float seconds = CountSeconds)
    {
        counting.Kill();
        return counting = Tween.Count(Node, shownNumber, number, seconds, value => ShowNumber((int)value));
    }

    private void ShowNumber(int value)
    {
        if (value != shownNumber || text.Text.Length == 0)
        {
            shownNumber = value;
            text.Text = State == HighScoreUIState.Points && value > 0 ? PointsText(value) : TextConversion.CreateStringWithThousandSeparator(value);
        }
    }

    /// <summary>The translation says where the number goes; one without a gap for it stands before the number.</summary>
    private string PointsText(int value)
    {
        var number = TextConversion.CreateStringWithThousandSeparator(value);
        return pointsFormat.Contains("{0}") ? pointsFormat.Replace("{0}", number) : $"{pointsFormat} {number}";
    }
}
