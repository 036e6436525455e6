/*
 * Passes score questions on to the current level's play, fetched anew on each call.
 */
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>What pieces are worth now.</summary>
public sealed class HighscoreCalculatorService : Component, IService
{
    private static LevelPlay Play => ServiceManager.GetService<GameService>().Play;

    /// <summary>
    /// The bubble's own cell decides which piece is scored, while the given position is only handed
    /// on; an empty cell scores 0.
    /// </summary>
    public int CalculateSingleBubbleScore(Bubble bubble, BubblePosition position) =>
        Play.Board[bubble.Position] is { } piece ? Play.Score.CalculateSingleBubbleScore(piece, position) : 0;

    public int CalcuateCompleteColorScore() => Play.Score.CalculateCompleteColorScore();

    public int CalculateCompleteFieldScore() => Play.Score.CalculateCompleteFieldScore();
}
