/*
 * Opens the popups around playing a level in a started game and hands each one to the stage's
 * Look, which draws it in several window sizes and fails where a text overflows. xUnit builds a
 * new instance for each test case, so each case has its own stage and game. Account and Rewards
 * are looked up at each use from the started game, which the stage field has set up by then. The
 * tests differ only in the state and input they prepare before looking.
 */
using Assets.Scripts.UI.Popups;
using Pelorin.Manager.Popup;
using Pelorin.Payment;
using Pelorin.PelorinConfig;
using Pelorin.Tests.Framework;
using Pelorin.Tests.Overworld;
using Pelorin.UI;
using Pelorin.UI.Popups;
using Vostrel.Engine.Interface;
using Vostrel.Services.SdkConsent;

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
        // The template with the most objectives gives the fullest popup.
        var goals = StartedGame.Get<ConfigWrapper>().GetAllObjectiveTemplates().Select(row => row.ObjectiveData).MaxBy(data => data.Length)!;
        // The normal popup gets the last three objectives, the others the whole list: of five,
        // ^3.. leaves the third to the fifth, and ^5.. leaves all. A longest list of fewer than
        // three would throw here.
        stage.Popups.OpenPopup<StartPopup, StartPopupData>(
            new() { LevelId = 1234, Difficulty = difficulty, ObjectiveDataFromConfig = goals[^(kind == "Normal" ? 3 : goals.Length)..] },
            overrides: PopupOverrides.WithPrefabName("LevelStartPopup" + kind));
        stage.Game.StepSeconds(1);
        // The picture shows the popup after its first powerup button has been clicked.
        stage.Popups.Node.GetInChildren<StartPopupPowerupButton>()!.Node.Get<Button>()!.Click();
        stage.Look("start-" + kind.ToLowerInvariant());
    }

    [Theory]
    [InlineData(BuyLifePopupSource.HeartButton, 4)]
    [InlineData(BuyLifePopupSource.PlayButton, 1)]
    public void BuyLives(BuyLifePopupSource source, int lives)
    {
        // The balance is set before the popup opens, so what it reads from the account doesn't
        // depend on the starting coins.
        Account.SetPlayerCoins(1000);
        stage.Popups.OpenPopup<BuyLifePopup, BuyLifePopupData>(new() { LifeAmount = lives, Source = source });
        stage.Look($"lives-{source}".ToLowerInvariant());
    }

    [Fact]
    public void BuyTurns()
    {
        stage.Popups.OpenPopup<BuyTurnsPopup, BuyTurnsPopupData>(new() { RefillAmount = 2 });
        stage.Look("turns");
    }

    [Theory]
    [InlineData("lives_single")]
    [InlineData("package_starter_1")]
    [InlineData("diamonds_5")]
    public void Reward(string package)
    {
        Rewards.PayOutNoRewards("com.vostrel.pelorin." + package, RewardPopupSource.PremiumShop);
        stage.Game.StepSeconds(1);
        // The package is part of the picture's name, so the three cases don't overwrite each
        // other.
        stage.Look("reward-" + package);
    }

    [Fact]
    public void Lootbox()
    {
        Rewards.GiveLootboxWithoutRewardPopup(RewardType.SilverBox, 2);
        stage.Look("box");
        // The first picture is taken before this tap and the second after it, with a second of
        // play here and another inside Look.
        stage.Game.Tap();
        stage.Game.StepSeconds(1);
        stage.Look("box-open");
    }

    [Fact]
    public void Consent()
    {
        StartedGame.Get<SDKConsentService>().ShowConsentPopup();
        stage.Look("consent");
        // Clicks the first button found under the popups; the second picture shows what that leads
        // to.
        stage.Popups.Node.GetInChildren<Button>()!.Click();
        stage.Look("consent-switches");
    }
}
