/*
 * Prints one line for each level with the results of four styles of player, and ends it with the
 * verdict of the level's Target. Each figure comes from a fresh run of many games through Figures,
 * and a careful player also tries the level without its mechanic where it has one.
 */
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Games;

/// <summary>The table by which the difficulty of levels is set.</summary>
internal static class Measurement
{
    /// <summary>
    /// For each style, so one game weighs 0.2 percent. The table shows whole percents, but the
    /// verdict uses the exact values, so a level may fail by less than can be seen.
    /// </summary>
    private const int Games = 500;

    public static void Print(IReadOnlyList<DrawnLevel> levels)
    {
        Console.WriteLine("                                              won by players who are         careful:       choice in the    only points    lost, but saved  careful without");
        Console.WriteLine("level  name                    difficulty     random  greedy  patient taps   won taps rounds  last third, none  missing after  by a fresh board  the mechanic");
        foreach (var level in levels)
        {
            var (random, greedy, patient, careful) =
                (Play(level, Style.Random), Play(level, Style.Greedy), Play(level, Style.Patient), Play(level, Style.Careful));
            Console.WriteLine(
                $"{level.Record.Id,6} {level.Record.Name,-23} {level.Difficulty,-13} {random.WinRate,5:0} %{greedy.WinRate,6:0} %{patient.WinRate,7:0} %{patient.Taps,5:0}"
                + $"{careful.WinRate,6:0} %{careful.Taps,5:0}{careful.Rounds,7:0.0}{careful.LateGroups,10:0.0}{careful.WithoutChoice,6:0} %{careful.PointsAloneAfter,13:0} %{careful.Saved,16:0} %  {WithoutMechanic(level),15}   {Target.For(level).Judge(careful, greedy, patient)}");
        }
    }

    /// <summary>
    /// A level without a mechanic gives null, which the first pattern doesn't match, so the column
    /// stays empty. The second pattern always matches and only names the result.
    /// </summary>
    private static string WithoutMechanic(DrawnLevel level) =>
        PlainLevel.Of(level.Record, level.Objectives) is var (record, objectives) && Figures.Of(record, objectives, Style.Careful, Games) is var plain
            ? $"{plain.WinRate:0} % {plain.Taps,4:0}"
            : "";

    private static Figures Play(DrawnLevel level, Style style) => Figures.Of(level.Record, level.Objectives, style, Games);
}
