namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Whether a level is still played, won or lost.</summary>
public sealed class LevelState
{
    public LevelPhase Phase { get; internal set; }

    /// <summary>The board is full and nothing on it can be tapped. Bought turns or a booster get the level going again.</summary>
    public bool GameOver { get; internal set; }

    /// <summary>Every objective is done; the level can't be lost any more.</summary>
    public bool PreGameHasBeenWon => Phase >= LevelPhase.ObjectivesDone;

    /// <summary>The win has been celebrated, and the board takes itself apart.</summary>
    public bool GameHasBeenWon => Phase >= LevelPhase.LastRefill;
}
