/*
 * Prints a table of how simulated players who never pay fare over a month, a line for each pairing
 * of skill and saving habit. Sample first plays the levels many times in a careful and a greedy
 * style, and Mix joins the two for the middling player. The players of a month only draw from
 * these finished games, so no board is played again for them. The nested Print lets them live in
 * parallel and boils their figures down to medians and nine-in-ten values.
 */
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Months;

/// <summary>Whether those who never pay keep moving: nobody may be stuck, and there is always something to wish for.</summary>
internal static class MonthForFree
{
    private const int GamesPerLevel = 200;
    private const int Players = 300;

    public static void Print(IReadOnlyList<DrawnLevel> levels)
    {
        var economy = new Economy();
        Console.WriteLine($"{Players} players each, 30 days of three sittings of 20 minutes; {economy.Looks.Length} looks for {economy.Looks.Sum()} coins.");
        Console.WriteLine("The longest streaks and waits are those that nine players in ten don't exceed.");
        Console.WriteLine("                                     story    sittings ended   longest        looks owned after day   longest wait  coins left");
        Console.WriteLine("player                               done on  by missing lives losing streak    1    7   14   30      for a look    on day 30");
        var (careful, careless) = (Sample(levels, Style.Careful), Sample(levels, Style.Greedy));
        foreach (var savesEvery in (int[])[0, 3])
        {
            var habit = savesEvery == 0 ? "buys looks only" : "saves each third board";
            Print($"careful, {habit}", careful, savesEvery);
            Print($"middling, {habit}", Mix(careful, careless), savesEvery);
            Print($"careless, {habit}", careless, savesEvery);
        }

        void Print(string name, (PlayedLevel[][] Story, PlayedLevel[][] Later) games, int savesEvery)
        {
            // Seeds 1 to 300 come back for every printed line, so lines differ by games and habit
            // and not by the seeds. The order in which players finish doesn't matter, as their
            // figures are only summed, counted or sorted.
            var players = Enumerable.Range(1, Players).AsParallel()
                .Select(seed => new FreePlayer(economy, games.Story, games.Later, savesEvery, new(seed)).Live()).ToList();
            var stuck = players.Count(player => player.StoryDoneOnDay == null);
            // A player who never finished the story counts as day 99, so 99 in this column means
            // that at least half of them didn't finish.
            Console.WriteLine(
                $"{name,-36} day {Median(player => player.StoryDoneOnDay ?? 99),2}   {100.0 * players.Sum(player => player.SittingsWithoutLives) / players.Sum(player => player.Sittings),10:0} %"
                + $"{NineInTen(player => player.LongestLosingStreak),14}   {string.Concat(((int[])[1, 7, 14, 30]).Select(day => $"{Median(player => player.LooksByDay[day - 1]),5}"))}"
                + $"{NineInTen(player => player.LongestWait),10} games{Median(player => player.Coins),11}{(stuck > 0 ? $"   {stuck} STUCK" : "")}");

            // With 300 players this is the value at index 150 of the sorted figures, the upper of
            // the two in the middle.
            int Median(Func<FreePlayer, int> figure) => players.Select(figure).Order().ElementAt(Players / 2);
            // Index 270 of 300: at most 29 players have a higher figure.
            int NineInTen(Func<FreePlayer, int> figure) => players.Select(figure).Order().ElementAt(Players * 9 / 10);
        }
    }

    private static (PlayedLevel[][] Story, PlayedLevel[][] Later) Sample(IReadOnlyList<DrawnLevel> levels, Style style)
    {
        // The story ends before FirstTreatment and the later levels start at FirstReplay; a level
        // whose id passes neither test is left out.
        return (Play(id => id < LevelOrder.FirstTreatment), Play(id => id >= LevelOrder.FirstReplay));

        PlayedLevel[][] Play(Func<int, bool> isMeant) => [.. levels.Where(level => isMeant(level.Record.Id)).OrderBy(level => level.Record.Id).Select(level =>
        {
            var layout = new LevelLayout(level.Record);
            var board = new BoardView(layout);
            var games = new PlayedLevel[GamesPerLevel];
            // Every game has its own seed and its own slot, so the sample doesn't depend on how
            // threads are scheduled. Layout and board are shared by these games, so players must
            // keep their working state to themselves.
            Parallel.For(0, GamesPerLevel, game => games[game] = PlayedLevel.Play(layout, board, level.Objectives, style, game + 1));
            return games;
        })];
    }

    /// <summary>Now the one, now the other.</summary>
    private static (PlayedLevel[][] Story, PlayedLevel[][] Later) Mix(
        (PlayedLevel[][] Story, PlayedLevel[][] Later) one, (PlayedLevel[][] Story, PlayedLevel[][] Later) other) =>
        ([.. one.Story.Zip(other.Story, Join)], [.. one.Later.Zip(other.Later, Join)]);

    /// <summary>
    /// Both samples hold 200 games of a level, so a draw from the joined 400 is as likely to be
    /// careful as careless.
    /// </summary>
    private static PlayedLevel[] Join(PlayedLevel[] one, PlayedLevel[] other) => [.. one, .. other];
}
