namespace Pelorin.LevelLab.Months;

/// <summary>A game up to the moment in which it is won or lost.</summary>
/// <param name="Coins">For the pieces that are left after a win.</param>
internal readonly record struct Part(bool IsWon, int Taps, int Coins);
