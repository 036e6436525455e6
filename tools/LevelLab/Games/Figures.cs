using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>What many games of a level come to.</summary>
/// <param name="WinRate">In percent.</param>
/// <param name="PointsAloneAfter">The share of the taps after which only points are missing, in percent.</param>
/// <param name="Taps">Of the won games, on average; of all if none was won.</param>
internal readonly record struct Figures(double WinRate, double Taps, double Refills, int MostRefills, double PointsAloneAfter)
{
    public static Figures Of(LevelRecord record, ObjectiveDataForConfig[] objectives, Style style, int games)
    {
        var level = new LevelLayout(record);
        var board = new BoardView(level);
        var outcomes = new Outcome[games];
        Parallel.For(0, games, game => outcomes[game] = Game.Play(level, board, objectives, style, game + 1));

        var won = outcomes.Where(outcome => outcome.IsWon).ToArray();
        if (won.Length == 0)
        {
            won = outcomes;
        }

        return new(
            100.0 * outcomes.Count(outcome => outcome.IsWon) / games,
            won.Average(outcome => outcome.Taps),
            won.Average(outcome => outcome.Refills),
            won.Max(outcome => outcome.Refills),
            100.0 * won.Sum(outcome => outcome.TapsForMoreThanPoints) / Math.Max(1, won.Sum(outcome => outcome.Taps)));
    }
}
