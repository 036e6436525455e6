/*
 * Turns the rows of the category sheet into tabs with sorted items. Each package id is matched
 * with its rewards, its payment item and the store's product, and ItemData.HasPrice decides
 * whether it stays.
 */
namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>Looks up what is sold, and for how much.</summary>
internal static class ShopShelves
{
    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    public static List<TabData> Read()
    {
        // Built once for all shelves; two payment items with the same PackageId would throw here.
        var paymentItems = Payment.GetPaymentItems().ToDictionary(item => item.PackageId);
        return ServiceManager.GetService<ConfigWrapper>().Rows<ShopCategoriesTemplate>().Select(shelf => new TabData
        {
            Id = shelf.Id,
            Header = LocaUtilities.GetTranslation($"popup_premium_shop_{shelf.Name.ToLowerInvariant()}_tabheader"),
            Icon = Art.Find("Sprites/" + shelf.Icon),
            Items = ItemData.Sort(ReadItems(shelf, paymentItems)),
        }).ToList();
    }

    /// <summary>What nobody knows, or what has no price, is not sold; the others are.</summary>
    private static IEnumerable<ItemData> ReadItems(ShopCategoriesTemplate shelf, Dictionary<string, PaymentItem> paymentItems)
    {
        foreach (var id in shelf.Items.Select(item => item.PackageIdentifier))
        {
            if (ServiceManager.GetService<RewardService>().GetRewardsWithCost(id) is { } package)
            {
                // An id without a payment item gets null here and is then judged by its price in
                // the game's money. One with a payment item is left out while the store has no
                // product for it.
                var item = new ItemData(id, package, paymentItems.GetValueOrDefault(id), Payment.GetStorePackageDefinition(id));
                if (item.HasPrice)
                {
                    yield return item;
                }
            }
        }
    }
}
