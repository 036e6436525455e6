namespace Pelorin.LevelLab.Games;

/// <summary>How a game has ended.</summary>
/// <param name="TapsForMoreThanPoints">After them only points were missing.</param>
/// <param name="LateGroups">How many groups there were to choose from before each tap of the last third.</param>
internal readonly record struct Outcome(bool IsWon, int Taps, int Rounds, int TapsForMoreThanPoints, int[] LateGroups)
{
    /// <summary>Whether a fresh board, bought after the loss, would have won it.</summary>
    public bool IsSaved { get; init; }
}
