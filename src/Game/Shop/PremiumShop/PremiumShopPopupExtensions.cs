/*
 * Turns a currency into a tab id for the shop; diamonds lead to Premium, and unlisted currencies
 * give None instead of throwing.
 */
namespace Pelorin.UI.Popups;

public static class PremiumShopPopupExtensions
{
    /// <summary>Where that currency is sold.</summary>
    public static PremiumShopPopupTabId ToPremiumShopPopupTabId(this CurrencyType currency) => currency switch
    {
        CurrencyType.Coins => PremiumShopPopupTabId.Coins,
        CurrencyType.Diamonds => PremiumShopPopupTabId.Premium,
        _ => PremiumShopPopupTabId.None,
    };
}
