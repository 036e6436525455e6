/*
 * Opens the popups for starting a level, buying lives, turns and boosters, and receiving rewards,
 * and passes them to Look under names made from the test case. Some are opened directly with their
 * data, others through the services that open them in the game. Tests that play inside a level
 * build a second PopupStage for the Minigame scene and work on that one. Account and Rewards are
 * looked up through StartedGame at each use, so they must not be used before a stage exists.
 */
namespace Pelorin.Tests.Ui;

/// <summary>The popups around levels, lives and rewards, at every shape of window.</summary>
public sealed class PlayPopupLookTests
{
    private readonly PopupStage stage = new();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static RewardService Rewards => StartedGame.Get<RewardService>();

    [Theory]
    [InlineData("Normal", DifficultyEnum.Normal)]
    [InlineData("Difficult", DifficultyEnum.Difficult)]
    [InlineData("VeryDifficult", DifficultyEnum.VeryDifficult)]
    [InlineData("AnimalTreatment", DifficultyEnum.Normal)]
    public void Start(string kind, DifficultyEnum difficulty)
    {
        TaughtPowerups.Teach();
        // The template with the most goals fills the popup as far as it can.
        var goals = StartedGame.Get<ConfigWrapper>().GetAllObjectiveTemplates().Select(row => row.ObjectiveData).MaxBy(data => data.Length)!;
        // Normal gets the last three goals, the other kinds all of them: of five goals, ^3..
        // leaves three and ^5.. leaves five. The kind decides this and not the difficulty, so
        // AnimalTreatment shows them all. The longest template needs at least three goals, or the
        // range throws.
        stage.Popups.OpenPopup<StartPopup, StartPopupData>(
            new() { LevelId = 1234, Difficulty = difficulty, ObjectiveDataFromConfig = goals[^(kind == "Normal" ? 3 : goals.Length)..] },
            overrides: PopupOverrides.WithPrefabName("LevelStartPopup" + kind));
        stage.Game.StepSeconds(1);
        stage.Popups.Node.GetInChildren<StartPopupPowerupButton>()!.Node.Get<Button>()!.Click();
        stage.Look("start-" + kind.ToLowerInvariant());
        // One goal has to speak of points, so for Normal it must be among the last three.
        Assert.Contains(stage.Popups.Node.GetAllInChildren<ObjectiveUI>(), goal => goal.Counter.Text.Contains("points"));
    }

    [Theory]
    [InlineData(BuyLifePopupSource.HeartButton, 4)]
    [InlineData(BuyLifePopupSource.PlayButton, 1)]
    public void BuyLives(BuyLifePopupSource source, int lives)
    {
        Account.SetPlayerCoins(1000);
        stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = lives, Source = source });
        // The source keeps the two pictures apart, as lives-heartbutton and lives-playbutton.
        stage.Look($"lives-{source}".ToLowerInvariant());
    }

    /// <summary>The last life went with the level, and there is no coin left.</summary>
    [Fact]
    public void BuyLivesInLevel()
    {
        // The level's stage is built before the coins are taken away, because Account asks
        // StartedGame for the service.
        var level = new PopupStage(SceneNames.Minigame);
        Account.SetPlayerCoins(0);
        level.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = 1, Source = BuyLifePopupSource.BubbleGame });
        level.Look("lives-level");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void BuyTurns(int refills)
    {
        var level = new PopupStage(SceneNames.Minigame);
        StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().BonusRefillItemUnlockId = 1;
        level.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new() { RefillAmount = refills });
        level.Look($"turns-{refills}");
    }

    [Theory]
    [InlineData("lives_single")]
    [InlineData("package_starter_1")]
    [InlineData("diamonds_5")]
    public void Reward(string package)
    {
        // The short package name ends both the product id and the picture's name, as in
        // reward-diamonds_5.
        Rewards.PayOutNoRewards("com.vostrel.pelorin." + package, RewardPopupSource.PremiumShop);
        stage.Game.StepSeconds(1);
        stage.Look("reward-" + package);
    }

    [Fact]
    public void Gift()
    {
        // Two rewards at once, with the header and content given as text keys, not as finished
        // texts.
        Rewards.OpenRewardPopup(
            [new(RewardType.SoftCurrency, 1500, DisplayType.SmallItem), new(RewardType.InfiniteLifes, 30, DisplayType.SmallItem)],
            RewardPopupSource.Gift,
            headerKey: "popup_start_title",
            contentKey: "popup_close_game_content");
        stage.Game.StepSeconds(1);
        stage.Look("reward-gift");
    }

    [Fact]
    public void End()
    {
        stage.Popups.OpenPopup<EndPopup>();
        stage.Look("end");
    }

    [Fact]
    public void MoreBoosters()
    {
        var level = new PopupStage(SceneNames.Minigame);
        var hammers = Account.GetAvailableBoosters(BoosterType.Hammer);
        // The service opens the popup by itself, and it is found on the level's stage below.
        // StartedGame therefore has to answer for that game, which is why the stage is built
        // first.
        StartedGame.Get<BoosterService>().ShowBuyBoosterPopup();
        level.Look("boosters");

        // They can't be bought one by one: nothing happens, and the popup stays.
        var popup = level.Popups.Get<BoosterPopup>()!;
        // Single throws unless exactly one button is the main choice.
        level.Click(popup.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Button);
        level.Game.StepSeconds(1);
        Assert.Equal((true, hammers), (popup.IsOpen, Account.GetAvailableBoosters(BoosterType.Hammer)));
    }

    [Fact]
    public void Lootbox()
    {
        Rewards.GiveLootboxWithoutRewardPopup(RewardType.GoldBox, 2);
        stage.Look("box");
        // The tap opens the box, and the second picture waits two seconds to show it open.
        stage.Game.Tap();
        stage.Look("box-open", afterSeconds: 2);
    }
}
