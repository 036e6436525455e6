/*
 * Tries ever larger changes to a level's numbers and keeps the one whose simulated games come
 * closest to the target. Tune pulls from Candidates, which goes through colour counts and demand
 * factors; for each pair FindRefill halves the range of first refills and Try plays the games.
 * Only the winner is written back to the level.
 */
using Pelorin.LevelLab.Games;
using Pelorin.LevelLab.Players;

namespace Pelorin.LevelLab.Tuning;

/// <summary>Changes the numbers of a level until players win it as often as wanted.</summary>
internal sealed class Tuner(DrawnLevel level)
{
    private const int Games = 200;
    private const int EasiestFirstRefill = 8;
    private const int HardestFirstRefill = -9;

    /// <summary>What the level asks for, compared with what its author had in mind: as little changed as possible.</summary>
    private static readonly double[] Factors = [1, 0.85, 1.2, 0.7, 1.5, 0.55, 1.9, 0.4, 2.4, 0.3, 3];

    private readonly Target target = Target.For(level);

    public void Tune()
    {
        // Candidates is lazy, so an exact hit ends the games early. Among equals MinBy keeps the
        // first, which is the one with the smaller change.
        var best = Candidates().MinBy(candidate => candidate.Distance)!;
        var numbers = best.Numbers.WithoutColorsAfter(best.Careful.MostRounds - 1, level.Record);
        level.Change(numbers.Colors, numbers.Objectives);
    }

    private IEnumerable<Candidate> Candidates()
    {
        var numbers = Numbers.Of(level);
        foreach (var colors in new[] { 7, 6, 5 })
        {
            foreach (var factor in Factors)
            {
                var candidate = FindRefill(numbers.Ask(factor), colors);
                yield return candidate;
                if (candidate.Distance == 0)
                {
                    yield break;
                }
            }
        }
    }

    /// <summary>The earlier new colours come, the harder the level: halving finds the right refill.</summary>
    private Candidate FindRefill(Numbers numbers, int colors)
    {
        // The first middle is (-9 + 8) / 2 = 0. Too few wins lead on to (0 + 8) / 2 = 4, otherwise
        // to (-9 + 0) / 2 = -4.
        var (hard, easy) = (HardestFirstRefill, EasiestFirstRefill);
        var best = Try(numbers.AddColors(easy, colors, level.Record));
        while (best.Distance > 0 && easy - hard > 1)
        {
            var middle = (hard + easy) / 2;
            var candidate = Try(numbers.AddColors(middle, colors, level.Record));
            if (candidate.Distance < best.Distance)
            {
                best = candidate;
            }

            (hard, easy) = candidate.Careful.WinRate < target.Middle ? (middle, easy) : (hard, middle);
        }

        // The halving looks at careful players alone. Greedy games are played once, for its best
        // result, and only then does the distance count both styles.
        return best with { Distance = target.DistanceTo(best.Careful, Play(best.Numbers, Style.Greedy)) };
    }

    private Candidate Try(Numbers numbers)
    {
        var careful = Play(numbers, Style.Careful);
        return new(numbers, careful, target.DistanceTo(careful));
    }

    private Figures Play(Numbers numbers, Style style) =>
        Figures.Of(level.Record with { AllowedBubbleColors = numbers.Colors }, numbers.Objectives, style, Games);

    private sealed record Candidate(Numbers Numbers, Figures Careful, double Distance);
}
