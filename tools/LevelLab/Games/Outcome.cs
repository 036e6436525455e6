namespace Pelorin.LevelLab.Games;

/// <summary>How a game has ended.</summary>
internal readonly record struct Outcome(bool IsWon, int Taps, int Refills);
