namespace Pelorin.UI.Popups;

/// <summary>Which deal is on.</summary>
public static class HotDealCalendar
{
    /// <summary>The first one that runs now and was never bought.</summary>
    public static HotDealsTemplate? FindCurrent(IEnumerable<HotDealsTemplate> deals, ICollection<int> bought, DateTime now)
    {
        foreach (var deal in deals)
        {
            if (deal.Start <= now && RemainingSeconds(deal, now) > 0 && !bought.Contains(deal.Id))
            {
                return deal;
            }
        }

        return null;
    }

    public static int RemainingSeconds(HotDealsTemplate deal, DateTime now) => (int)(deal.End - now).TotalSeconds;
}
