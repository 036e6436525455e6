using Pelorin.LevelLab.Games;
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Tuning;

/// <summary>Changes the numbers of a level until a careful player wins it as often as wanted.</summary>
internal static class Tuner
{
    private const int Games = 300;
    private const int EasiestFirstRefill = 8;
    private const int HardestFirstRefill = -8;

    /// <summary>What the level asks for, compared with what its author had in mind: as little changed as possible.</summary>
    private static readonly double[] factors = [0.85, 1.2, 0.7, 1.5, 0.55, 1.9, 2.4, 3];

    public static void Tune(DrawnLevel level)
    {
        var target = Target.For(level);
        var best = FindColors(Numbers.Of(level));
        foreach (var factor in factors)
        {
            if (best.Distance == 0)
                break;

            var result = FindColors(Numbers.Of(level).Ask(factor));
            if (result.Distance < best.Distance)
                best = result;
        }

        var numbers = best.Numbers.WithoutColorsAfter(best.Figures.MostRefills, level.Record);
        level.Change(numbers.Colors, numbers.Objectives);
        Console.WriteLine($"{level.Record.Id,6} {level.Record.Name,-23} {best.Figures.WinRate,4:0} %{best.Figures.Taps,5:0} taps   {target.Judge(best.Figures)}");

        // The earlier new colours come, the harder the level: halving finds the right refill.
        Result FindColors(Numbers numbers)
        {
            var (hard, easy) = (HardestFirstRefill, EasiestFirstRefill);
            var best = Try(numbers.AddColors(easy));
            while (best.Distance > 0 && easy - hard > 1)
            {
                var middle = (hard + easy) / 2;
                var result = Try(numbers.AddColors(middle));
                if (result.Distance < best.Distance)
                    best = result;
                if (result.Figures.WinRate < target.Middle)
                    hard = middle;
                else
                    easy = middle;
            }

            return best;
        }

        Result Try(Numbers numbers)
        {
            var figures = Figures.Of(level.Record with { AllowedBubbleColors = numbers.Colors }, numbers.Objectives, Style.Careful, Games);
            return new(numbers, figures, target.DistanceTo(figures));
        }
    }

    private sealed record Result(Numbers Numbers, Figures Figures, double Distance);
}
