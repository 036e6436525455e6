/*
 * Opens three shelves of the premium shop, each with seven stamps on the account, and hands each
 * to the stage under a lower-case name such as shop-coins. There are no assertions of its own
 * here.
 */
using Pelorin.Tests.Ui;

namespace Pelorin.Tests.Shop;

/// <summary>Every shelf at every shape of window.</summary>
public sealed class PremiumShopLookTests
{
    private readonly PopupStage stage = new();

    [Theory]
    [InlineData(PremiumShopPopupTabId.Coins, false)]
    [InlineData(PremiumShopPopupTabId.Premium, true)]
    [InlineData(PremiumShopPopupTabId.Booster, false)]
    public void Shelf(PremiumShopPopupTabId shelf, bool hasPaid)
    {
        var account = StartedGame.Get<PlayerAccountService>();
        account.SetIsPaymentUser(hasPaid);
        account.SetStamps(7);
        stage.Popups.OpenPopup<PremiumShopPopup, PremiumShopPopupData>(new() { StartingTabId = shelf, SwapUI = true });
        stage.Look($"shop-{shelf}".ToLowerInvariant());
    }
}
