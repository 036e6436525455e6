namespace Pelorin.BubbleMinigame.Rules;

/// <summary>How far a level is. It only ever goes on, never back.</summary>
public enum LevelPhase
{
    Playing,

    /// <summary>Every objective is done. Nothing new comes in any more; what still moves comes to rest.</summary>
    ObjectivesDone,

    Fireworks,

    /// <summary>One last refill drops in.</summary>
    LastRefill,

    /// <summary>The powerups that the score has earned land on the board.</summary>
    BonusPowerups,

    /// <summary>Powerup after powerup fires and group after group pops by itself. Every piece pays a coin.</summary>
    Dismantling,

    Cleared,
}
