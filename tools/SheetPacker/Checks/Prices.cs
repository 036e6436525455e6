/*
 * Compares what packages cost with what the same goods cost elsewhere in the shop, in coins. The
 * constructor gathers packages, products sold for money and the names on the shelves; four
 * searches follow, and their faults come out one after the other. PriceOf takes a product's price
 * in euros before the Cost of the package, and WorthOf adds up the goods at their cheapest. Names
 * must be unique, which RowNumbers has checked before.
 */
using Pelorin.Payment;
using Pelorin.UI.MainUI;
using Pelorin.UI.Popups;

namespace Pelorin.SheetPacker.Checks;

/// <summary>Nobody pays more than needed: more of something is never dearer by the piece, and offers are as good as the shop.</summary>
internal sealed class Prices
{
    /// <summary>What 1 € buys in the smallest package of diamonds, and a diamond anywhere.</summary>
    private const decimal CoinsForEuro = DiamondsForEuro * CoinsForDiamond;

    /// <summary>
    /// A product for 2 € counts as 2 * 50 * 30 = 3000 coins.
    /// </summary>
    private const decimal DiamondsForEuro = 50;
    private const decimal CoinsForDiamond = 30;

    private readonly Dictionary<string, (SheetRow Row, RewardTemplate Package)> packages;
    private readonly Dictionary<string, (SheetRow Row, StorePackage Product)> products;
    private readonly HashSet<string> onShelves;

    private Prices(Sheets sheets)
    {
        packages = sheets.Of<RewardTemplate>().ToDictionary(row => row.Item.Identifier);
        products = sheets.Of<StorePackage>().ToDictionary(row => row.Item.PackageName ?? "");
        // Names without a package are left out, so WorthOf can look up packages[name] without a
        // test.
        onShelves =
        [
            .. sheets.Of<ShopCategoriesTemplate>().SelectMany(shelf => shelf.Item.Items).Select(item => item.PackageIdentifier).Where(packages.ContainsKey),
        ];
    }

    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var prices = new Prices(sheets);
        return [.. prices.FindUnpriced(), .. prices.FindDear(), .. prices.FindOverpraised(sheets), .. FindBadPiggyBank(sheets)];
    }

    /// <summary>Without the marks that say how a package is shown.</summary>
    public static Dictionary<RewardType, int> GoodsOf(RewardTemplate package) => package.RewardList
        .Where(reward => reward.DisplayType is not (DisplayType.Badge or DisplayType.SizeChanger))
        .GroupBy(reward => reward.Identifier)
        .ToDictionary(kind => kind.Key, kind => kind.Sum(reward => reward.Value));

    private IEnumerable<Fault> FindUnpriced()
    {
        foreach (var (row, product) in products.Values.Where(row => row.Product.Price <= 0 || row.Product.BonusValue < row.Product.BaseValue))
        {
            yield return row.Fault("price", $"{product.PackageName} needs a price, and a bonusPremium that is the amount with the bonus.");
        }

        foreach (var (row, package) in packages.Values)
        {
            // CostObject is read only when there is a cost. The "or" belongs to the pattern:
            // stars, or an amount of 0 or less, are a fault.
            if (package.Cost.Length > 0 && package.CostObject is { CurrencyType: CurrencyType.Stars } or { Amount: <= 0 })
            {
                yield return row.Fault(nameof(package.Cost), "Packages are sold for coins or diamonds.");
            }
            else if (onShelves.Contains(package.Identifier) && PriceOf(package) == null)
            {
                yield return row.Fault("", $"{package.Identifier} is on a shelf of the shop, but has no price.");
            }
        }
    }

    private IEnumerable<Fault> FindDear()
    {
        foreach (var (row, package) in packages.Values)
        {
            var isOffer = products.ContainsKey(package.Identifier) && !onShelves.Contains(package.Identifier);
            // A package without a price compares as null, which is false, so it isn't reported
            // here; FindUnpriced does that for the shelves.
            if ((isOffer || onShelves.Contains(package.Identifier)) && PriceOf(package) > WorthOf(package, isOffer))
            {
                yield return row.Fault("", $"{package.Identifier} costs more than the same things in {(isOffer ? "the shop" : "smaller packages")}.");
            }
        }
    }

    /// <summary>Starter packages say how much players save.</summary>
    private IEnumerable<Fault> FindOverpraised(Sheets sheets)
    {
        foreach (var (row, offer) in sheets.Of<StarterPackageTemplate>())
        {
            // Skips offers whose package is missing, has no price or is worth nothing, which also
            // avoids dividing by 0. A price of 3000 coins for goods worth 4000 saves 25 percent,
            // so a promise of 30 is reported.
            if (packages.TryGetValue(offer.PackageId, out var sold) && PriceOf(sold.Package) is { } price && WorthOf(sold.Package, isOffer: true) is > 0 and var worth
                && Math.Round(100 - 100 * price / worth) is var discount && (decimal)offer.DiscountInPercent > discount)
            {
                yield return row.Fault(nameof(offer.DiscountInPercent), $"It is only {discount} percent cheaper than in the shop.");
            }
        }
    }

    private static IEnumerable<Fault> FindBadPiggyBank(Sheets sheets)
    {
        var (row, constants) = sheets.Of<GameConstantTemplate>().First();
        // Without a product for the piggy bank the default row has no Item, and the price becomes
        // 0.
        var price = sheets.Of<StorePackage>().FirstOrDefault(row => row.Item.PackageName == PiggyBankPopup.PackageIdentifier).Item?.Price ?? 0;
        if (constants.PiggyBankMin < price * DiamondsForEuro)
        {
            yield return row.Fault(nameof(constants.PiggyBankMin), $"For {price} € players get {price * DiamondsForEuro:0} diamonds in the shop.");
        }

        if (!(constants.PiggyBankMin < constants.PiggyBankMax && constants.PiggyBankMax <= constants.DiamondpassMaxPiggybank))
        {
            yield return row.Fault(nameof(constants.PiggyBankMax), "Piggy banks grow, those of the diamond track further.");
        }
    }

    /// <summary>In coins.</summary>
    private decimal? PriceOf(RewardTemplate package) =>
        products.TryGetValue(package.Identifier, out var sold) ? sold.Product.Price * CoinsForEuro
        : package.Cost.Length == 0 ? null
        : InCoins(package.CostObject);

    private static decimal InCoins(CurrencyWithAmount price) =>
        price.CurrencyType == CurrencyType.Diamonds ? price.Amount * CoinsForDiamond : price.Amount;

    /// <summary>What the goods cost elsewhere, in coins. The smallest packages have nothing to be compared with.</summary>
    private decimal WorthOf(RewardTemplate package, bool isOffer)
    {
        var worth = 0m;
        foreach (var (kind, amount) in GoodsOf(package))
        {
            // An offer is held against the whole shop, a package on a shelf only against smaller
            // amounts, since more may be cheaper by the piece.
            var others = onShelves.Select(name => packages[name].Package).Where(other => other != package)
                .Select(other => (Price: PriceOf(other), Amount: AmountOfOnlyGood(other, kind)))
                .Where(other => other.Amount > 0 && (isOffer || other.Amount < amount))
                .ToList();
            if (others.Count > 0)
            {
                // Packages with 3 for 300 and 5 for 400 cost 100 and 80 by the piece, so 10 are
                // worth 800. Min passes over prices that are null; if none has a price, the good
                // adds 0.
                worth += amount * others.Min(other => other.Price / other.Amount) ?? 0;
            }
            else if (kind is not (RewardType.Stamps or RewardType.InfiniteLifes))
            {
                // One good that can't be compared puts the whole package beyond comparison: with
                // the largest number as its worth, no price is too high. Stamps and InfiniteLifes
                // add nothing instead.
                return decimal.MaxValue;
            }
        }

        return worth;
    }

    /// <summary>0 for a package that sells something else. Little things that come with diamonds don't count.</summary>
    private static int AmountOfOnlyGood(RewardTemplate package, RewardType kind)
    {
        var goods = GoodsOf(package);
        // The price of a mixed package can't be split among its goods, so it counts only for a
        // kind marked as BaseCurrency.
        return goods.Count == 1 || package.RewardList.Exists(reward => reward.Identifier == kind && reward.DisplayType == DisplayType.BaseCurrency)
            ? goods.GetValueOrDefault(kind)
            : 0;
    }
}
