namespace Pelorin.LevelLab.Games;

/// <summary>How a game has ended.</summary>
/// <param name="TapsForMoreThanPoints">After them only points were missing.</param>
internal readonly record struct Outcome(bool IsWon, int Taps, int Refills, int TapsForMoreThanPoints);
