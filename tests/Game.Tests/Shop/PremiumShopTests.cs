/*
 * Plays through the premium shop from opening a shelf to owning the goods. Tests set the account's
 * money and stamps, open a shelf through Open, act on buttons by mouse, finger or keys, and let
 * game time pass before they look. Shop, Goods and SelectedShelf read the popup as it is at that
 * moment, so they follow a change of shelf. For purchases, After foretells the possessions and
 * Owned reads the real ones. Others cover missing money, a missing store, full stamp cards and
 * gaps in the sheet.
 */
using System.Numerics;
using ItemData = Pelorin.UI.Popups.PremiumShop.ItemData;

namespace Pelorin.Tests.Shop;

/// <summary>The shop as players use it: with mouse, finger or keys, in a hurry, and short of money.</summary>
public sealed class PremiumShopTests
{
    private readonly PopupStage stage = new();

    private static PLPaymentService Payment => StartedGame.Get<PLPaymentService>();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    /// <summary>
    /// Is null while no shop is open, despite the exclamation mark. One test relies on that to show
    /// that the shop has gone.
    /// </summary>
    private PremiumShopPopup Shop => stage.Popups.Get<PremiumShopPopup>()!;

    /// <summary>
    /// Searches again at each use, since another shelf brings other items. Do not keep the list
    /// across a change of shelf.
    /// </summary>
    private List<PremiumShopItem> Goods => Shop.Node.GetAllInChildren<PremiumShopItem>();

    [Theory]
    [InlineData(PremiumShopPopupTabId.Coins, false)]
    [InlineData(PremiumShopPopupTabId.Premium, true)]
    [InlineData(PremiumShopPopupTabId.Booster, false)]
    public void EveryShelfCanBeSeen(PremiumShopPopupTabId shelf, bool hasPaid)
    {
        Account.SetIsPaymentUser(hasPaid);
        Account.SetStamps(7);
        Open(shelf);
        stage.Look($"shop-{shelf}".ToLowerInvariant());
        Assert.True(Goods.Count >= 5);
        // The middle of each item has to lie within the visible area, so nobody needs to scroll to
        // find it.
        Assert.All(Goods, item => Assert.True(ViewOf(item).Contains(item.Node.Position), "Nothing has to be looked for below."));
    }

    /// <summary>Unlike anywhere else.</summary>
    [Fact]
    public void LargeAmountsOnTheShelvesHaveNoSeparators()
    {
        var coins = StartedGame.Get<RewardService>().GetRewardsWithCost("com.vostrel.pelorin.coins_4")!.Rewards;
        Open(PremiumShopPopupTabId.Coins);
        // The amount is written out plainly, so 12000 would have to appear as "12000" and not as
        // "12,000".
        Assert.Contains(Goods[0].Node.GetAllInChildren<Label>(), label => label.Text == $"{coins[0].AmountIn(coins)}");
    }

    /// <summary>Each is bought with two quick taps, and comes once for one price.</summary>
    [Theory]
    [InlineData("mouse")]
    [InlineData("finger")]
    [InlineData("keys")]
    public void EveryProductIsSoldOnce(string device)
    {
        Action<Button> use = device switch
        {
            "mouse" => stage.Click,
            "finger" => stage.Touch,
            _ => UseWithKeys,
        };
        foreach (var shelf in ServiceManager.GetService<ConfigWrapper>().Rows<ShopCategoriesTemplate>())
        {
            for (var i = 0; i < shelf.Items.Length; i++)
            {
                // The account is reset before each product so that its price can be paid. Stamps
                // go to zero because a full card would be handed in for a box and get in the way
                // of the purchase.
                Account.SetPlayerCoins(10_000);
                Account.SetPlayerDiamonds(10_000);
                Account.SetStamps(0);
                Open((PremiumShopPopupTabId)shelf.Id);
                // Gives the shop time to open and settle, as the positions of buttons matter for
                // mouse and finger.
                stage.Game.StepSeconds(1.2);
                var package = StartedGame.Get<RewardService>().GetRewardsWithCost(shelf.Items[i].PackageIdentifier)!;
                // Must be worked out before the first tap, because it starts from what the account
                // holds now.
                var expected = After(package);
                var button = Goods[i].Node.GetAllInChildren<Button>()[0];
                use(button);
                // The second tap follows without any time in between. It is left out when the
                // first one has already made the button unusable.
                if (button.CanHaveFocus)
                {
                    use(button);
                }

                stage.Game.StepSeconds(1);
                // Goods sold for real money bring up the store's own popup, which has to be
                // confirmed. Others are paid from the account, and this step falls away.
                if (stage.Popups.Get<StorePopup>() is { } store)
                {
                    use(store.Node.GetAllInChildren<Button>().Single(control => control.Node.Name == "green"));
                    stage.Game.StepSeconds(1);
                }

                // A double sale would show here as twice the goods or twice the price.
                Assert.Equal(expected, Owned());
                Assert.Equal([typeof(RewardPopup)], stage.Popups.GetActivePopups().Select(popup => popup.GetType()));
                // The reward popup must be gone before the next product, or it would be counted
                // there as well.
                stage.Popups.CloseAllPopups();
                stage.Game.StepSeconds(1);
            }
        }
    }

    [Fact]
    public void WhoHasTooLittleIsLedToWhatIsMissing()
    {
        Account.SetPlayerCoins(0);
        Account.SetPlayerDiamonds(0);
        Open(PremiumShopPopupTabId.Booster);
        stage.Game.StepSeconds(1.2);
        stage.Click(Goods[^1].Node.GetAllInChildren<Button>()[0]);
        stage.Game.StepSeconds(0.5);
        // A booster costs coins, so the shop turns to the shelf that sells them. Those in turn
        // cost diamonds, and the next attempt leads on to that shelf.
        Assert.Equal("Coins", SelectedShelf());

        stage.Click(Goods[0].Node.GetAllInChildren<Button>()[0]);
        stage.Game.StepSeconds(0.5);
        Assert.Equal("Diamonds", SelectedShelf());
        // Neither attempt may charge anything or push an amount below zero.
        Assert.Equal((0, 0), (Account.GetPlayerCoins(), Account.GetPlayerDiamonds()));
    }

    /// <summary>The store can be asked for one thing at a time.</summary>
    [Fact]
    public void WhoGoesToTheShopInsteadOfAnsweringTheStoreCanBuyThere()
    {
        StartedGame.Get<StarterPackagesService>().ShowStarterPackagePopup();
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        Assert.IsType<StorePopup>(Spectator.TopPopup);

        // The store is still asking about the starter package. A click on the diamonds in the main
        // display goes to the shop without answering it.
        stage.Click(StartedGame.Get<MainUIService>().GetUiDiamondTransform().Parent!.Get<Button>()!);
        stage.Game.StepSeconds(1.2);
        stage.Click(Goods[0].Node.GetAllInChildren<Button>()[0]);
        stage.Game.StepSeconds(1);
        // The store now asks about diamonds, so the unanswered question has not blocked the new
        // purchase.
        Assert.Contains("diamonds", ((StorePopup)Spectator.TopPopup!).Data.Product.Id);
    }

    /// <summary>A look aside is no choice, and up and down never leads aside.</summary>
    [Theory]
    [InlineData(-60, 0, "Diamonds")]
    [InlineData(-500, 0, "Boosters")]
    [InlineData(500, 0, "Coins")]
    [InlineData(-300, 400, "Diamonds")]
    public void ShelvesAreDrawnIntoView(float right, float up, string shelf)
    {
        Open(PremiumShopPopupTabId.Premium);
        stage.Game.StepSeconds(0.5);
        var middle = stage.Game.Runtime.Screen.Size / 2;
        // Drags start in the middle of the window. 60 to the side is too little to change the
        // shelf and 500 is enough. With 300 aside and 400 up the drag is mainly vertical, so the
        // shelf stays.
        stage.Game.Host.Drag(middle, middle + new Vector2(right, up));
        stage.Game.Host.Release(middle + new Vector2(right, up));
        stage.Game.StepSeconds(1);
        Assert.Equal(shelf, SelectedShelf());
        // The new shelf must have come to rest in full view, not halfway between two shelves.
        Assert.All(Goods, item => Assert.True(ViewOf(item).Contains(item.Node.Position)));
    }

    /// <summary>What is in the box belongs to the player before it flies.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFullStampCardIsHandedInForABox(bool closesTooEarly)
    {
        Account.SetIsPaymentUser(true);
        // Fills the card to the limit from the constants, so the test holds when that limit
        // changes.
        Account.SetStamps(Account.Constants.MaxStampsInPremiumShops);
        Open(PremiumShopPopupTabId.Premium);
        stage.Game.StepUntil(() => Shop.IsOpen);
        // After 0.1 seconds the shop is closed before the card has been dealt with, and after 0.7
        // it is left to go on by itself. Both ways have to end with the box open and the stamps
        // gone.
        stage.Game.StepSeconds(closesTooEarly ? 0.1 : 0.7);
        if (closesTooEarly)
        {
            Shop.Close();
        }

        stage.Game.StepSeconds(1);
        Assert.NotNull(stage.Popups.Get<LootboxPopup>());
        Assert.Equal(0, Account.GetStamps());
    }

    /// <summary>Also at once for whoever is short of something in another popup.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithoutTheStoreThereIsANotice(bool isShortOfDiamonds)
    {
        // Without a network there is no store to sell for real money.
        stage.Game.Runtime.Platform.Network.Override = Reachability.None;
        if (isShortOfDiamonds)
        {
            // With no diamonds the basket cannot be paid for, so Enter would normally lead on to
            // the shop. The notice has to come instead.
            Account.SetPlayerDiamonds(0);
            stage.Popups.OpenPopup<HotDealsPopup, HotDealsPopupData>(Offers.SaturdayBasket());
            stage.Game.StepSeconds(1);
            stage.Strike(Key.Enter);
        }
        else
        {
            Open(PremiumShopPopupTabId.Coins);
        }

        stage.Game.StepSeconds(1);
        Assert.IsType<NoPaymentPopup>(Spectator.TopPopup);
        // The notice replaces the shop and does not merely cover it.
        Assert.Null(Shop);
    }

    [Fact]
    public void WhatHasNoPriceIsNotSoldAndTheDearestStandsFirst()
    {
        // Marks an item as one for the store. Whether it has a price depends on the product that
        // the store knows for it.
        PaymentItem sold = new();
        List<ItemData> items =
        [
            Item("coins 5", coins: 5),
            Item("coins 50", coins: 50),
            Item("no price"),
            Item("unknown to the store", paymentItem: sold),
            Item("1 euro", paymentItem: sold, euros: 1),
            Item("9 euros", paymentItem: sold, euros: 9),
            Item("large", coins: 1, mark: RewardType.IsBigPremiumItem),
            Item("medium", coins: 1, mark: RewardType.IsMediumPremiumItem),
        ];
        // Marked sizes come first, whatever they cost. Then follow store prices from high to low,
        // and then coin prices from high to low. The two items without a usable price have been
        // filtered out beforehand.
        Assert.Equal(
            ["large", "medium", "9 euros", "1 euro", "coins 50", "coins 5"],
            ItemData.Sort(items.Where(item => item.HasPrice)).Select(item => item.PackageId));

        // Zero euros means that the store has no product for the item. With a payment item but no
        // product it is "unknown to the store" and has no price.
        static ItemData Item(string name, int coins = 0, PaymentItem? paymentItem = null, int euros = 0, RewardType mark = RewardType.Hammer) => new(
            name,
            new(new(CurrencyType.Coins, coins), [new(mark, 1, DisplayType.SizeChanger)], "", 1, name),
            paymentItem,
            euros == 0 ? null : new(name, euros, "", "", "", "EUR"));
    }

    /// <summary>Shelves may come from a server.</summary>
    [Fact]
    public void AGapOnAShelfDoesNotCloseTheShop()
    {
        var shelf = ServiceManager.GetService<ConfigWrapper>().Rows<ShopCategoriesTemplate>()[0];
        // A default entry names no package, which is what a hole in the sheet looks like. Standing
        // first, it comes before the good ones.
        shelf.Items = [default, .. shelf.Items];
        Open(PremiumShopPopupTabId.Coins);
        // The length already includes the gap. A shelf of six would now have seven entries and has
        // to show six goods.
        Assert.Equal(shelf.Items.Length - 1, Goods.Count);
    }

    private static void Open(PremiumShopPopupTabId shelf) => StartedGame.Get<PLPopupService>()
        .OpenPopup<PremiumShopPopup, PremiumShopPopupData>(new() { StartingTabId = shelf, SwapUI = true });

    /// <summary>
    /// The bounds of the nearest clipping ancestor, outside of which an item is cut off.
    /// </summary>
    private static Rectangle ViewOf(Component item) => ((UiNode)item.Node.GetInAncestors<ClipArea>()!.Node).WorldBounds;

    /// <summary>
    /// Single throws unless the headers together show exactly one label, so this also checks that
    /// only the selected header carries its name.
    /// </summary>
    private string SelectedShelf() =>
        Shop.Node.GetAllInChildren<PremiumShopTabHeader>().SelectMany(header => header.Node.GetAllInChildren<Label>()).Single().Text;

    private void UseWithKeys(Button button)
    {
        // Moves on with Tab until the button has the focus. The limit of 30 steps turns an
        // unreachable button into a failure instead of an endless loop.
        for (var steps = 0; stage.Game.Runtime.Focus.Owner != button; steps++)
        {
            Assert.True(steps < 30, $"No key leads to {button.Node.Name}.");
            stage.Strike(Key.Tab);
        }

        stage.Strike(Key.Enter);
    }

    /// <summary>
    /// Lists the possessions that a purchase can change and that these tests compare. A new kind of
    /// reward has to be added here, or After will pass over it without a word.
    /// </summary>
    private static Dictionary<RewardType, int> Owned() => new()
    {
        [RewardType.SoftCurrency] = Account.GetPlayerCoins(),
        [RewardType.PremiumCurrency] = Account.GetPlayerDiamonds(),
        [RewardType.Stamps] = Account.GetStamps(),
        [RewardType.Hammer] = Account.GetAvailableBoosters(BoosterType.Hammer),
        [RewardType.ColorBangBooster] = Account.GetAvailableBoosters(BoosterType.ColorBang),
        [RewardType.CrystalBall] = Account.GetAvailableBoosters(BoosterType.CrystalBall),
        [RewardType.StartDynamite] = Account.GetSpecificStartPopupPowerup(StartPopupPowerupType.Dynamite).Amount,
        [RewardType.StartColorBang] = Account.GetSpecificStartPopupPowerup(StartPopupPowerupType.ColorBang).Amount,
        [RewardType.StartCrossColorChangerAndColorBomb] = Account.GetSpecificStartPopupPowerup(StartPopupPowerupType.CrossColorChangerAndColorBomb).Amount,
    };

    private static Dictionary<RewardType, int> After(RewardsWithCost package)
    {
        var owned = Owned();
        // Rewards that Owned does not count, such as marks that only set an item's size, are left
        // out.
        foreach (var reward in package.Rewards.Where(reward => owned.ContainsKey(reward.Identifier)))
        {
            owned[reward.Identifier] += reward.Value;
        }

        // Takes the price from the matching currency, where whatever is not coins counts as
        // diamonds. From 10,000 coins, a package of five hammers for 200 leaves 9,800 coins and
        // five more hammers.
        owned[package.Cost.CurrencyType == CurrencyType.Coins ? RewardType.SoftCurrency : RewardType.PremiumCurrency] -= package.Cost.Amount;
        return owned;
    }
}
