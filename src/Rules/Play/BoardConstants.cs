namespace Pelorin.BubbleMinigame.Rules;

/// <summary>The figures that all levels share.</summary>
public sealed record BoardConstants
{
    /// <summary>A group has to be larger than this.</summary>
    public int MinimalBubbleAmount { get; init; } = 2;

    public int MinDynamitCount { get; init; } = 6;
    public int MinCrossColorCount { get; init; } = 8;
    public int MinColorBombCount { get; init; } = 10;

    /// <summary>The group that completes so many popped pieces leaves a colour bang.</summary>
    public int ColorBangCount { get; init; } = 50;

    public int PointsForColourCleared { get; init; } = 500;
    public int PointsForFieldCleared { get; init; } = 2000;

    /// <summary>The points beyond the target that earn a powerup for the end of the level.</summary>
    public int AmountForHighScoreObjectiveBonusPowerups { get; init; } = 500;

    public int MaxHighScoreObjectiveBonusPowerups { get; init; } = 5;
}
