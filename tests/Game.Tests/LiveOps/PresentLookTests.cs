/*
 * Opens presents, offers and challenges on a PopupStage and hands each to Look under a name of its
 * own. A few tests check behaviour instead: when the coin counter moves, what a closed box gives
 * away, and that a popup asked for twice opens once. Services come from StartedGame, so they are
 * those of the game on the stage, and time passes only when the test steps it.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>Presents, offers and challenges at every shape of window.</summary>
public sealed class PresentLookTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case sees the popups or the account left by
    /// another.
    /// </summary>
    private readonly PopupStage stage = new();

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void DailyLogin(int day)
    {
        StartedGame.Get<DailyLoginRewardService>().GiveDailyRewardForDayInRow(day);
        stage.Look($"daily-login-{day}");
    }

    /// <summary>
    /// The account is paid at once, but the counter must lag behind until the popup is closed. Once
    /// it is, the counter shows the coins of the account.
    /// </summary>
    [Fact]
    public void CoinsOfAPresentAreCountedWhenItIsUnwrapped()
    {
        var counter = stage.Game.Runtime.FindNode("Coins")!.GetInChildren<Label>()!;
        var before = counter.Text;
        StartedGame.Get<DailyLoginRewardService>().CheckForReward();
        stage.Game.StepSeconds(2);
        Assert.Equal(before, counter.Text);

        stage.Popups.Get<DailyLoginBonusPopup>()!.OnClickClose();
        stage.Game.StepSeconds(1);
        Assert.Equal($"{StartedGame.Get<PlayerAccountService>().GetPlayerCoins()}", counter.Text);
        // Makes sure that the present held coins at all; without them the checks above would prove
        // nothing.
        Assert.NotEqual(before, counter.Text);
    }

    /// <summary>
    /// A box and 7 coins are paid together. Only the 7 may show in the counter at first; the lives
    /// in the box start when its own popup has been closed.
    /// </summary>
    [Fact]
    public void NothingTellsWhatIsInABoxUntilItIsOpened()
    {
        var buffs = StartedGame.Get<BuffService>();
        var counter = stage.Game.Runtime.FindNode("Coins")!.GetInChildren<Label>()!;
        var before = StartedGame.Get<PlayerAccountService>().GetPlayerCoins();
        var box = new Reward(RewardType.NormalBox, 50, DisplayType.SmallItem);
        StartedGame.Get<RewardService>().PayOut([box, new(RewardType.SoftCurrency, 7, DisplayType.SmallItem)], RewardPopupSource.Gift);
        stage.Game.StepSeconds(1.5);
        // The box must really hold endless lives, or the buff below would be inactive for lack of
        // them and not because it waits.
        Assert.Contains(box.OwnRewards, reward => reward.Identifier == RewardType.InfiniteLifes);
        Assert.False(buffs.IsBuffActive(BuffType.InfiniteLifes));
        Assert.Equal($"{before + 7}", counter.Text);

        // The popups come one after the other, first the list of rewards and then the box, and
        // each needs time to appear before it can be fetched and closed.
        stage.Popups.Get<RewardPopup>()!.OnClickClose();
        stage.Game.StepSeconds(1.5);
        stage.Popups.Get<LootboxPopup>()!.OnClickClose();
        stage.Game.StepSeconds(1.5);
        Assert.True(buffs.IsBuffActive(BuffType.InfiniteLifes));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(6)]
    public void HotDeal(int number)
    {
        stage.Popups.OpenPopup<HotDealsPopup, HotDealsPopupData>(Offers.SaturdayBasket($"com.vostrel.pelorin.hotdeal_{number}"));
        stage.Look($"hot-deal-{number}");
    }

    /// <summary>Enter still clicks the badge while its popup is loaded.</summary>
    [Fact]
    public void WhatIsAskedForTwiceIsOfferedOnce()
    {
        AskTwice<HotDealsPopup>(() => StartedGame.Get<HotDealsService>().OpenPopup(Offers.SaturdayBasket().Template));
        AskTwice<StarterPackagePopup>(() => StartedGame.Get<StarterPackagesService>().CheckAndHandleStarterPackage(forceShow: true));

        // Asks twice with no step between, so the second request comes while the first popup is
        // still on its way. A queued duplicate would open or be pending a second after the first
        // is closed.
        void AskTwice<T>(Action ask) where T : PopupBase
        {
            ask();
            ask();
            stage.Game.StepUntil(() => stage.Popups.Get<T>() is { IsOpen: true });
            stage.Popups.Get<T>()!.Close();
            stage.Game.StepSeconds(1);
            Assert.False(stage.Popups.HasOpenOrPendingPopups());
        }
    }

    [Fact]
    public void StarterPackages()
    {
        foreach (var package in StartedGame.Get<ConfigWrapper>().GetStarterPackagesConfig())
        {
            stage.Popups.OpenPopup<StarterPackagePopup, StarterPackagePopupData>(new(package));
            stage.Look("starter-" + package.StarterPackageId);
            // Closed without its animation, so that the next package is not looked at together
            // with this one.
            stage.Popups.Get<StarterPackagePopup>()!.ForceCloseInstant();
        }
    }

    [Fact]
    public void FirstPayment()
    {
        StartedGame.Get<FirstPaymentBonusService>().OpenPopup();
        stage.Look("first-payment");
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 1)]
    [InlineData(1, 2)]
    public void Challenge(int id, int watched)
    {
        // Offers.Challenge takes the watched count first and the id second, the other way round
        // from this test.
        stage.Popups.OpenPopup<StoryChallengeStartPopup, StoryChallengePopupData>(Offers.Challenge(watched, id));
        stage.Look($"challenge-{id}-{watched}");
    }

    [Fact]
    public void ChallengeWon()
    {
        stage.Popups.OpenPopup<StoryChallengeWonPopup, StoryChallengeWonPopupData>(new(1, Offers.Challenge(3).RewardIdentifier));
        stage.Look("challenge-won");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ChallengeLost(bool wasExtended)
    {
        // The popup is opened without data, so the progress has to be in the account before that.
        // Whether an extension was bought is the only difference between the two looks.
        StartedGame.Get<PlayerAccountService>().SetStoryChallengeProgress(new() { StoryChallengeId = 1, ExtensionBought = wasExtended });
        stage.Popups.OpenPopup<StoryChallengeLostPopup>();
        stage.Look(wasExtended ? "challenge-lost-again" : "challenge-lost");
    }
}
