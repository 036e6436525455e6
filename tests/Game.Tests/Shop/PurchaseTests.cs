/*
 * Drives purchases through the payment service and checks the diamonds gained, the events raised
 * and the popups left open. The constructor notes the balance and collects the three closing
 * events in "ends", so a test can demand exactly one outcome for each purchase. Some tests click
 * through the game's own store question, others put a ScriptedStore in its place to send late,
 * repeated or damaged answers. Time passes only when a test steps the game, so the steps between
 * calls decide what has happened by then.
 */
namespace Pelorin.Tests.Shop;

/// <summary>Players get what they pay for, once, whatever they click and whatever the store does.</summary>
public sealed class PurchaseTests
{
    private const string Package = "com.vostrel.pelorin.diamonds_2";
    private const int Diamonds = 275;

    private readonly PopupStage stage = new();
    private readonly int diamondsBefore;
    private readonly List<string> ends = [];

    public PurchaseTests()
    {
        // The field initializer of stage has run by now, so there is a started game to ask for its
        // services.
        diamondsBefore = Account.GetPlayerDiamonds();
        Payment.EventPaymentSuccessfully += _ => ends.Add("success");
        Payment.EventPurchaseCanceled += () => ends.Add("canceled");
        Payment.EventPaymentError += _ => ends.Add("error");
    }

    /// <summary>
    /// Looked up at each use, so after a restart it gives the service of the new game. The handlers
    /// added in the constructor stay with the old one, which is why tests that restart don't read
    /// "ends".
    /// </summary>
    private static PLPaymentService Payment => StartedGame.Get<PLPaymentService>();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private int Bought => Account.GetPlayerDiamonds() - diamondsBefore;

    [Fact]
    public void WhatIsBoughtIsThereAndShown()
    {
        Assert.Equal("€4.99", Payment.GetStorePackageDefinition(Package)?.LocalizedPriceString);

        Payment.Purchase(Package);
        // The second request comes while the first is still being asked, and must neither open
        // another question nor sell twice.
        Payment.Purchase(Package);
        Assert.IsType<StorePopup>(Assert.Single(stage.Popups.GetActivePopups()));
        stage.Look("store");
        ClickInStore("green");

        Assert.Equal(["success"], ends);
        Assert.Equal(Diamonds, Bought);
        Assert.True(Account.GetIsPaymentUser());
        Assert.Equal([typeof(RewardPopup)], stage.Popups.GetActivePopups().Select(popup => popup.GetType()));
    }

    [Fact]
    public void HoweverTheQuestionGoesItHasOneAnswer()
    {
        // Two buttons, a key, two ways of closing from code and a change of scene. Each must raise
        // "canceled" exactly once, also where closing the popup and answering the question could
        // both report it.
        Action[] waysOut =
        [
            () => ClickInStore("coral"),
            () => ClickInStore("close"),
            () => stage.Strike(Key.Escape),
            stage.Popups.CloseAllPopups,
            () => stage.Popups.Get<StorePopup>()!.ForceCloseInstant(),
            () => StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment),
        ];
        foreach (var leave in waysOut)
        {
            ends.Clear();
            Payment.Purchase(Package);
            stage.Game.StepSeconds(1);
            leave();
            stage.Game.StepSeconds(5);
            if (stage.Popups.Get<StorePopup>() != null)
            {
                // A change of scene may leave the question where it was.
                ClickInStore("coral");
            }

            Assert.Equal(["canceled"], ends);
            Assert.False(stage.Popups.HasOpenPopups());
        }

        Assert.Equal(0, Bought);
        Assert.False(Account.GetIsPaymentUser());
    }

    [Fact]
    public void ThePiggyBankIsSoldWithAllThatIsInIt()
    {
        // The bank starts at 100 and each increase adds 5, so twelve increases make 100 + 12 * 5 =
        // 160. Once sold it is back at 100.
        Account.SetFinishedLevels([.. Enumerable.Range(1, 10)]);
        for (var level = 0; level < 12; level++)
        {
            Account.IncreaseCurrentPiggyBankAmount();
        }

        stage.Popups.OpenPopup<PiggyBankPopup>();
        stage.Look("piggy-bank");
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        ClickInStore("green");
        Assert.Equal(160, Bought);
        Assert.Equal(100, Account.GetCurrentPiggyBankAmount());
    }

    [Fact]
    public void WhoLosesTheGameAfterPayingSeesTheGoodsAtTheNextVisit()
    {
        Account.SetFinishedLevels([1]);
        Payment.Purchase(Package);
        stage.Game.StepSeconds(1);
        // Clicked directly, because ClickInStore would step the game for another second and give
        // the goods time to arrive before the restart.
        stage.Popups.Get<StorePopup>()!.Node.GetAllInChildren<Button>().Single(control => control.Node.Name == "green").Click();

        stage.Game.Restart();
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        stage.Game.StepUntil(() => stage.Popups.Get<RewardPopup>() is { IsOpen: true });
        // The balance noted before the restart still serves as the base, so this also shows that
        // the diamonds come once.
        Assert.Equal(Diamonds, Bought);
    }

    /// <summary>Those that the game sells by name have lookalikes.</summary>
    [Fact]
    public void WhatAPackageIsCalledDoesNotChangeWhatIsInIt()
    {
        string[] names = ["com.vostrel.pelorin.seasonpass_party", "com.vostrel.pelorin.piggybank_friends", "com.vostrel.pelorin.booster_offer_week"];
        // The cast makes the dictionary writable, so that packages can be added under new names.
        var packages = (Dictionary<string, RewardsWithCost>)StartedGame.Get<RewardService>().Rewards;
        foreach (var name in names)
        {
            // All three names hold the diamonds of the ordinary package. Contents chosen by a part
            // of the name, such as "seasonpass", would miss the expected 3 * 275 = 825.
            packages.Add(name, packages[Package]);
            Payment.Run(Payment.EmulatePurchase(name));
        }

        stage.Game.StepSeconds(4);
        Assert.Equal(Diamonds * names.Length, Bought);
        Assert.Equal(["success", "success", "success"], ends);
    }

    /// <summary>The shop looks packages up by their names.</summary>
    [Fact]
    public void WhatAServerSendsTwiceOrWithoutANameIsSoldOnceOrNotAtAll()
    {
        var sent = StartedGame.Get<SavegamePaymentService>().PaymentPackages!;
        // ToList copies the names before the list grows. The shop must then show just these, in
        // the same order, despite one repeated package and two without a name.
        var names = sent.Select(package => package.PackageName).ToList();
        sent.AddRange([sent[0], new(), new()]);
        Assert.Equal(names, Payment.GetPaymentPackages()!.Select(item => item.PackageId));
    }

    [Fact]
    public void APackageThatMakesNoSenseHidesNoOther()
    {
        // Three entries, of which null and the one with a word as its "base" are dropped, while
        // the list itself is still read.
        const string Reply = """{ "packages": [null, { "packageName": "dear", "base": "many" }, { "packageName": "good" }] }""";
        Assert.Equal("good", Assert.Single(JsonText.Read<PaymentPackagesResponseData>(Reply, JsonRules.AnyCase)!.Packages).PackageName);
    }

    /// <summary>What nobody knows waits in silence for a version of the game that does.</summary>
    [Fact]
    public void DamagedRecordsOfTheStoreDisturbNobody()
    {
        Account.SetFinishedLevels([1]);
        // The finished level has to be on the disk, since the restart reads the account from
        // there.
        Account.Save();
        // Two empty records, one for a product the game doesn't have and one it can deliver. Only
        // the last leads to a popup and diamonds.
        stage.Game.Runtime.Platform.Data.WriteText("store.json", $$"""
            [ null, {}, { "ProductId": "com.vostrel.pelorin.gone", "TransactionId": "1" }, { "ProductId": "{{Package}}", "TransactionId": "2" } ]
            """);
        stage.Game.Restart();
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        stage.Game.StepUntil(() => stage.Popups.HasOpenPopups());

        Assert.Equal([typeof(RewardPopup)], stage.Popups.GetActivePopups().Select(popup => popup.GetType()));
        Assert.Equal(Diamonds, Bought);
        // The delivered record and the empty ones are gone from the file, while the unknown
        // product keeps its place for later.
        Assert.Equal(
            """[{"ProductId":"com.vostrel.pelorin.gone","TransactionId":"1"}]""", stage.Game.Runtime.Platform.Data.ReadText("store.json"));
    }

    [Fact]
    public void DiamondsFallIntoThePiggyBankAfterAWin()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 10)]);
        StartedGame.Get<SideMenuService>().Find<PiggyBankBadge>()!.IsShown = true;
        Account.IncreaseCurrentPiggyBankAmount();
        stage.Look("piggy-bank-fed", afterSeconds: 0.5);
        stage.Game.StepSeconds(2);
        // One increase on top of the initial 100 gives 105, and the label shows it only after the
        // diamonds have landed.
        Assert.Contains("105", stage.Game.Runtime.FindNode(nameof(PiggyBankBadge))!.GetAllInChildren<Label>().Select(label => label.Text));
        stage.Look("piggy-bank-badge");
    }

    [Fact]
    public void AFullPiggyBankGlittersUntilItIsSold()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 10)]);
        StartedGame.Get<SideMenuService>().Find<PiggyBankBadge>()!.IsShown = true;
        while (!Account.PiggyBankIsFull())
        {
            // Checked before each increase, so the glitter may not begin even one step before the
            // bank is full.
            Assert.False(Glitters());
            Account.IncreaseCurrentPiggyBankAmount();
        }

        stage.Look("piggy-bank-full", afterSeconds: 4);
        Assert.True(Glitters());
        Account.ResetPiggyBankAmount();
        Assert.False(Glitters());

        bool Glitters() => stage.Game.Runtime.FindNode(nameof(PiggyBankBadge))!.FindInChildren("glitter", includeInactive: false) != null;
    }

    [Fact]
    public void AStoreThatRepeatsItselfOrMixesThingsUpGivesEverythingOnce()
    {
        // The answers run as a coroutine of the payment service, so they come after Purchase has
        // returned, as those of a real store would.
        var store = ScriptedStore.InPlaceOfOwn((listener, product) =>
        {
            Payment.Run(Answer());

            System.Collections.IEnumerator Answer()
            {
                yield return null;
                // An earlier purchase turns up while another is awaited. It is paid out, but must
                // not end the waiting, as the next line checks.
                listener.ProcessPurchase(new("com.vostrel.pelorin.diamonds_1", "older"));
                Assert.True(Payment.PurchasePending);
                listener.ProcessPurchase(new(product, "now"));
                listener.ProcessPurchase(new(product, "now"));
                yield return null;
                // The same transaction comes again after it has been finished, and then the older
                // one with its id in capitals. Neither may count as new.
                listener.ProcessPurchase(new(product, "now"));
                listener.ProcessPurchase(new("com.vostrel.pelorin.diamonds_1", "OLDER"));
            }
        });
        Payment.Purchase(Package);
        stage.Game.StepSeconds(1);

        // 275 for the awaited package and 100 for the older one, although the store reported six
        // times.
        Assert.Equal(Diamonds + 100, Bought);
        Assert.Equal(["success", "success"], ends);
        // Confirming a transaction more than once is allowed, so repeats are removed first. What
        // matters is that both ids are confirmed.
        Assert.Equal(["now", "older"], store.Confirmed.Distinct(StringComparer.OrdinalIgnoreCase).Order());
        Assert.False(Payment.PurchasePending);
    }

    [Fact]
    public void AfterARefusalOrADamagedAnswerThePlayerCanBuyAgain()
    {
        // Each purchase takes one answer from the queue: a refusal, a receipt without product or
        // id, and a good one. The order matches the expected ends below.
        var answers = new Queue<Action<IStoreListener, string>>(
        [
            (listener, product) => listener.OnPurchaseFailed(product, PurchaseFailure.PaymentDeclined),
            (listener, _) => listener.ProcessPurchase(new(null, null)),
            (listener, product) => listener.ProcessPurchase(new(product, "good")),
        ]);
        ScriptedStore.InPlaceOfOwn((listener, product) => Payment.Run(Answer(listener, product)));
        foreach (var end in (string[])["error", "error", "success"])
        {
            ends.Clear();
            Payment.Purchase(Package);
            // The wait popup must be there before the first step, so the player can't click on
            // while the store is thinking.
            Assert.NotNull(stage.Popups.Get<PaymentWaitPopup>());
            stage.Game.StepSeconds(1);
            Assert.Equal([end], ends);
            Assert.Null(stage.Popups.Get<PaymentWaitPopup>());
            // Clears what the last outcome has opened, so that the next purchase starts from an
            // empty screen.
            stage.Popups.CloseAllPopups();
            stage.Game.StepSeconds(1);
        }

        Assert.Equal(Diamonds, Bought);

        System.Collections.IEnumerator Answer(IStoreListener listener, string product)
        {
            yield return null;
            answers.Dequeue()(listener, product);
        }
    }

    [Fact]
    public void NothingIsSoldWhileNothingIsSaved()
    {
        // With saving switched off a purchase could not be kept, so it is turned down before
        // anything is pending.
        Account.DontSave = true;
        Payment.Purchase(Package);
        stage.Game.StepSeconds(1);

        Assert.NotNull(stage.Popups.Get<NoPaymentPopup>());
        Assert.False(Payment.PurchasePending);
        stage.Look("no-payment");
    }

    [Fact]
    public void AStoreThatNeverAnswersIsAskedAgainAndMentionedOnce()
    {
        var opened = 0;
        // A module of its own, apart from the one in the game, so that only its attempts are
        // counted. The store, the items and the error handler must be in place before Initialize.
        var module = new Node("store").Spawn().Add(new PaymentModule());
        module.SetCustomStore(new ScriptedStore { WhenOpening = _ => opened++ });
        module.SetPaymentItems([new() { PackageId = Package }]);
        var errors = new List<string>();
        module.OnError += errors.Add;
        module.Initialize();
        stage.Game.StepSeconds(125);

        // Two attempts fit into 125 seconds, and each silent one is reported once.
        Assert.Equal((2, 2), (opened, errors.Count));
        Assert.All(errors, error => Assert.Equal("AppNotKnown", error));
    }

    private void ClickInStore(string button)
    {
        // Single also fails when two buttons share the name. The second afterwards lets the popup
        // close and the payment go on.
        stage.Click(stage.Popups.Get<StorePopup>()!.Node.GetAllInChildren<Button>().Single(control => control.Node.Name == button));
        stage.Game.StepSeconds(1);
    }
}
