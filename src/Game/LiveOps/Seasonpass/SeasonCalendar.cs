namespace Manager;

/// <summary>Which season it is, and how long. Clocks may be wrong.</summary>
public static class SeasonCalendar
{
    /// <summary>A season that lies this far ahead is waited for. One that lies further ahead was begun with a wrong clock.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromDays(2);

    /// <summary>The first of them that runs.</summary>
    public static SeasonpassTemplate? FindCurrent(IReadOnlyList<SeasonpassTemplate> seasons, DateTime now)
    {
        foreach (var season in seasons)
        {
            if (season.Start < now && now < season.End)
            {
                return season;
            }
        }

        return null;
    }

    /// <summary>Names return every year.</summary>
    public static SeasonpassTemplate? Find(IReadOnlyList<SeasonpassTemplate> seasons, string name, DateTime start) =>
        seasons.FirstOrDefault(season => season.Name == name && season.Start == start);

    public static bool IsOver(SeasonpassTemplate season, DateTime now) => now >= season.End;

    /// <summary>The clock must have been ahead when the player began it.</summary>
    public static bool WasBegunTooEarly(SeasonpassTemplate season, DateTime now) => season.Start - now > Patience;

    /// <summary>Never more than the whole season, whatever the clock says.</summary>
    public static TimeSpan TimeLeft(SeasonpassTemplate season, DateTime now)
    {
        var left = season.End - now;
        var whole = TimeSpan.FromDays(season.DurationDays);
        return left < TimeSpan.Zero ? TimeSpan.Zero : left > whole ? whole : left;
    }
}
