namespace Pelorin.BubbleMinigame;

/// <summary>What the medal with the score shows.</summary>
public enum HighScoreUIState
{
    /// <summary>The points that are still missing.</summary>
    Points = 0,

    /// <summary>The powerups that further points have earned.</summary>
    Powerups = 1,

    /// <summary>The coins of the won level.</summary>
    Coins = 2,
}
