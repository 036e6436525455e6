/*
 * Checks what rewards are made of, when they reach the account and how the popups present them.
 * PayOut books the rewards at once and opens a RewardPopup, and only when that is closed do the
 * callback and the boxes follow. The tests step through this chain with keys and read the amounts
 * from the labels. The others go through the game's own packages and look for missing icons,
 * amounts or kinds.
 */
namespace Pelorin.Tests.Shop;

public sealed class RewardTests
{
    private readonly PopupStage stage = new();

    private static RewardService Rewards => StartedGame.Get<RewardService>();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    [Fact]
    public void EveryPackageOfTheGameCanBePaidAndShown()
    {
        foreach (var package in Rewards.Rewards.Values)
        {
            Rewards.PayOutNoPopup(package.RewardIdentifier, RewardPopupSource.Gift);
            // Badges and size changers are left out, because they need no icon and amount of their
            // own.
            foreach (var reward in package.Rewards.Where(reward => reward.DisplayType is not (DisplayType.Badge or DisplayType.SizeChanger)))
            {
                Assert.NotNull(reward.GetIcon());
                // The first character must be a digit from 1 to 9, which rules out an empty text,
                // "0" and "x2".
                Assert.Matches("^[1-9]", reward.GetAmountString());
                // Holds both ways: a box has contents, and nothing else does.
                Assert.Equal(reward.IsLootbox(), reward.OwnRewards.Count > 0);
            }
        }

        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>Nobody ever sees what lies only in a box that nothing gives.</summary>
    [Fact]
    public void EveryKindOfPresentIsGivenSomewhere()
    {
        // Packages with "box_" in their name are contents of boxes, so a kind found only there
        // counts as missing.
        var given = Rewards.Rewards.Values.Where(package => !package.RewardIdentifier.Contains("box_")).SelectMany(package => package.Rewards);
        Assert.Empty(Enum.GetValues<RewardType>().Except(given.Select(reward => reward.Identifier)));
    }

    [Fact]
    public void ThePlayerOwnsItBeforeItIsShownAndOpensTheBoxesAfterwards()
    {
        var coins = Account.GetPlayerCoins();
        var hammers = Account.GetAvailableBoosters(BoosterType.Hammer);
        var stamps = Account.GetStamps();
        var wasSeen = false;
        Rewards.PayOut(
            [
                new(RewardType.SoftCurrency, 500, DisplayType.BaseCurrency),
                new(RewardType.Hammer, 1, DisplayType.SmallItem),
                new(RewardType.SoftCurrency, 100, DisplayType.BonusCurrency),
                new(RewardType.Hammer, 1, DisplayType.SmallItem),
                new(RewardType.IsBigPremiumItem, 1, DisplayType.SizeChanger),
                new(RewardType.Stamps, 3, DisplayType.SizeChanger),
                new(RewardType.AutomaticStartPowerups, 60, DisplayType.SmallItem),
                new(RewardType.HeartBox, 1, DisplayType.SmallItem),
            ],
            RewardPopupSource.PremiumShop,
            onRewardsGranted: () => wasSeen = true);
        // No step has been made since PayOut, so the goods are there before the popup has been
        // seen. 500 + 100 coins and 1 + 1 hammers are added up.
        Assert.Equal((coins + 600, hammers + 2), (Account.GetPlayerCoins(), Account.GetAvailableBoosters(BoosterType.Hammer)));
        Assert.Equal(stamps + 3, Account.GetStamps());

        stage.Game.StepSeconds(1);
        // Equal kinds are merged into one entry each, and the two size changers have none, so
        // eight rewards leave four amounts.
        Assert.Equal(["600", "2x", "60 min", "1x"], AmountsIn<RewardPopup>());
        Assert.False(wasSeen);

        stage.Strike(Key.Enter);
        stage.Game.StepSeconds(1);
        Assert.True(wasSeen);
        Assert.NotNull(stage.Popups.Get<LootboxPopup>());

        // Leaving the box early must not lose its contents: a second RewardPopup shows the one
        // thing that was in it.
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(4);
        Assert.Null(stage.Popups.Get<LootboxPopup>());
        Assert.EndsWith("min", Assert.Single(AmountsIn<RewardPopup>()));

        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenPopups());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABoxGoesAlsoWhenNothingTakesItsPlace(bool hasHandler)
    {
        var wasCalled = false;
        var box = new Reward(RewardType.GoldBox, 1, DisplayType.SmallItem);
        // Without a handler nobody opens a next popup, yet the box must still close by itself.
        // GiveOutReward is false, so that only the popup is tested.
        stage.Popups.OpenPopup<LootboxPopup, LootboxPopupData>(new(hasHandler ? () => wasCalled = true : null, box, GiveOutReward: false));
        stage.Game.StepSeconds(1);
        stage.Game.Tap();
        stage.Game.StepSeconds(6);

        Assert.Equal(hasHandler, wasCalled);
        Assert.False(stage.Popups.HasOpenPopups());
    }

    /// <summary>
    /// The amounts come in the order of the nodes, which the comparison with a list relies on.
    /// </summary>
    private IEnumerable<string> AmountsIn<T>() where T : PopupBase => stage.Popups.Get<T>()!.Node.GetAllInChildren<Label>()
        .Where(label => label.Node.Name == "amount")
        .Select(label => label.Text);
}
