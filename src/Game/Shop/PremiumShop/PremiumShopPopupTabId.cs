namespace Pelorin.UI.Popups;

/// <summary>The shelves of the shop, by the numbers of their rows in the sheet.</summary>
public enum PremiumShopPopupTabId
{
    None = -1,
    Coins = 0,
    Premium = 1,
    Booster = 2,
}
