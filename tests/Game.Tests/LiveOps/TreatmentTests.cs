/*
 * Drives treatments through popups, buttons and scene changes, and then checks what the account
 * holds. A test writes the starting state into the account or a config row, opens a popup or
 * enters a level, and steps the game until the expected popup or scene is there. Play, Return and
 * WaitForStart make up the round trip between clinic and level, and they meet at the open start
 * popup. ClickTwice and CloseAndSeeNext cover purchases and popups that wait behind another.
 * Clicks take effect while the game is stepped, so the waits between them matter.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>A treatment by clicks: into its levels and back, and what can be bought on the way.</summary>
public sealed class TreatmentTests
{
    private readonly PopupStage stage = new();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static AnimalTreatmentService Treatments => StartedGame.Get<AnimalTreatmentService>();

    private static GameConstantTemplate Constants => StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate();

    [Fact]
    public void TheFirstPatientComesAtOnceForThoseWhoPayOnce()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        Treatments.CheckFinishedLevel();
        ClickTwice<AnimalTreatmentTeaserPopup>(Constants.AnimalTreatmentSkipPrice);
        Assert.NotNull(stage.Popups.Get<AnimalTreatmentTutorialPopup>());
        Assert.Equal(1, Account.GetAnimalTreatmentProgress().AnimalTreatmentId);
    }

    [Fact]
    public void MoreTimeIsPaidOnceAndKeepsThePatient()
    {
        TreatedPatient.Treat(1, levelsWon: 3);
        // Six days back, the patient's time is over, which is the state that the lost popup is
        // about. The three wins are untouched by the copy.
        Account.SetAnimalTreatmentProgress(Account.GetAnimalTreatmentProgress() with { ActivationTime = TestClock.UtcNow.AddDays(-6) });
        Treatments.OpenLostPopup();
        ClickTwice<AnimalTreatmentLostPopup>(Constants.AnimalTreatmentExtensionCost);
        Assert.Equal(3, Account.GetAnimalTreatmentProgress().FinishedLevelIds.Count);
        // The purchase grants two days, and a moment of them has passed by now. So the rest lies
        // between 169,200 and 172,800 seconds.
        Assert.InRange(Treatments.GetRemainingTime(), 47 * 3600, 48 * 3600);

        Treatments.OpenLostPopup();
        stage.Game.StepSeconds(1);
        // Escape turns the offer down. The patient then leaves with a lost picture and the
        // treatment ends.
        stage.Strike(Key.Escape);
        stage.Game.StepSeconds(1);
        Assert.Equal([new(1, false)], Account.GetAnimalTreatmentStickerProgress());
        Assert.False(Account.IsAnimalTreatmentInProgress());
    }

    /// <summary>Whoever leaves a popup open for days is not sold a way around a wait that is over, nor sent to somebody who has gone.</summary>
    [Fact]
    public void WhatIsSaidOfPatientsStillHoldsWhenThePopupBeforeItHasClosed()
    {
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        // The settings are opened first, so that the teaser has to wait behind them. Once the skip
        // is bought the teaser is out of date, and the tutorial must come in its place.
        stage.Popups.OpenPopup<SettingsPopup>();
        Treatments.OpenTeaserPopup();
        Treatments.SkipWasBought();
        Assert.IsType<AnimalTreatmentTutorialPopup>(CloseAndSeeNext<SettingsPopup>());

        // The same with the start popup, which waits behind the tutorial. Its patient is sent home
        // meanwhile, so nothing may follow.
        Treatments.OpenStartPopup();
        Treatments.SendHomeIll();
        Assert.Null(CloseAndSeeNext<AnimalTreatmentTutorialPopup>());
    }

    /// <summary>The support may bring an older savegame while the popup is open.</summary>
    [Fact]
    public void APatientWhoIsIllAgainLeavesNoEmptyPresent()
    {
        TreatedPatient.Treat(1, levelsWon: 6);
        Treatments.OpenWonPopup();
        // The popup was opened for six wins, and now the account holds five. Closing it must
        // neither end the treatment nor bring up a present.
        TreatedPatient.Treat(1, levelsWon: 5);
        Assert.Null(CloseAndSeeNext<AnimalTreatmentWonPopup>());
        Assert.True(Account.IsAnimalTreatmentInProgress());
    }

    /// <summary>Sheets may come from a server.</summary>
    [Theory]
    [InlineData("[[")]
    [InlineData("[null]")]
    public void APatientWhoseRowMakesNoSenseKeepsNobodyInALevel(string steps)
    {
        TreatedPatient.Treat(3, levelsWon: 1);
        // The row is spoilt after the patient has begun, so that it is met on the way out of the
        // level. "[[" is a list that is never closed, while "[null]" is well formed but has a step
        // that is null.
        Vostrel.Services.Configuration.Config.Get<AnimalTreatmentTemplate>(ConfigIds.AnimalTreatmentTemplate, 3)!.StepsAsString = steps;
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Minigame && !StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
        // Marks the level as begun, so that leaving it counts as a loss and the treatment has to
        // look at its steps.
        Account.SetStartedLevel(1);
        LostLevel.Abandon();
        // Reaching the clinic is the check itself, as a failure on the way would leave the player
        // in the level.
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment);
    }

    [Fact]
    public void APatientLeavesAlsoWhereAPresentHasNoName()
    {
        Vostrel.Services.Configuration.Config.Get<AnimalTreatmentTemplate>(ConfigIds.AnimalTreatmentTemplate, 3)!.RewardIdentifiersAsString = "[null, null, null]";
        TreatedPatient.Treat(3);
        Treatments.SendHomeIll();
        Assert.False(Account.IsAnimalTreatmentInProgress());
    }

    [Fact]
    public void NobodyPaysForAFirstPatientWhoseRowMakesNoSense()
    {
        Vostrel.Services.Configuration.Config.Get<AnimalTreatmentTemplate>(ConfigIds.AnimalTreatmentTemplate, 1)!.StepsAsString = "[[";
        Account.SetFinishedLevels([.. Enumerable.Range(1, 20)]);
        // The broken row and the finished levels are in place before the load, so that what
        // follows it sees both. The teaser, where a skip could be bought, must then be gone.
        StartedGame.Get<SaveLoadService>().Load(showSaveDialog: false);
        stage.Game.StepUntil(() => !Treatments.IsUnlockedButOnlyTeaser());
    }

    [Fact]
    public void ALostPictureIsBoughtOnce()
    {
        // One picture is won and one lost. Buying the second turns its false into true, and the
        // counter reads 2/16.
        Account.SetAnimalTreatmentStickerProgress([new(1, true), new(2, false)]);
        Treatments.OpenAlbumPopup(2);
        ClickTwice<AnimalTreatmentAlbumPopup>(Constants.AnimalTreatmentStickerCost);
        Assert.Equal([new(1, true), new(2, true)], Account.GetAnimalTreatmentStickerProgress());
        Assert.Contains("2/16", stage.Popups.Get<AnimalTreatmentAlbumPopup>()!.Node.GetAllInChildren<Label>().Select(label => label.Text));
    }

    /// <summary>Three levels won, one only looked at, and then given up: the present stays, and the second step begins anew.</summary>
    [Fact]
    public void LevelsBringThePlayerForwardAndBack()
    {
        Account.SetFinishedLevels([1]);
        TreatedPatient.Treat(3);
        // The steps are laid end to end, so that levels[n] is the level after n wins, also across
        // the border of two steps.
        var levels = StartedGame.Get<ConfigWrapper>().GetAllAnimalTreatmentTemplates().First(row => row.Id == 3).Steps.SelectMany(step => step).ToList();
        for (var won = 1; won <= 3; won++)
        {
            Play(levels[won - 1]);
            // The win is written directly and not played. The return to the clinic then has to
            // bring up the start popup with the progress already counted.
            StartedGame.Get<LevelService>().AddFinishedLevel(levels[won - 1]);
            Return(LoadingType.SceneChange);
            Assert.Equal(levels[..won], Account.GetAnimalTreatmentProgress().FinishedLevelIds);
            // Two wins complete the first step, so the main button hands out its present before it
            // leads to a level. When that is closed the start popup comes back, and the next Play
            // relies on it.
            if (won == 2)
            {
                // What was earned comes before the next level.
                stage.Click(MainButton<AnimalTreatmentStartPopup>());
                stage.Game.StepUntil(() => stage.Popups.Get<RewardPopup>() is { IsOpen: true });
                stage.Popups.Get<RewardPopup>()!.Close();
                stage.Game.StepUntil(() => stage.Popups.Get<AnimalTreatmentStartPopup>() is { IsOpen: true });
            }
        }

        // Kept to tell the two ways out apart: going home before the level counts as begun costs
        // no life, giving up afterwards costs one.
        var lives = StartedGame.Get<PlayerLifeService>().CurrentLifeAmount;
        Play(levels[3]);
        Assert.False(StartedGame.Get<LevelService>().IsAllowed(BoosterType.Hammer), "The player has yet to learn what it is for.");
        stage.Game.Runtime.Find<PauseMenu>()!.Toggle();
        stage.Game.Runtime.FindNode("home")!.GetInChildren<Button>()!.Click();
        WaitForStart();
        Assert.Equal(levels[..3], Account.GetAnimalTreatmentProgress().FinishedLevelIds);
        Assert.Equal(lives, StartedGame.Get<PlayerLifeService>().CurrentLifeAmount);

        Play(levels[3]);
        // Stands for the first move. Without it there would be nothing to surrender, as the visit
        // just before shows.
        Account.SetStartedLevel(levels[3]);
        Assert.True(Treatments.WarnOfSurrender());
        stage.Game.StepSeconds(1);
        // The button that is not the main choice is the one that gives up.
        stage.Click(stage.Popups.Get<AnimalTreatmentGameOverPopup>()!.Node.GetAllInChildren<PLButton>().First(button => !button.IsMainChoice).Button);
        WaitForStart();
        // The second step starts at levels[2]. Giving up in levels[3] takes back the win before
        // it, so three wins become two, while the present collected for the first step stays
        // noted.
        Assert.Equal(levels[..2], Account.GetAnimalTreatmentProgress().FinishedLevelIds);
        Assert.Equal(lives - 1, StartedGame.Get<PlayerLifeService>().CurrentLifeAmount);
        Assert.Single(Account.GetAnimalTreatmentProgress().CollectedRewards);
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>The step begins anew also for whoever loses its second level with the last life.</summary>
    [Fact]
    public void ABoughtLifeLeadsToTheFirstLevelOfTheStep()
    {
        Account.SetFinishedLevels([1]);
        TreatedPatient.Treat(3, levelsWon: 1);
        var first = Account.GetAnimalTreatmentProgress().FinishedLevelIds.Single();
        var second = Treatments.GetNextLevelId();
        Play(second);
        Account.SetStartedLevel(second);
        // With one life left, the loss uses it up. Accept then returns false, and the offer to buy
        // a life opens.
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 1;
        Assert.False(LostLevel.Accept());
        stage.Game.StepSeconds(2);
        stage.Click(MainButton<BuyLifePopup>());
        // First the old level has to go. Otherwise the next wait could be met by the level just
        // lost, and its number would be compared.
        stage.Game.StepUntil(() => !ServiceManager.HasService<LevelService>());
        stage.Game.StepUntil(ServiceManager.HasService<GameService>);
        Assert.Equal(first, StartedGame.Get<LevelService>().Id);
    }

    /// <summary>
    /// Waits until T is open, closes it and gives the popup that is current two seconds later, or
    /// null if none has followed.
    /// </summary>
    private IPopup? CloseAndSeeNext<T>() where T : PopupBase
    {
        stage.Game.StepUntil(() => stage.Popups.Get<T>() is { IsOpen: true });
        stage.Popups.Get<T>()!.Close();
        stage.Game.StepSeconds(2);
        return stage.Popups.GetModule().CurrentPopup;
    }

    /// <summary>
    /// Single makes the test fail if there is no active main button or more than one, instead of
    /// clicking the wrong one.
    /// </summary>
    private Button MainButton<T>() where T : PopupBase =>
        stage.Popups.Get<T>()!.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice && button.Button.IsActive).Button;

    /// <summary>
    /// Goes from the clinic through the start popup of the treatment and that of the level into the
    /// level itself. It opens the first if there is none, waits until the loading screen has gone,
    /// and checks that the level is the expected one.
    /// </summary>
    private void Play(int level)
    {
        if (stage.Popups.Get<AnimalTreatmentStartPopup>() == null)
        {
            Treatments.OpenStartPopup();
            stage.Game.StepSeconds(1);
        }

        stage.Click(MainButton<AnimalTreatmentStartPopup>());
        stage.Game.StepUntil(() => stage.Popups.Get<StartPopup>() is { IsOpen: true });
        stage.Game.StepSeconds(0.3);
        stage.Click(MainButton<StartPopup>());
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Minigame && !StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
        Assert.Equal(level, StartedGame.Get<LevelService>().Id);
    }

    private void Return(LoadingType way)
    {
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment, way);
        WaitForStart();
    }

    /// <summary>
    /// The scene alone is not enough, since the popup opens after it and the next click needs it.
    /// </summary>
    private void WaitForStart() => stage.Game.StepUntil(() =>
        stage.Game.SceneName == SceneNames.Environment && stage.Popups.Get<AnimalTreatmentStartPopup>() is { IsOpen: true });

    /// <summary>
    /// Buys by the label that shows the price, which has to be the sole active one with that text.
    /// The second click follows the first without a step in between, so it strikes while the first
    /// purchase is under way. The balance must still fall by one price: from 500 to 500 - price.
    /// </summary>
    private void ClickTwice<T>(int price) where T : PopupBase
    {
        Account.SetPlayerDiamonds(500);
        stage.Game.StepSeconds(1.2);
        var button = stage.Popups.Get<T>()!.Node.GetAllInChildren<Label>().Single(label => label.Text == $"{price}" && label.IsActive);
        stage.Click(button);
        stage.Click(button);
        stage.Game.StepSeconds(1);
        Assert.Equal(500 - price, Account.GetPlayerDiamonds());
    }
}
