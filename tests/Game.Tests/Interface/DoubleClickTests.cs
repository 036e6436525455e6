/*
 * Opens popups and clicks or strikes keys too early, twice or after a pause, then checks by a
 * counter, by the player's diamonds and lives or by the popups still open that one intention had
 * one effect. The large test hands lists of openings to Try, which opens each popup anew for each
 * button and pause, lets ClickTooOften do the clicking and returns to the starting scene through
 * Tidy. The other tests play out single situations with exact times. All of them work on the
 * shared stage, which must be assigned before the helpers are called.
 */
using System.Numerics;
using Pelorin.Miscellaneous;
using Vostrel.FullscreenPopups;
using SheetsOfGame = Vostrel.Services.Configuration.Config;

namespace Pelorin.Tests.Ui;

/// <summary>Impatient players click before a popup stands, and twice. Each button of each popup then does one thing, and nothing else is hit.</summary>
public sealed class DoubleClickTests
{
    /// <summary>
    /// In frames, and included: Try uses the pauses 0 to 9, so every button is tried ten times.
    /// </summary>
    private const int LongestPause = 9;

    /// <summary>
    /// Left out of the check for completeness at the end of the large test.
    /// </summary>
    private static readonly Type[] OfDevelopers = [typeof(Pelorin.CheatTool.CheatPopup), typeof(CreateLevelDataPopup)];

    /// <summary>
    /// Buttons that already have a handler. Without this, a button met in several attempts would
    /// raise clicks more than once for a single click.
    /// </summary>
    private readonly HashSet<Button> counted = [];
    private PopupStage stage = null!;
    /// <summary>
    /// Rises for a click on any counted button, not only the one aimed at, so a hit on something
    /// else shows as well.
    /// </summary>
    private int clicks;

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    /// <summary>
    /// The three lists share one set of popup types that were really opened. It is filled from the
    /// popups themselves, not from the lists, so an opening that brings up a different popup than
    /// expected does not hide a gap.
    /// </summary>
    [Fact]
    public void EveryButtonOfEveryPopupDoesOneThing()
    {
        var tried = new HashSet<Type>();
        Try(SceneNames.Environment, tried,
        [
            () => StartedGame.Get<PLPaymentService>().OnShowBankWindow(CurrencyType.Coins),
            () => stage.Popups.OpenPopup<PiggyBankPopup>(),
            () => stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(
                new() { AllowAction = () => { }, CancelAction = () => { }, ShowCloseButton = true }),
            () => stage.Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new() { AllowAction = () => { }, CancelAction = () => { } }),
            () => stage.Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new()),
            () => StartedGame.Get<StarterPackagesService>().ShowStarterPackagePopup(),
            () => stage.Popups.OpenPopup<Popup, PopupData>(new("Hello", "")),
            () => stage.Popups.ShowSimplePopup(new() { Buttons = [new SubmitButtonData(), new DeclineButtonData()] }),
            () =>
            {
                stage.Game.Runtime.Platform.Network.Override = Reachability.None;
                stage.Popups.OpenPopup<ConnectionErrorPopup>();
            },
            () => stage.Popups.OpenPopup<SettingsPopup>(),
            () => StartedGame.Get<UserAccountDeletionService>().OpenDefaultPopup(),
            () => stage.Popups.OpenPopup<UserAccountDeletionSuccessPopup, BasePopupData>(new() { Buttons = [new SubmitButtonData()] }),
            () => stage.Popups.OpenPopup<UserAccountDeletionErrorPopup, BasePopupData>(new() { Buttons = [new SubmitButtonData()] }),
            () => stage.Popups.OpenPopup<TransferPopup>(),
            () => stage.Popups.OpenPopup<EvaluationPopup>(),
            () => stage.Popups.OpenPopup<PLNewsPopup, NewsPopupData>(new() { Url = "https://clinic.example" }),
            () => stage.Popups.OpenPopup<PaymentEventPopup, PaymentEventPopupData>(new(new() { EventId = "postcard" }, "")),
            () => stage.Popups.OpenPopup<EndPopup>(),
            () => stage.Popups.OpenPopup<ContentFinishedPopup, ContentFinishedPopupData>(
                new(default), overrides: PopupOverrides.WithPrefabName($"{default(ContentProgressType)}Popup")),
            () => stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = 1 }),
            () => stage.Popups.OpenPopup<NoPaymentPopup>(),
            () => stage.Popups.OpenPopup<PaymentWaitPopup, PaymentWaitPopupData>(new()),
            () => stage.Popups.OpenPopup<StorePopup, StorePopupData>(
                new(new("", Price: 1, "€1", "A bone", Description: "", "EUR"), Buy: () => { }, Closed: () => { })),
            () => OpenWithPatient(levelsWon: 2, treatments => treatments.OpenStartPopup()),
            () => OpenWithPatient(levelsWon: 1, treatments => treatments.OpenLostPopup()),
            () => OpenWithPatient(levelsWon: 6, treatments => treatments.OpenWonPopup()),
            () => OpenWithPatient(levelsWon: 0, treatments => treatments.OpenTutorialpopup()),
            () => OpenWithPatient(levelsWon: 0, treatments => treatments.OpenAlbumPopup(-1)),
            () =>
            {
                // Openings before this one treat a patient on the same account, so the lock is set
                // here and not taken for granted.
                Account.SetAnimalTreatmentUnlocked(false);
                StartedGame.Get<AnimalTreatmentService>().OpenTeaserPopup();
            },
            () => StartedGame.Get<RewardService>().GiveLootboxWithoutRewardPopup(RewardType.HeartBox, 1),
            () => StartedGame.Get<RewardService>().PayOut([new(RewardType.SoftCurrency, 1, DisplayType.SmallItem)], RewardPopupSource.Gift),
            () => StartedGame.Get<SDKConsentService>().ShowConsentPopup(),
            () => StartedGame.Get<SDKConsentService>().ShowAndroidPopupWithHighlight([SDKIdentifier.Adjust]),
            () => StartedGame.Get<StartPopupService>().ShowPopup(),
            TaskPopup.Enqueue,
            () => StartedGame.Get<EnvironmentService>().GetCurrentPLAssets().First(thing => thing.Data.Name == "Foyer/sofa").OpenChangeVariantPopup(canCancel: true),
            () => stage.Popups.OpenPopup<StorylinePopup, StorylinePopupData>(
                new(SheetsOfGame.Get<StorylinesTemplate>(ConfigIds.StorylinesTemplate, 1)!, 0, 0, 0, 1, () => { })),
            () => StartedGame.Get<DailyLoginRewardService>().GiveDailyRewardForDayInRow(1),
            () => StartedGame.Get<FirstPaymentBonusService>().OpenPopup(),
            () => stage.Popups.OpenPopup<HotDealsPopup, HotDealsPopupData>(Offers.SaturdayBasket()),
            () => stage.Popups.OpenPopup<StoryChallengeStartPopup, StoryChallengePopupData>(Offers.Challenge(watched: 1)),
            () => stage.Popups.OpenPopup<StoryChallengeWonPopup, StoryChallengeWonPopupData>(new(1, Offers.Challenge(3).RewardIdentifier)),
            () => stage.Popups.OpenPopup<StoryChallengeLostPopup>(),
        ]);
        Try(SceneNames.Environment, tried,
        [
            OpenInSeason(() => stage.Popups.OpenPopup<SeasonpassPopup>()),
            OpenInSeason(() => stage.Popups.OpenPopup<SeasonpassStartPopup>()),
            OpenInSeason(() => stage.Popups.OpenPopup<SeasonpassEndPopup, SeasonpassEndPopupData>(new("winter"))),
            OpenInSeason(() => stage.Popups.OpenPopup<SeasonpassBuyRankPopup, SeasonpassBuyRankPopupData>(new(1))),
            OpenInSeason(() => SeasonpassBuyTrackPopup.Open(SeasonpassTrack.Diamond)),
        ]);
        Try(SceneNames.Minigame, tried,
        [
            () => stage.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new()),
            () => stage.Popups.OpenPopup<BoosterPopup>(),
            () => OpenWithPatient(levelsWon: 1, treatments => treatments.OpenWarningPopup()),
            () => stage.Popups.OpenPopup<BoosterOfferPopup, BoosterOfferPopupData>(
                new() { RewardIdentifier = "com.vostrel.pelorin.booster_offer_1", BoosterReward = new(RewardType.Hammer, 8, DisplayType.BigItem) }),
            () => stage.Popups.OpenPopup<TutorialPopup, TutorialPopupData>(new() { TutorialData = new("dynamite", 2) }),
        ]);

        // Whoever adds a popup class to this assembly makes the test fail until an opening for it
        // stands in one of the lists above or its type is in OfDevelopers.
        var all = typeof(PopupBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(PopupBase)) && !type.IsAbstract);
        Assert.Empty(all.Except(tried).Except(OfDevelopers));
    }

    /// <summary>A popup that comes by itself has to be noticed first; one that the player has asked for can be used at once.</summary>
    [Fact]
    public void TapsMeantForWhatWasThereBeforeChooseNothing()
    {
        stage = new();
        stage.Popups.OpenPopup<AllowCancelPopup, AllowCancelPopupData>(new() { AllowAction = () => stage.Popups.EnqueuePopup<NoPaymentPopup>() });
        // Measured once, right after the opening, and used for each press in this test.
        var place = HeadlessHost.PlaceOf(FindButtons(stage.Popups.Get<AllowCancelPopup>()!).First(button => button.Node.Name == "green"));
        stage.Game.StepSeconds(0.4);
        // Pressed 0.4 seconds after the opening and let go at 0.7. The click that follows at once
        // does work, so it is the moment of the press that decides, not that of the release.
        stage.Game.Host.Press(place);
        stage.Game.StepSeconds(0.3);
        stage.Game.Host.Release(place);
        Assert.False(stage.Popups.IsOpenOrPending<NoPaymentPopup>());

        Click(place);
        stage.Game.StepUntil(() => stage.Popups.Get<NoPaymentPopup>() != null);
        // The player asked for this popup, so it must stand after a quarter of a second, while the
        // first one still refused a press after 0.4.
        stage.Game.StepSeconds(0.25);
        Assert.True(stage.Popups.Get<NoPaymentPopup>()!.IsOpen);
    }

    /// <summary>
    /// A price stays closed to clicks for a while after its popup is open, longer than the opening
    /// itself takes. The diamonds show whether a click has paid.
    /// </summary>
    [Fact]
    public void NobodyBuysWhatTheyCannotHaveReadYet()
    {
        stage = new();
        Account.SetPlayerDiamonds(500);
        OpenWithPatient(levelsWon: 1, treatments => treatments.OpenLostPopup());
        var popup = stage.Popups.Get<AnimalTreatmentLostPopup>()!;
        stage.Game.StepUntil(() => popup.IsOpen);
        var price = FindButtons(popup).First(button => button.Node.Name == "price");
        stage.Click(price);
        Assert.Equal(500, Account.GetPlayerDiamonds());

        // The same click half a second later must pay, or the first check would also pass with a
        // button that never works.
        stage.Game.StepSeconds(0.5);
        stage.Click(price);
        Assert.NotEqual(500, Account.GetPlayerDiamonds());
    }

    [Fact]
    public void PresentsOpenHoweverFastTheyAreTapped()
    {
        stage = new();
        StartedGame.Get<RewardService>().PayOut([new(RewardType.NormalBox, 1, DisplayType.SmallItem)], RewardPopupSource.Gift);
        stage.Game.StepSeconds(1);
        var place = HeadlessHost.PlaceOf(FindButtons(stage.Popups.Get<RewardPopup>()!)[0]);
        // The condition does the tapping and lets 0.1 seconds pass each time it is asked.
        // StepUntil's limit therefore counts rounds of tapping here, not seconds, and fails the
        // test if a popup is left after all of them.
        stage.Game.StepUntil(() =>
        {
            Click(place);
            stage.Game.StepSeconds(0.1);
            return !stage.Popups.HasOpenOrPendingPopups();
        });
    }

    /// <summary>The present goes only behind the list of what was in it, and no tap on that list has anything to do with it.</summary>
    [Fact]
    public void WhoeverTapsThePresentsContentsTooSoonTapsOnceMore()
    {
        stage = new();
        StartedGame.Get<RewardService>().GiveLootboxWithoutRewardPopup(RewardType.HeartBox, 1);
        stage.Game.StepSeconds(1);
        // Opens the present, which takes a tap in the middle of the screen.
        stage.Game.Tap();
        stage.Game.StepUntil(() => stage.Popups.Get<RewardPopup>() != null);
        stage.Game.StepSeconds(0.4);
        var contents = stage.Popups.Get<RewardPopup>()!;
        var place = HeadlessHost.PlaceOf(FindButtons(contents)[0]);
        Click(place);
        // The tap 0.4 seconds after the list appeared came too soon: the list goes on opening and
        // does not close.
        Assert.True(contents.IsOpening);

        // A good 0.7 seconds after it appeared, the list takes the tap. Both taps go to the same
        // place, so only the time makes the difference.
        stage.Game.StepSeconds(0.3);
        Click(place);
        Assert.True(contents.IsClosing);
    }

    /// <summary>
    /// The first tap opens the shop and the others land on a price in it. A click takes two frames
    /// besides the pause, so with seven taps the last comes 6 × (2 frames + 0.1 seconds), or 0.8
    /// seconds at 60 frames a second, after the first.
    /// </summary>
    [Theory]
    [InlineData(2, 0.4)]
    [InlineData(7, 0.1)]
    public void WhoeverTapsAnEmptyPowerupAgainBuysNothing(int taps, double pause)
    {
        var place = FindEmptyPowerup();
        for (; taps > 0; taps--)
        {
            Click(place);
            stage.Game.StepSeconds(pause);
        }

        Assert.Equal(500, Account.GetPlayerDiamonds());
        Assert.True(stage.Popups.Get<PremiumShopPopup>()!.IsOpen);

        // Shows that the place really holds a price: after a rest of 0.3 seconds more, the same
        // tap buys.
        stage.Game.StepSeconds(0.3);
        Click(place);
        Assert.NotEqual(500, Account.GetPlayerDiamonds());
    }

    /// <summary>The game hears of them all at once, when the shop is there and nobody has seen it yet.</summary>
    [Fact]
    public void TapsFromWhileTheMachineWasBusyBuyNothing()
    {
        var place = FindEmptyPowerup();
        Click(place);
        for (var taps = 0; taps < 2; taps++)
        {
            // No frame is stepped between these calls, so both taps wait in the queue until
            // StepToNextPicture takes them up.
            stage.Game.Runtime.Input.Queue.Press(PointerButton.Primary, place);
            stage.Game.Runtime.Input.Queue.Release(PointerButton.Primary, place);
        }

        stage.Game.Runtime.StepToNextPicture(2);
        stage.Game.StepSeconds(0.5);
        Assert.Equal(500, Account.GetPlayerDiamonds());
        Assert.True(stage.Popups.Get<PremiumShopPopup>()!.IsOpen);
    }

    /// <summary>It shows the shop late, to players who wonder whether their tap has counted.</summary>
    [Fact]
    public void WhoeverTapsAgainAfterAStandstillBuysNothing()
    {
        var place = FindEmptyPowerup();
        Click(place);
        // One single frame that lasts 0.8 seconds. Much time passes for the game while the player
        // sees one picture, so the wait before a price can be used must not be over through this
        // frame alone.
        stage.Game.Host.Step(frames: 1, frameSeconds: 0.8);
        stage.Game.StepSeconds(0.1);
        Click(place);
        Assert.Equal(500, Account.GetPlayerDiamonds());
        Assert.True(stage.Popups.Get<PremiumShopPopup>()!.IsOpen);
    }

    /// <summary>Crosses lie over signs that open the next popup, and in levels over the board.</summary>
    [Fact]
    public void ADoubleClickOnACrossReachesNothingBelow()
    {
        stage = new();
        var canvas = new UiNode("canvas").Spawn();
        canvas.Add(new ScreenCanvas { Layer = Layer.OverworldInterface, Order = 1000 });
        // Only this button is counted, and it fills the canvas. Clicks on the cross therefore
        // leave the counter at 0, and whatever gets through to below raises it.
        Count([new UiNode("below", canvas).Stretch().Add(new Button())]);
        stage.Popups.OpenPopup<EndPopup>();
        stage.Game.StepSeconds(1);
        var place = HeadlessHost.PlaceOf(FindButtons(stage.Popups.Get<EndPopup>()!).First(button => button.Node.Name == "close"));
        Click(place);
        stage.Game.StepSeconds(0.4);
        // The popup is already gone, so nothing visible covers the button any more, and still the
        // second click must not reach it.
        Assert.False(stage.Popups.HasOpenPopups());
        Click(place);
        Assert.Equal(0, clicks);

        // The protection has to end: about half a second later a click at the same place reaches
        // the button.
        stage.Game.StepSeconds(0.5);
        Click(place);
        Assert.Equal(1, clicks);
    }

    /// <summary>Or nobody who clicks like that could open the menu, nor take a booster in hand, least of all on a slow machine.</summary>
    [Theory]
    [InlineData(9, 1 / 60.0)]
    [InlineData(1, 0.4)]
    public void ADoubleClickBesideTheBoardCountsOnce(int frames, double frameSeconds)
    {
        stage = new(SceneNames.Minigame);
        stage.Game.StepSeconds(1);
        var pause = HeadlessHost.PlaceOf(stage.Game.Runtime.FindNode("pause")!.GetInChildren<Button>()!);
        Click(pause);
        // Either nine frames of a sixtieth, 0.15 seconds together, or one slow frame of 0.4
        // seconds.
        stage.Game.Host.Step(frames, frameSeconds);
        Click(pause);
        stage.Game.StepSeconds(0.5);
        // Had the second click counted too, it would have shut the menu again, and this node would
        // not be found.
        Assert.NotNull(stage.Game.Runtime.FindNode("music"));
    }

    /// <summary>The key treats the patient, for which a life is missing, and would pay for one at once.</summary>
    [Fact]
    public void WhoeverStrikesEnterTwiceBuysNothing()
    {
        stage = new();
        // Enough for a life, as the last strike shows, so it is not a lack of coins that keeps the
        // second one from buying.
        Account.SetPlayerCoins(5000);
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 0;
        OpenWithPatient(levelsWon: 1, treatments => treatments.OpenStartPopup());
        stage.Game.StepSeconds(1.5);
        stage.Strike(Key.Enter);
        // Goes on in the very frame in which the popup is open, the earliest moment at which it
        // could take the key.
        stage.Game.StepUntil(() => stage.Popups.Get<BuyLifePopup>() is { IsOpen: true });
        stage.Strike(Key.Enter);
        Assert.Equal(0, StartedGame.Get<PlayerLifeService>().CurrentLifeAmount);

        stage.Game.StepSeconds(0.5);
        stage.Strike(Key.Enter);
        Assert.Equal(1, StartedGame.Get<PlayerLifeService>().CurrentLifeAmount);
    }

    /// <summary>The key closes what the shop has brought. Below it the popup of the level waits, and would begin that.</summary>
    [Fact]
    public void WhoeverStrikesEnterTwiceUsesNothingBelow()
    {
        stage = new();
        StartedGame.Get<StartPopupService>().ShowPopup();
        stage.Game.StepSeconds(1);
        StartedGame.Get<RewardService>().PayOut([new(RewardType.SoftCurrency, 1, DisplayType.SmallItem)], RewardPopupSource.PremiumShop);
        stage.Game.StepSeconds(1);
        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(0.3);
        stage.Strike(Key.Enter);
        // The first strike closed the reward. The second came 0.3 seconds later, with the popup of
        // the level in front, and must leave that open.
        Assert.True(stage.Popups.Get<RewardPopup>() == null && stage.Popups.Get<StartPopup>()!.IsOpen);

        // With 0.2 seconds more the same key begins to close it, so it was only held off for a
        // time.
        stage.Game.StepSeconds(0.2);
        stage.Strike(Key.Enter);
        Assert.True(stage.Popups.Get<StartPopup>()!.IsClosing);
    }

    /// <summary>The list would come a second time, over the cutscene that was bought in it.</summary>
    [Fact]
    public void WhoeverStrikesEnterAfterAClickOpensNothingTwice()
    {
        stage = new();
        Click(HeadlessHost.PlaceOf(stage.Game.Runtime.FindNode("tasks")!.Get<Button>()!));
        // Comes right after the click, before the list stands, when the key could still set off
        // the button just clicked.
        stage.Strike(Key.Enter);
        stage.Game.StepUntil(() => stage.Popups.Get<TaskPopup>() is { IsOpen: true });
        // A second list waiting behind this one would come up now, and the check a second later
        // would find it open or pending.
        stage.Popups.Get<TaskPopup>()!.Close();
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());
    }

    /// <summary>A tap on it opens the shop, with a price at the same place.</summary>
    private Vector2 FindEmptyPowerup()
    {
        // Lessons, diamonds and powerups are set before the popup is shown. The tests compare with
        // the 500 diamonds given here, so change the number in both places.
        stage = new();
        TaughtPowerups.Teach();
        Account.SetPlayerDiamonds(500);
        Account.SetStartPopupPowerups([new(-99, StartPopupPowerupType.Dynamite)]);
        StartedGame.Get<StartPopupService>().ShowPopup();
        // Lets the popup come to rest, because the place is measured once and then used for all
        // taps, also for those that fall on the shop.
        stage.Game.StepSeconds(1.5);
        return HeadlessHost.PlaceOf(stage.Game.Runtime.FindAll<StartPopupPowerupButton>().First(button => button.Type == StartPopupPowerupType.Dynamite));
    }

    /// <summary>At its top, where the list stands still.</summary>
    private static Action OpenInSeason(Action open) => () =>
    {
        var season = StartedGame.Get<SeasonpassService>();
        // An opening is repeated for each button and pause. Once a season is active, this is
        // skipped, so the points do not pile up from one attempt to the next.
        if (!season.HasActiveSeason)
        {
            season.CheckForNewSeason();
            season.AwardPoints(1000);
        }

        open();
    };

    /// <summary>
    /// Opens every popup once for each of its buttons and each pause, so one with three buttons is
    /// opened 3 × 10 = 30 times. A fresh popup each time keeps one attempt from spoiling the next.
    /// </summary>
    private void Try(string scene, HashSet<Type> tried, Action[] openings)
    {
        stage = new(scene);
        // Clicks may bring up further popups. Their buttons are counted as they open, the inactive
        // ones too, so that a second click landing on one of them is noticed.
        stage.Popups.PopupOpening += popup => Count(popup.Node.GetAllInChildren<Button>(includeInactive: true));
        TaughtPowerups.Teach();
        foreach (var open in openings)
        {
            // How many buttons there are is known only once the popup is open. Starting with 1
            // lets the first round run; a popup without buttons sets it to 0 and is left after its
            // ten openings.
            for (var (button, buttons) = (0, 1); button < buttons; button++)
            {
                for (var pause = 0; pause <= LongestPause; pause++)
                {
                    var popup = Open(open);
                    tried.Add(popup.GetType());
                    buttons = FindButtons(popup).Count;
                    if (buttons > 0)
                    {
                        ClickTooOften(popup, button, pause);
                    }

                    Tidy(scene);
                }
            }
        }
    }

    /// <summary>
    /// The treatment is set up anew at every attempt, since a button tried before may have changed
    /// it.
    /// </summary>
    private static void OpenWithPatient(int levelsWon, Action<AnimalTreatmentService> open)
    {
        TreatedPatient.Treat(1, levelsWon);
        open(StartedGame.Get<AnimalTreatmentService>());
    }

    /// <summary>
    /// Coins, diamonds, stars and lives are reset first, because the buttons spend them and later
    /// attempts need the same means. The opening must make its popup the current one at once: it is
    /// read without a frame between.
    /// </summary>
    private PopupBase Open(Action open)
    {
        Account.SetPlayerCoins(5000);
        Account.SetPlayerDiamonds(500);
        Account.SetPlayerStars(0);
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 3;
        open();
        return (PopupBase)stage.Popups.GetModule().CurrentPopup!;
    }

    /// <summary>
    /// Clicks once while the popup is still coming, which must do nothing, and then twice once it
    /// stands, which must do exactly one thing. The pause serves both parts: as the delay before
    /// the early click and as the gap between the two later ones.
    /// </summary>
    private void ClickTooOften(PopupBase popup, int index, int pause)
    {
        clicks = 0;
        // Takes in the whole scene and not just the popup, so a click that falls through to a
        // button below is counted.
        Count(stage.Game.Runtime.FindAll<Button>());
        stage.Game.Host.Step(pause);
        var button = FindButtons(popup)[index];
        Click(HeadlessHost.PlaceOf(button));
        Assert.True(clicks == 0, $"{popup.Node.Name} reacts to {button.Node.Name} before it stands.");

        stage.Game.StepUntil(() => popup.IsOpen);
        // A price takes clicks later than other buttons do, as NobodyBuysWhatTheyCannotHaveReadYet
        // checks, so it is given twice the time.
        stage.Game.StepSeconds(button.Node.Name == "price" ? 0.6 : 0.3);
        // Measured again, since the popup may have moved while it was opening.
        var place = HeadlessHost.PlaceOf(button);
        Click(place);
        stage.Game.Host.Step(pause);
        Click(place);
        Assert.True(clicks == 1, $"{popup.Node.Name} does {clicks} things for two clicks on {button.Node.Name}, {pause} frames apart.");
    }

    /// <summary>Takes two frames.</summary>
    private void Click(Vector2 place)
    {
        // Press and release are queued together and so reach the game in the same frame, unlike in
        // StartedGame.Tap, which steps between them.
        var input = stage.Game.Runtime.Input.Queue;
        input.Press(PointerButton.Primary, place);
        input.Release(PointerButton.Primary, place);
        stage.Game.Host.Step(2);
    }

    private void Count(IEnumerable<Button> buttons)
    {
        // Add returns false for a button already in the set, so each gets one handler however
        // often it is passed in.
        foreach (var button in buttons.Where(counted.Add))
        {
            button.Clicked += () => clicks++;
        }
    }

    /// <summary>
    /// Try uses the number of these and ClickTooOften an index into them, each time from a newly
    /// opened popup. Their order must therefore be the same at every opening, or some button is
    /// left out.
    /// </summary>
    private static List<Button> FindButtons(PopupBase popup) => popup.Node.GetAllInChildren<Button>().FindAll(button => button.CanHaveFocus);

    /// <summary>Back to where the next popup is opened.</summary>
    private void Tidy(string scene)
    {
        // The list is read again in every round, so a popup that comes up through the closing of
        // another is closed too.
        while (stage.Popups.GetActivePopups() is [.., var last])
        {
            last.ForceCloseInstant();
        }

        // Some buttons lead to another scene. Without the way back, the next popup would be opened
        // in the wrong one.
        if (StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive)
        {
            var isBack = false;
            // Set before the change begins, so the end of it cannot be missed. It is an assignment
            // and replaces a handler that was there before.
            StartedGame.Get<PelorinSceneService>().OnSceneChangeFadeInComplete = () => isBack = true;
            StartedGame.Get<PelorinSceneService>().ChangeScene(scene);
            stage.Game.StepUntil(() => isBack);
        }
    }
}
