namespace Pelorin.SheetPacker;

/// <summary>The deals of the sheet take turns: written down once, they come again and again.</summary>
internal static class DealRounds
{
    private const int LastYear = 2037;

    /// <param name="first">At least two, at the distance at which all of them follow each other.</param>
    public static IReadOnlyList<SheetRow> Repeat(IReadOnlyList<SheetRow> first)
    {
        var deals = first.Select(row => (HotDealsTemplate)row.Item).ToList();
        if (deals.Count < 2 || deals[1].StartTime <= deals[0].StartTime)
        {
            return first;
        }

        var secondsBetween = deals[1].StartTime - deals[0].StartTime;
        var end = new DateTimeOffset(LastYear + 1, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        var all = new List<SheetRow>();
        for (long start = deals[0].StartTime; start < end; start += secondsBetween)
        {
            var turn = all.Count % deals.Count;
            all.Add(first[turn].With(new HotDealsTemplate
            {
                Id = all.Count + 1,
                Identifier = deals[turn].Identifier,
                StartTime = (int)start,
                RunTime = deals[turn].RunTime,
                Discount = deals[turn].Discount,
            }));
        }

        return all;
    }
}
