/*
 * Checks the rules for daily presents, starter packages and story challenges as plain functions:
 * each gets lists, ids and a time and returns what is due, or null for nothing. Days are written
 * as numbers of March 2027 and turned into dates by Days and Day.
 */
using System.Globalization;

namespace Pelorin.Tests.LiveOps;

/// <summary>What is due when, without any game around it.</summary>
public sealed class PresentRulesTests
{
    /// <summary>
    /// A run that has reached five days isn't lengthened: "5 6 7 8 9" on day 10 gives "10" alone,
    /// while four days become five.
    /// </summary>
    private const int LongestRun = 5;

    /// <summary>
    /// B is only for players who did not buy A. After A is over unbought comes B; after A is
    /// bought, B is skipped and C comes. An offer that is not over and not bought stays, and
    /// nothing follows C.
    /// </summary>
    private static readonly StarterPackageTemplate[] Chain =
    [
        new() { StarterPackageId = "A", StarterPackageFollowupId = "B", PackageId = "a" },
        new() { StarterPackageId = "B", StarterPackageFollowupId = "C", PackageId = "b", IsPreviousNotBoughtOffer = true },
        new() { StarterPackageId = "C", StarterPackageFollowupId = "", PackageId = "c" },
    ];

    /// <summary>Days of March; of the months around it, below 1 and above 31.</summary>
    [Theory]
    [InlineData("", 10, "10")]
    [InlineData("9", 10, "9 10")]
    [InlineData("9 10", 10, null)]
    [InlineData("7", 10, "10")]
    [InlineData("6 7 8 9", 10, "6 7 8 9 10")]
    [InlineData("5 6 7 8 9", 10, "10")]
    [InlineData("9 11", 10, null)]
    [InlineData("12", 10, null)]
    [InlineData("375", 10, null)]
    public void DaysInARow(string rewarded, int today, string? run)
    {
        // Late in the evening, so that days must be compared as dates and not by the hours between
        // them.
        var now = Day(today).AddHours(23.9);
        // Mend comes first and turns days ahead of the clock into today. With "9 11" on day 10,
        // today then counts as rewarded and nothing is due.
        var days = DailyLoginRun.AddToday(DailyLoginRun.Mend(Days(rewarded), now), now, LongestRun);
        Assert.Equal(run == null ? null : Days(run), days);
    }

    /// <summary>A clock that was a year ahead takes a single day, not the whole year.</summary>
    [Fact]
    public void APresentComesAgainOnTheDayAfterTheClockWasMended()
    {
        // Day 375 is a year after day 10 and becomes 10, so day 11 carries on the run 9, 10.
        var days = DailyLoginRun.Mend(Days("9 375"), Day(10));
        Assert.Equal(Days("9 10 11"), DailyLoginRun.AddToday(days, Day(11), LongestRun));
    }

    [Theory]
    [InlineData(null, null, false, "A")]
    [InlineData("A", null, false, "A")]
    [InlineData("A", null, true, "B")]
    [InlineData("A", "a", false, "C")]
    [InlineData("A", "a", true, "C")]
    [InlineData("B", "a", false, "B")]
    [InlineData("C", "c", false, null)]
    [InlineData("C", null, true, null)]
    public void StarterPackages(string? offered, string? bought, bool isOver, string? current) =>
        Assert.Equal(current, StarterPackageChain.FindCurrent(Chain, offered, bought, isOver)?.StarterPackageId);

    /// <summary>
    /// The links lead from A to B and back, so a search that merely follows them would never stop.
    /// </summary>
    [Fact]
    public void StarterPackagesInACircleEnd()
    {
        StarterPackageTemplate[] circle =
        [
            new() { StarterPackageId = "A", StarterPackageFollowupId = "B", PackageId = "a", IsPreviousNotBoughtOffer = true },
            new() { StarterPackageId = "B", StarterPackageFollowupId = "A", PackageId = "b", IsPreviousNotBoughtOffer = true },
        ];
        Assert.Null(StarterPackageChain.FindCurrent(circle, "A", "a", isOver: false));
    }

    /// <summary>
    /// Challenge 1 needs cutscenes 9 to 11 and is offered while one of them is unseen, even from 10
    /// on. Challenge 2 needs only 9, which has been seen by then, so it isn't offered when 1 was
    /// tried.
    /// </summary>
    [Theory]
    [InlineData(9, new int[0], new[] { 9 }, 1)]
    [InlineData(10, new int[0], new[] { 9, 10 }, 1)]
    [InlineData(11, new int[0], new[] { 9, 10, 11 }, null)]
    [InlineData(9, new[] { 1 }, new[] { 9 }, null)]
    [InlineData(12, new int[0], new[] { 12 }, null)]
    public void ChallengesAreOfferedWhileTheyCanBeWon(int cutscene, int[] tried, int[] finished, int? offer)
    {
        StoryChallengeTemplate[] challenges = [new() { Id = 1, CutsceneIdsString = "[9,10,11]" }, new() { Id = 2, CutsceneIdsString = "[9]" }];
        Assert.Equal(offer, StoryChallengeChain.FindOffer(challenges, cutscene, tried, finished)?.Id);
    }

    private static List<DateTime> Days(string numbers) =>
        [.. numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => Day(int.Parse(number, CultureInfo.InvariantCulture)))];

    /// <summary>
    /// Adding days lets numbers run past the month: 0 is the last of February and 375 lies in the
    /// next year.
    /// </summary>
    private static DateTime Day(int number) => new DateTime(2027, 3, 1, 0, 0, 0, DateTimeKind.Utc).AddDays(number - 1);
}
