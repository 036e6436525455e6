/*
 * Follows a tap on an empty booster button through offer, store and reward, within a level and
 * beyond it. The constructor prepares an account that may use hammers but has none. Tests then
 * press the button, strike keys and let game time pass, since popups and flights need time between
 * the steps. ScriptedStore replaces the store where an answer must be late, refused or absent.
 * Many checks concern the button's counter, which pauses while bought hammers fly to it and must
 * not stay paused when nothing comes.
 */
namespace Pelorin.Tests.Shop;

/// <summary>An empty booster is offered once, and leads to the shop from then on.</summary>
public sealed class BoosterOfferTests
{
    private readonly PopupStage stage = new(SceneNames.Minigame);

    public BoosterOfferTests()
    {
        // The levels that teach boosters are won.
        Account.SetFinishedLevels([.. Enumerable.Range(1, 40)]);
        // Adding the negative of the present number brings the hammers to exactly zero, whatever
        // the account starts with.
        Account.IncreaseAvailableBoosters(-Account.GetAvailableBoosters(BoosterType.Hammer), BoosterType.Hammer);
    }

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static BoosterButton Hammer => StartedGame.Get<BoosterService>().GetSpecificBoosterButton(BoosterType.Hammer)!;

    [Fact]
    public void TwoTapsOpenOneOfferAndWhatIsBoughtFliesToItsButton()
    {
        Hammer.PressButton();
        // No time passes between the two taps, so the second comes before the first offer has
        // settled. It must not open another one.
        Hammer.PressButton();
        stage.Look("booster-offer");
        Assert.Single(stage.Popups.GetActivePopups());

        // The first Enter accepts the offer and the second confirms the purchase in the store. The
        // second between them lets the store's popup come up.
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(0.5);
        // The eight hammers are on the account at once, while the button's counter still waits for
        // them to arrive.
        Assert.Equal(8, Account.GetAvailableBoosters(BoosterType.Hammer));
        Assert.True(Hammer.AutomaticCounterUpdateDisabled);

        stage.Game.StepSeconds(5);
        Assert.False(Hammer.AutomaticCounterUpdateDisabled);
        Assert.False(stage.Popups.HasOpenPopups());
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void WhoThinksBetterOfItIsLedToTheShopNextTime()
    {
        Hammer.PressButton();
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        // Escape turns down the store's question after the offer was accepted. The counter has to
        // be released although no hammers will fly.
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.False(Hammer.AutomaticCounterUpdateDisabled);
        Assert.False(stage.Popups.HasOpenPopups());

        // The offer has been used up by now, even though nothing was bought, so the same tap opens
        // the shop.
        Hammer.PressButton();
        stage.Game.StepSeconds(1);
        Assert.NotNull(stage.Popups.Get<PremiumShopPopup>());
    }

    [Fact]
    public void TheCounterDoesNotWaitWhileTheStoreIsBusyWithSomethingElse()
    {
        // This store takes the request and never answers, so the purchase of diamonds stays open
        // for the rest of the test.
        ScriptedStore.InPlaceOfOwn((_, _) => { });
        StartedGame.Get<PLPaymentService>().Purchase("com.vostrel.pelorin.diamonds_2");
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        Hammer.PressButton();
        stage.Game.StepSeconds(1);
        // Accepting the offer now cannot start a purchase, because the store is still busy with
        // the diamonds. The offer closes, and the counter must not wait for hammers that were not
        // ordered.
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        Assert.Null(stage.Popups.Get<BoosterOfferPopup>());
        Assert.False(Hammer.AutomaticCounterUpdateDisabled);
    }

    [Fact]
    public void TheCounterGoesOnWhileTheStoreTakesItsTime()
    {
        var listener = AskSlowStoreForHammers();
        // Escape leaves the waiting display while the purchase is still under way. Hammers gained
        // in the meantime have to show up on the button.
        stage.Strike(Key.Escape);
        Account.IncreaseAvailableBoosters(3, BoosterType.Hammer);
        var counter = Hammer.Node.GetInChildren<Label>(includeInactive: true)!;
        Assert.Equal("3", counter.Text);

        // The answer adds eight hammers to the three, but the counter stays at 3 until they have
        // landed. Only then does it show 11.
        listener.ProcessPurchase(new("com.vostrel.pelorin.booster_offer_1", "late"));
        Assert.Equal("3", counter.Text);
        stage.Game.StepSeconds(5);
        Assert.Equal("11", counter.Text);
    }

    [Fact]
    public void APurchaseThatEndsInTheClinicIsShownThere()
    {
        var payment = StartedGame.Get<PLPaymentService>();
        var listener = AskSlowStoreForHammers();
        stage.Look("payment-wait");
        stage.Strike(Key.Escape);
        // Closing the waiting display does not cancel the purchase.
        Assert.True(payment.PurchasePending);

        // The late answer comes after the level with its hammer button has been left. With no
        // button to fly to, the hammers are shown in a reward popup instead.
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        stage.Game.StepSeconds(6);
        listener.ProcessPurchase(new("com.vostrel.pelorin.booster_offer_1", "late"));
        stage.Game.StepSeconds(1);
        Assert.Equal(8, Account.GetAvailableBoosters(BoosterType.Hammer));
        Assert.NotNull(stage.Popups.Get<RewardPopup>());
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void APurchaseThatFailsGivesTheLevelItsBarsBack()
    {
        var level = StartedGame.Get<InterfaceService>();
        ScriptedStore.InPlaceOfOwn((listener, product) => StartedGame.Get<PLPaymentService>().Run(Refuse(listener, product)));
        // Without coins the turns cannot be paid for, so Enter leads from this popup to the shop.
        Account.SetPlayerCoins(0);
        stage.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new());
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        Assert.NotNull(stage.Popups.Get<PremiumShopPopup>());
        Assert.True(level.ShowingCurrencies);

        StartedGame.Get<PLPaymentService>().Purchase("com.vostrel.pelorin.diamonds_1");
        stage.Game.StepSeconds(1);
        // The failure closes the shop and brings back the popup that led there.
        Assert.Null(stage.Popups.Get<PremiumShopPopup>());
        Assert.NotNull(stage.Popups.Get<BuyTurnsPopup>());
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        stage.Popups.Get<BuyTurnsPopup>()!.ClosePopup();
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenPopups());
        // The level showed the currencies for the shop's sake. They have to be gone when the last
        // popup closes.
        Assert.False(level.ShowingCurrencies);

        static System.Collections.IEnumerator Refuse(IStoreListener listener, string product)
        {
            // Puts the refusal off to a later step, so that it does not arrive while the purchase
            // is still being requested.
            yield return null;
            listener.OnPurchaseFailed(product, PurchaseFailure.PaymentDeclined);
        }
    }

    /// <summary>Whoever is returned hears from the store when the test wants it.</summary>
    private IStoreListener AskSlowStoreForHammers()
    {
        IStoreListener? listener = null;
        // Keeps the listener and gives no answer. It is set only once the offer has been accepted,
        // so the keys below must have reached the store before it is returned.
        ScriptedStore.InPlaceOfOwn((asked, _) => listener = asked);
        Hammer.PressButton();
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        return listener!;
    }
}
