namespace Pelorin.BubbleMinigame;

/// <summary>A score to reach. Points beyond it earn powerups for the end of the level.</summary>
public sealed class HighscoreObjective(ObjectiveProgress progress) : BaseObjective(progress)
{
    public int RequiredScore => Progress.RequiredScore;

    public int CurrentScore { get; private set; }

    /// <summary>Earned by points beyond the target.</summary>
    public int BonusPowerups { get; internal set; }

    public void IncreaseCurrentScore(int gainedScore)
    {
        CurrentScore += gainedScore;
        TellOfCount(CurrentScore);
    }
}
