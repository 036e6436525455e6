/*
 * Checks the arithmetic of seasons without starting a game: SeasonRanks turns points into ranks,
 * and SeasonCalendar finds the season for a time and judges clocks that are wrong. The calendar
 * tests share the three rows of Seasons, which leave a gap from June to December 2027 and hold two
 * winters, so that a name alone does not identify a row.
 */
namespace Pelorin.Tests.LiveOps;

public sealed class SeasonRulesTests
{
    /// <summary>
    /// Start plus DurationDays is the end: 90 days from 1 December 2026 lead to 1 March 2027, where
    /// spring begins. The second winter has 91 days because of 29 February 2028.
    /// </summary>
    private static readonly SeasonpassTemplate[] Seasons =
    [
        new() { Name = "winter", Start = Day(2026, 12, 1), DurationDays = 90 },
        new() { Name = "spring", Start = Day(2027, 3, 1), DurationDays = 92 },
        new() { Name = "winter", Start = Day(2027, 12, 1), DurationDays = 91 },
    ];

    /// <summary>Ranks for 10, 20 and 30 points.</summary>
    [Theory]
    [InlineData(9, 0, 9, 10, 51)]
    [InlineData(10, 1, 0, 20, 50)]
    [InlineData(29, 1, 19, 20, 31)]
    [InlineData(30, 2, 0, 30, 30)]
    [InlineData(60, 3, 0, 30, 0)]
    [InlineData(100, 3, 0, 30, 0)]
    public void PointsLeadUpTheRanks(int points, int reached, int towardsNext, int neededForNext, int missingForTheLast)
    {
        // The numbers are the cost of each rank on top of the one before, so the ranks are reached
        // at 10, 30 and 60 points. With 29 points, 10 pay for rank 1, 19 of 20 count towards rank
        // 2, and 31 are missing for rank 3.
        var ranks = new SeasonRanks([10, 20, 30], points);
        Assert.Equal(
            (reached, towardsNext, neededForNext, missingForTheLast),
            (ranks.Reached, ranks.TowardsNext, ranks.NeededForNext, ranks.MissingFor(3)));
    }

    /// <summary>
    /// At the very second of its start a season is not yet found; one second later it is.
    /// </summary>
    [Theory]
    [InlineData("2026-12-01T00:00:00", null)]
    [InlineData("2026-12-01T00:00:01", 0)]
    [InlineData("2027-02-28T23:59:59", 0)]
    [InlineData("2027-04-01T00:00:00", 1)]
    [InlineData("2027-08-01T00:00:00", null)]
    [InlineData("1970-01-01T00:00:00", null)]
    public void EachDayHasItsSeason(string time, int? season) => Assert.Equal(
        season is { } index ? Seasons[index] : null,
        SeasonCalendar.FindCurrent(Seasons, DateTime.Parse(time, null, System.Globalization.DateTimeStyles.AdjustToUniversal | System.Globalization.DateTimeStyles.AssumeUniversal)));

    /// <summary>A clock behind the season ends nothing, and shows no more time than a season has.</summary>
    [Fact]
    public void AWrongClockEndsNoSeason()
    {
        var spring = Seasons[1];
        Assert.False(SeasonCalendar.IsOver(spring, Day(1970, 1, 1)));
        Assert.Equal(TimeSpan.FromDays(92), SeasonCalendar.TimeLeft(spring, Day(1970, 1, 1)));
        // Two days ahead of the start is tolerated, 361 days is not.
        Assert.False(SeasonCalendar.WasBegunTooEarly(spring, Day(2027, 2, 27)));
        Assert.True(SeasonCalendar.WasBegunTooEarly(spring, Day(2026, 3, 5)));
        Assert.Same(Seasons[2], SeasonCalendar.Find(Seasons, "winter", Day(2027, 12, 1)));
    }

    private static DateTime Day(int year, int month, int day) => new(year, month, day, 0, 0, 0, DateTimeKind.Utc);
}
