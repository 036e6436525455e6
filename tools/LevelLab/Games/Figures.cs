using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>What many games of a level come to.</summary>
/// <param name="WinRate">In percent.</param>
/// <param name="PointsAloneAfter">The share of the taps after which only points are missing, in percent.</param>
/// <param name="Taps">Of the won games, on average; of all if none was won.</param>
/// <param name="LateGroups">The groups that there are to choose from in the last third of the taps, on average.</param>
/// <param name="WithoutChoice">The share of those taps for which there is one group at the most, in percent.</param>
/// <param name="Saved">The share of the lost games that a fresh board wins, in percent.</param>
internal readonly record struct Figures(
    double WinRate, double Taps, double Rounds, int MostRounds, double PointsAloneAfter, double LateGroups, double WithoutChoice, double Saved)
{
    public static Figures Of(LevelRecord record, ObjectiveDataForConfig[] objectives, Style style, int games)
    {
        var level = new LevelLayout(record);
        var board = new BoardView(level);
        var outcomes = new Outcome[games];
        Parallel.For(0, games, game => outcomes[game] = Game.Play(level, board, objectives, style, game + 1));

        var lost = outcomes.Count(outcome => !outcome.IsWon);
        var won = outcomes.Where(outcome => outcome.IsWon).ToArray();
        if (won.Length == 0)
        {
            won = outcomes;
        }

        var lateGroups = won.SelectMany(outcome => outcome.LateGroups).ToArray();
        return new(
            100.0 * outcomes.Count(outcome => outcome.IsWon) / games,
            won.Average(outcome => outcome.Taps),
            won.Average(outcome => outcome.Rounds),
            won.Max(outcome => outcome.Rounds),
            100.0 * won.Sum(outcome => outcome.TapsForMoreThanPoints) / Math.Max(1, won.Sum(outcome => outcome.Taps)),
            lateGroups.DefaultIfEmpty().Average(),
            100.0 * lateGroups.Count(groups => groups <= 1) / Math.Max(1, lateGroups.Length),
            lost == 0 ? 100 : 100.0 * outcomes.Count(outcome => outcome.IsSaved) / lost);
    }
}
