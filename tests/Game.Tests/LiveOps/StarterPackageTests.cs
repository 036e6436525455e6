/*
 * Loses a level and checks when the starter package is offered, what declining or buying it does
 * to lives and boosters, and where the player ends up. Most of these tests go through LoseLevel,
 * which sets up the account, opens the BuyTurnsPopup and closes it, so that the offer is on screen
 * when it returns. The last two use games of their own, since they need several defeats or several
 * visits.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>The offer that stands between a lost level and the way home.</summary>
public sealed class StarterPackageTests
{
    private readonly PopupStage stage = new(SceneNames.Minigame);

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static PlayerLifeService Lives => StartedGame.Get<PlayerLifeService>();

    [Theory]
    [InlineData(2, 1)]
    [InlineData(1, 0)]
    public void WhoDeclinesLosesTheLevelOnce(int lives, int left)
    {
        LoseLevel(lives);
        var cross = Find(stage.Popups.Get<StarterPackagePopup>()!, "close");
        // The button is kept and clicked twice in a row, with no frame between. The second click
        // must not cost another life.
        cross.Click();
        cross.Click();
        // A started level of -1 means that none is open any more, so the defeat has been settled.
        Assert.Equal((left, -1), (Lives.CurrentLifeAmount, Account.GetStartedLevel()));
        // Without a life the player is asked to buy one; with one left, the way leads home.
        if (left == 0)
        {
            stage.Game.StepSeconds(1);
            Assert.NotNull(stage.Popups.Get<BuyLifePopup>());
        }
        else
        {
            stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        }
    }

    [Fact]
    public void WhoBuysIsAskedAgainAndMayGoOn()
    {
        // Read before the purchase, because the package adds three hammers to whatever is there.
        var hammers = Account.GetAvailableBoosters(BoosterType.Hammer);
        LoseLevel(lives: 2);
        stage.Click(Find(stage.Popups.Get<StarterPackagePopup>()!, "green"));
        stage.Game.StepUntil(() => stage.Popups.Get<StorePopup>() is { IsOpen: true });
        stage.Game.StepSeconds(0.3);
        stage.Click(Find(stage.Popups.Get<StorePopup>()!, "green"));
        stage.Game.StepSeconds(4);

        // The player is back at the question whether to buy turns. The level is not lost yet, so
        // both lives are still there, and the next package has taken the place of the one bought.
        Assert.NotNull(stage.Popups.Get<BuyTurnsPopup>());
        Assert.Null(stage.Popups.Get<StarterPackagePopup>());
        Assert.Equal((2, hammers + 3), (Lives.CurrentLifeAmount, Account.GetAvailableBoosters(BoosterType.Hammer)));
        Assert.Equal("doctors-bag", StartedGame.Get<StarterPackagesService>().GetCurrentlyAvailableStarterPackage()!.StarterPackageId);
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Without a store the level is lost as if there had never been an offer.</summary>
    [Fact]
    public void NobodyIsStuckWithoutAStore()
    {
        // Has to be set before LoseLevel, which already decides about the offer when it closes the
        // BuyTurnsPopup.
        stage.Game.Runtime.Platform.Network.Override = Reachability.None;
        LoseLevel(lives: 2);
        Assert.Null(stage.Popups.Get<StarterPackagePopup>());
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        Assert.Equal(1, Lives.CurrentLifeAmount);
    }

    [Fact]
    public void NothingElseIsOfferedOnTheWayHome()
    {
        // Cutscenes and daily login are marked as done, so that they bring no popups of their own
        // at home.
        Account.SetFinishedCutscenes([0, 1, 2]);
        Account.SetDailyLoginWasNeverRewarded(false);
        Account.SetDailyLoginDates([TestClock.UtcNow.Date]);
        LoseLevel(lives: 2);
        Find(stage.Popups.Get<StarterPackagePopup>()!, "close").Click();
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
        stage.Game.StepSeconds(5);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());
    }

    [Fact]
    public void EveryOtherLostLevelBringsTheOffer()
    {
        var level = new PlayedLevel();
        // Range takes a start and a count, so these are levels 2 to 13, and level 1 remains to be
        // played.
        Account.SetFinishedLevels([.. Enumerable.Range(2, 12)]);
        StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().LastChanceDurationSeconds = 0.3f;
        // The three defeats run one after the other in the same game, and each result depends on
        // the defeats before it.
        Assert.Equal([true, false, true], new[] { 1, 2, 3 }.Select(_ => IsOfferedAfterDefeat()));

        bool IsOfferedAfterDefeat()
        {
            StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
            level.Game.StepSeconds(3);
            level.Rest();
            PlayedLevel.Rules.CheatGameOver();
            var popups = StartedGame.Get<PLPopupService>();
            level.Game.StepUntil(() => popups.Get<BuyTurnsPopup>() is { IsOpen: true });
            popups.Get<BuyTurnsPopup>()!.GiveUp();
            level.Game.StepSeconds(1);
            var offer = popups.Get<StarterPackagePopup>();
            offer?.OnClickClose();
            // The next defeat may begin only when this level is over and the loading screen has
            // gone.
            level.Game.StepUntil(() => level.IsOver && !StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
            return offer != null;
        }
    }

    [Fact]
    public void EachVisitBringsOneOffer()
    {
        using var player = new DailyPlayer(new(2027, 1, 8, 9, 0, 0, DateTimeKind.Utc));
        player.Arrive();
        Account.SetFinishedLevels([.. Enumerable.Range(1, 12)]);
        Account.SetLatestPackageOffer(new("first-aid-kit", player.Now.AddHours(20)));
        player.Sleep();
        Assert.Equal([typeof(StarterPackagePopup)], OffersOf(player.Arrive()));
        Assert.Equal([typeof(FirstPaymentBonusPopup)], OffersOf(player.Arrive()));
        // From now on the player counts as one who pays, and the deals take the place of the bonus
        // for a first payment.
        Account.SetIsPaymentUser(true);
        Assert.Equal([typeof(HotDealsPopup)], OffersOf(player.Arrive()));

        // Keeps the three kinds of offers and ignores other popups of the visit.
        static IEnumerable<Type> OffersOf(IEnumerable<Type> popups) =>
            popups.Intersect([typeof(StarterPackagePopup), typeof(HotDealsPopup), typeof(FirstPaymentBonusPopup)]);
    }

    /// <summary>
    /// The offer and the level that was started are set before the popup opens, because closing it
    /// settles both. Two lives go in, and declining the offer later leaves one.
    /// </summary>
    private void LoseLevel(int lives)
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 12)]);
        Account.SetLatestPackageOffer(new("first-aid-kit", TestClock.UtcNow));
        Account.SetStartedLevel(13);
        Lives.CurrentLifeAmount = lives;
        stage.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new());
        stage.Game.StepSeconds(1);
        Find(stage.Popups.Get<BuyTurnsPopup>()!, "close").Click();
        stage.Game.StepSeconds(1);
    }

    /// <summary>
    /// Single throws if the popup has no button of that name or more than one, so a wrong button is
    /// never clicked unnoticed.
    /// </summary>
    private static Button Find(PopupBase popup, string name) => popup.Node.GetAllInChildren<Button>().Single(button => button.Node.Name == name);
}
