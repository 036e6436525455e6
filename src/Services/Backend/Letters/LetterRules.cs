namespace Vostrel.Services.Backend;

/// <summary>
/// When letters come: none on the first day, and then one after the other with days in between. Whoever was away finds the
/// next one, and no pile.
/// </summary>
internal static class LetterRules
{
    private const int DaysBetween = 2;

    /// <summary>The letter that comes today, if it is time for one.</summary>
    public static Letter? FindDue(IReadOnlyList<Letter> letters, LetterRecord record, DateOnly today)
    {
        if (record.Arrived >= letters.Count || record.IsGiftOpen)
        {
            return null;
        }

        // A clock that was set wrong for a while must neither hold letters back for years nor bring them all at once.
        var sinceLast = Math.Abs(today.DayNumber - record.LastDay.DayNumber);
        var day = today.DayNumber - (record.FirstDay ?? today).DayNumber + 1;
        var next = letters[record.Arrived];
        return day >= next.FromDay && sinceLast >= DaysBetween ? next : null;
    }

    /// <summary>The one that came last, as long as there is a reason to send it again.</summary>
    public static Letter? FindCurrent(IReadOnlyList<Letter> letters, LetterRecord record, DateOnly today)
    {
        var last = record.Arrived > 0 && record.Arrived <= letters.Count ? letters[record.Arrived - 1] : null;
        return last?.Kind switch
        {
            LetterKind.Letter when record.LastDay == today => last,
            LetterKind.Gift when record.IsGiftOpen => last,
            LetterKind.Postcard => last,
            _ => null,
        };
    }
}
