namespace Pelorin;

/// <summary>Days of playing in a row. They are those of the calendar, in UTC.</summary>
public static class DailyLoginRun
{
    /// <summary>Days that a wrong clock has noted are not waited for.</summary>
    public static List<DateTime> Mend(IEnumerable<DateTime> days, DateTime now) =>
        [.. days.Select(day => SavedMoment.Mend(day, now).Date).Distinct()];

    /// <summary>Those that <see cref="Mend"/> takes for today, and others that still lie ahead. None of them brings a second present.</summary>
    public static List<DateTime> FindAhead(IEnumerable<DateTime> days, IEnumerable<DateTime> knownAhead, DateTime now) =>
        [.. days.Where(day => SavedMoment.Mend(day, now) != day).Union(knownAhead.Where(day => day >= now.Date))];

    /// <summary>The run as it is once the clock has reached days that lay ahead.</summary>
    public static List<DateTime> Rejoin(List<DateTime> days, IEnumerable<DateTime> ahead, DateTime now, int longest) =>
        ahead.Where(day => day <= now).Order().Aggregate(days, (run, day) => AddToday(run, day, longest) ?? run);

    /// <summary>The run with today as its last day, or none where today brings nothing.</summary>
    /// <param name="days">Those that have brought something in this run.</param>
    /// <param name="now">Which day it is.</param>
    /// <param name="longest">After so many days a new run begins.</param>
    public static List<DateTime>? AddToday(IReadOnlyCollection<DateTime> days, DateTime now, int longest)
    {
        var today = now.Date;
        if (days.Count == 0)
        {
            return [today];
        }

        var last = days.Max();
        if (last >= today)
        {
            return null;
        }

        return last == today.AddDays(-1) && days.Count < longest ? [.. days, today] : [today];
    }
}
