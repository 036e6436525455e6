/*
 * Compares the discount that hot deals promise with what their goods cost in the shop in the same
 * currency. FindPricesByThePiece first reduces the shelves to the lowest price by the piece for
 * each good and currency; FindFaults then adds up the goods of a deal at these prices. Package
 * names must be unique here, which RowNumbers has checked before.
 */
using Pelorin.Payment;
using Pelorin.UI.MainUI;

namespace Pelorin.SheetPacker.Checks;

/// <summary>No deal promises more than players save: the shop may have the same things cheaper by the piece in a larger package.</summary>
internal static class Deals
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var packages = sheets.Of<RewardTemplate>().ToDictionary(row => row.Item.Identifier, row => row.Item);
        // A package with 3 of one good and 2 of another for 100 coins counts as 20 coins for each
        // of the 5 pieces.
        var prices = FindPricesByThePiece(sheets, packages);
        foreach (var (row, deal) in sheets.Of<HotDealsTemplate>().DistinctBy(deal => deal.Item.Identifier))
        {
            if (!packages.TryGetValue(deal.Identifier, out var package))
            {
                // References reports a package that doesn't exist, so it is passed over here.
                continue;
            }

            var (currency, price) = package.CostObject;
            if (package.RewardList.Find(reward => !prices.ContainsKey((reward.Identifier, currency))) is { } unsold)
            {
                yield return row.Fault(
                    nameof(deal.Identifier), $"The shop sells no {unsold.Identifier} for {currency}, so nobody can say what the deal is worth.");
                continue;
            }

            var worth = package.RewardList.Sum(reward => reward.Value * prices[(reward.Identifier, currency)]);
            // Goods worth 100 sold for 80 give 20 percent: a deal that says 25 is reported, one
            // that says 20 is not.
            var discount = Math.Round(100 - 100 * price / worth);
            if (deal.Discount > discount)
            {
                yield return row.Fault(nameof(deal.Discount), $"It is only {discount} percent cheaper than in the shop.");
            }
        }
    }

    /// <summary>The best that the shop has for each kind of money. In a mixed package all pieces cost the same.</summary>
    private static Dictionary<(RewardType Good, CurrencyType Currency), decimal> FindPricesByThePiece(
        Sheets sheets, Dictionary<string, RewardTemplate> packages) => (
        from shelf in sheets.Of<ShopCategoriesTemplate>()
        from item in shelf.Item.Items
        let package = packages.GetValueOrDefault(item.PackageIdentifier)
        where package is { Cost.Length: > 0 }
        let goods = Prices.GoodsOf(package)
        let pieces = goods.Values.Sum()
        where pieces > 0
        from good in goods.Keys
        group (decimal)package.CostObject.Amount / pieces by (good, package.CostObject.CurrencyType))
        .ToDictionary(kind => kind.Key, kind => kind.Min());
}
