namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>One shelf of the shop.</summary>
public sealed class TabData
{
    private int placedItems;

    public required int Id { get; init; }

    public required string Header { get; init; }

    public Sprite? Icon { get; init; }

    /// <summary>In the order in which they stand.</summary>
    public required IReadOnlyList<ItemData> Items { get; init; }

    /// <summary>What they are put on.</summary>
    public UiNode Container { get; set; } = null!;

    public bool AreItemsSetup => placedItems == Items.Count;

    /// <summary>Puts up the next one that is missing.</summary>
    public void PlaceNextItem(PremiumShopPopup shop)
    {
        var item = Items[placedItems++];
        var view = PremiumShopItem.Build(Container, item.DisplaySize);
        if (item.PaymentItem != null)
        {
            view.Setup(item.RewardsWithCost, item.PaymentItem, item.Product!, shop);
        }
        else
        {
            view.Setup(item.RewardsWithCost, item.PackageId, shop);
        }
    }
}
