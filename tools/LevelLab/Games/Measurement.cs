using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>The table by which the difficulty of levels is set.</summary>
internal static class Measurement
{
    private const int Games = 500;

    public static void Print(IReadOnlyList<DrawnLevel> levels)
    {
        Console.WriteLine("level  name                    difficulty     random     greedy    careful: won, taps, refills");
        foreach (var level in levels)
        {
            var (random, greedy, careful) = (Play(level, Style.Random), Play(level, Style.Greedy), Play(level, Style.Careful));
            Console.WriteLine(
                $"{level.Record.Id,6} {level.Record.Name,-23} {level.Difficulty,-13} {random.WinRate,5:0} %{greedy.WinRate,9:0} %{careful.WinRate,10:0} %"
                + $"{careful.Taps,6:0}{careful.Refills,7:0.0}   {Target.For(level).Judge(careful, greedy)}");
        }
    }

    private static Figures Play(DrawnLevel level, Style style) => Figures.Of(level.Record, level.Objectives, style, Games);
}
