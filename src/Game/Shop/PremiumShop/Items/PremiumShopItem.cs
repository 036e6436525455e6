/*
 * Fills a built card with a package and buys it on a press. Both Setup methods note how the
 * package is paid for, show its goods and put the price on the button. ShowGoods passes the
 * rewards on by their display type: a badge, a main currency, and small items. The flag set in
 * Setup later decides which service Buy turns to. Setup adds nodes for the extras and removes
 * none, so it is meant to run once for a card.
 */
namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>A package in the shop: what is in it, what it costs, and the button that buys it.</summary>
public sealed partial class PremiumShopItem : Component
{
    private string packageId = "";
    /// <summary>
    /// Decides in Buy between the payment service and the RewardService; both take packageId.
    /// </summary>
    private bool purchasableWithRealMoney;
    private PremiumShopPopup premiumShopPopup = null!;

    public ItemDisplaySize Size { get; private init; }

    private static PLPaymentService Payment => ServiceManager.GetService<PLPaymentService>();

    /// <summary>For real money.</summary>
    public void Setup(RewardsWithCost package, PaymentItem paymentItem, PaymentStorePackageDefinition product, PremiumShopPopup shop)
    {
        (packageId, purchasableWithRealMoney, premiumShopPopup) = (paymentItem.PackageId, true, shop);
        ShowGoods(package);
        buyButton.Show(product.LocalizedPriceString);
    }

    /// <summary>For coins or diamonds.</summary>
    public void Setup(RewardsWithCost package, string packageIdentifier, PremiumShopPopup shop)
    {
        (packageId, purchasableWithRealMoney, premiumShopPopup) = (packageIdentifier, false, shop);
        ShowGoods(package);
        buyButton.Show(package.Cost.CurrencyType, package.Cost.Amount);
    }

    /// <summary>
    /// Real money only starts a purchase here, and the shop closes through its own payment events.
    /// Coins and diamonds are settled at once, so the card closes the shop itself; when TryBuy
    /// returns false, the shop stays open.
    /// </summary>
    public void Buy()
    {
        if (purchasableWithRealMoney)
        {
            Payment.Purchase(packageId);
        }
        else if (ServiceManager.GetService<RewardService>().TryBuy(packageId, RewardPopupSource.PremiumShop))
        {
            premiumShopPopup.Close();
        }
    }

    private void ShowGoods(RewardsWithCost package)
    {
        picture.Show(package.CustomSprite);
        var badge = package.Rewards.Find(reward => reward.DisplayType == DisplayType.Badge);
        specialBadge.Node.Parent!.Active = badge != null;
        specialBadge.Text = badge == null ? "" : LocaUtilities.GetTranslation($"popup_premium_shop_item_badge_{badge.Identifier}");

        // This must come before ShowExtras, which reads from the amount row whether there is a
        // main currency.
        ShowCurrency(package.Rewards);
        ShowExtras(package.Rewards.FindAll(reward => reward.DisplayType == DisplayType.SmallItem));
    }

    /// <summary>Where a package holds nothing but one kind of thing, its picture says which.</summary>
    private void ShowExtras(List<Reward> extras)
    {
        // Four cases follow. With a currency, extras stand beside the picture. Without one, a
        // single extra borrows the amount row, several fill the row of goods, and none leaves all
        // three hidden.
        var amount = currencyAmount.Node.Parent!;
        extraItemsParent.Active = amount.Active && extras.Count > 0;
        goodsParent.Active = !amount.Active && extras.Count > 1;
        if (!amount.Active && extras.Count == 1)
        {
            amount.Active = true;
            // The icon is meant for a currency, and the text stands alone here.
            currencyIcon.Node.Active = false;
            currencyAmount.Text = extras[0].GetAmountString();
            return;
        }

        if (goodsParent.Active)
        {
            extras.ForEach(extra => PaymentBonusItem.Build(goodsParent, GoodsSize).Setup(extra));
            return;
        }

        // Five extras make rows of three and two on a big card, and five rows of one on the
        // others.
        foreach (var few in extras.Chunk(Size == ItemDisplaySize.Big ? 3 : 1))
        {
            var row = BuildRow(extraItemsParent, "row", 14);
            Array.ForEach(few, extra => PaymentBonusItem.BuildInLine(row, ExtrasSize).Setup(extra));
        }
    }

    /// <summary>The currency that the package is about, and how much of it is a bonus.</summary>
    private void ShowCurrency(List<Reward> rewards)
    {
        // The first reward marked as base currency counts as the main one.
        var main = rewards.Find(reward => reward.DisplayType == DisplayType.BaseCurrency);
        currencyAmount.Node.Parent!.Active = main != null;
        if (main == null)
        {
            bonusBadge.Node.Parent!.Active = false;
            return;
        }

        var whole = main.AmountIn(rewards);
        currencyAmount.Text = $"{whole}";
        currencyIcon.Sprite = Art.Find("Sprites/" + (main.Identifier == RewardType.SoftCurrency ? "Coin" : "Diamond"));
        // Where the whole equals the main reward's own value there is no bonus, so the "+0%"
        // written below stays hidden.
        bonusBadge.Node.Parent!.Active = whole != main.Value;
        bonusBadge.Text = $"+{BonusInPercent(whole, main.Value)}%";
    }

    /// <summary>
    /// With 1500 in all and 1000 as the main value this gives 150 - 100 = 50. The division drops
    /// fractions: 400 against 300 gives 33.
    /// </summary>
    private static int BonusInPercent(int whole, int main) => (main == 0 ? 0 : whole * 100 / main) - 100;
}
