/*
 * Lays the seasons end to end from First through the year Last and writes them as rows of the
 * game, with a reward package for each present. Read collects seasons and ladder, and the
 * constructor makes Rows from them at once. Write puts out Rows, then the packages, then the
 * texts.
 */
using Vostrel.Engine.Json;

namespace Pelorin.SeasonPacker;

/// <summary>All seasons in their order. Each ends when the next one begins, so there is no day without one.</summary>
internal sealed class Year
{
    public const int Last = 2037;

    private const string LadderFile = "ladder.txt";
    private const int FirstRewardId = 10_000;

    private static readonly DateTime First = new(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly IReadOnlyList<Season> seasons;
    private readonly IReadOnlyList<Rank> ladder;

    private Year(IReadOnlyList<Season> seasons, IReadOnlyList<Rank> ladder)
    {
        this.seasons = seasons;
        this.ladder = ladder;
        // Both fields must be set before this, because MakeRows reads them.
        Rows = [.. MakeRows()];
    }

    public IReadOnlyList<SeasonpassTemplate> Rows { get; }

    public static Year Read(string folder, string artFolder)
    {
        var ladder = Path.Combine(folder, LadderFile);
        // Seasons keep their order from year to year, so sorting by one year is enough.
        var seasons = SourceFiles.In(folder, "*.txt").Where(file => file != ladder).Select(file => Season.Read(file, artFolder))
            .OrderBy(season => season.BeginsIn(Last)).ToList();
        // Once sorted, seasons of the same day are neighbours, so comparing pairs finds them.
        foreach (var (season, next) in seasons.Zip(seasons.Skip(1)))
        {
            if (season.BeginsIn(Last) == next.BeginsIn(Last))
            {
                throw new Fault(Path.Combine(folder, $"{season.Name}.txt"), 1, $"{next.Name}.txt begins on the same day, so players would see only one of them.");
            }
        }

        return new(seasons, Rank.ReadAll(ladder));
    }

    public void Write(string sheetFolder, string cacheFolder)
    {
        Write(Path.Combine(sheetFolder, "Seasonpasses.json"), Rows);
        Write(Path.Combine(cacheFolder, "Rewards.json"), MakePackages().ToList());
        File.WriteAllLines(
            Path.Combine(cacheFolder, "seasons.txt"),
            seasons.SelectMany(season => season.TextsByKey).Select(text => $"{text.Key} = {text.Value}"));
    }

    private static void Write<T>(string file, IReadOnlyList<T> rows) => GameFile.Write(file, JsonText.Write(rows, JsonRules.OmitNulls));

    private IEnumerable<SeasonpassTemplate> MakeRows()
    {
        // Takes in one year more than Last: 2037 - 2026 + 2 = 13 years, 2026 to 2038, because the
        // last season of 2037 ends when the first of 2038 begins.
        var begun = Enumerable.Range(First.Year, Last - First.Year + 2)
            .SelectMany(year => seasons.Select(season => (Season: season, Start: season.BeginsIn(year))))
            .Where(season => season.Start >= First)
            .ToList();
        var numbers = Enumerable.Range(1, ladder.Count).ToArray();
        // A row needs the start after it to know its length. With seasons on 1 March and 1
        // December, row 1 starts on 1 December 2026 and lasts 31 + 31 + 28 = 90 days.
        for (var i = 0; i + 1 < begun.Count && begun[i].Start.Year <= Last; i++)
        {
            yield return new()
            {
                Id = i + 1,
                Name = begun[i].Season.Name,
                Start = begun[i].Start,
                DurationDays = (begun[i + 1].Start - begun[i].Start).Days,
                Ranks = [.. ladder.Select(rank => rank.Points)],
                FreeRewards = numbers,
                PremiumRewards = numbers,
            };
        }
    }

    private IEnumerable<RewardTemplate> MakePackages()
    {
        // Raised before use, so Ids begin at 10001. Each rank takes two, free then diamond: with
        // 30 ranks the first season has 10001 to 10060. A new rank or an earlier season moves the
        // Ids that follow.
        var id = FirstRewardId;
        foreach (var season in seasons)
        {
            for (var rank = 1; rank <= ladder.Count; rank++)
            {
                var presents = season.PresentsOf(ladder[rank - 1], rank);
                yield return Make("free", rank, presents.Free);
                yield return Make("diamond", rank, presents.Golden);
            }

            RewardTemplate Make(string track, int number, Reward present) => new()
            {
                Id = ++id,
                Identifier = $"com.vostrel.pelorin.sp_{season.Name}_{track}_{number}",
                RewardList = [present],
            };
        }
    }
}
