namespace Pelorin.Manager;

/// <summary>What makes the game easier or richer for a while.</summary>
public enum BuffType
{
    DoubleCoins = 0,
    DoubleStars = 1,
    AutomaticStartPowerups = 2,
    InfiniteLifes = 3,
}
