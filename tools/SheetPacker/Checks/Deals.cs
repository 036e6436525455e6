using Pelorin.Payment;
using Pelorin.UI.MainUI;

namespace Pelorin.SheetPacker.Checks;

/// <summary>No deal promises more than it is worth, piece by piece, at the prices of the shop.</summary>
internal static class Deals
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var packages = sheets.Of<RewardTemplate>().ToDictionary(row => row.Item.Identifier, row => row.Item);
        var prices = packages.Values
            .Where(package => package.Cost.Length > 0 && package.RewardList is [{ Value: 1 }])
            .GroupBy(package => package.RewardList[0].Identifier)
            .ToDictionary(kind => kind.Key, kind => kind.Min(package => Prices.InCoins(package.CostObject)));
        foreach (var (row, deal) in sheets.Of<HotDealsTemplate>().DistinctBy(deal => deal.Item.Identifier))
        {
            if (!packages.TryGetValue(deal.Identifier, out var package))
            {
                continue;
            }

            if (package.RewardList.Find(reward => !prices.ContainsKey(reward.Identifier)) is { } unsold)
            {
                yield return row.Fault(nameof(deal.Identifier), $"The shop sells no single {unsold.Identifier}, so nobody can say what the deal is worth.");
                continue;
            }

            var worth = package.RewardList.Sum(reward => reward.Value * prices[reward.Identifier]);
            var discount = 100 - 100 * Prices.InCoins(package.CostObject) / worth;
            if (deal.Discount > discount)
            {
                yield return row.Fault(nameof(deal.Discount), $"It is only {discount:0} percent cheaper than in the shop.");
            }
        }
    }
}
