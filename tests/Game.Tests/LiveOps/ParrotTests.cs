/*
 * Follows the parrot from its advertisement through the first purchase to its presents. Most tests
 * arrive in the clinic, set the account or buy with Buy, and then look at three things: whether
 * the character is active, whether its pin is there, and which popups come. Others check when the
 * advertisement may open: after new tasks have been read, after a star has landed, and in the dark
 * on the way to the shop. Services are looked up at each use, because a restart replaces them.
 */
namespace Pelorin.Tests.LiveOps;

/// <summary>The parrot moves in with the first purchase, and has a present every few hours.</summary>
public sealed class ParrotTests : IDisposable
{
    private readonly DailyPlayer player = new(new(2027, 3, 3, 9, 0, 0, DateTimeKind.Utc));

    private static PlayerAccountService Account => DailyPlayer.Account;

    private static FirstPaymentBonusService Bonus => StartedGame.Get<FirstPaymentBonusService>();

    private static CharacterMovement? Parrot => StartedGame.Get<CharacterService>().GetCharacterFromId(CharacterId.ParrotFirstPayment);

    /// <summary>
    /// The pin is known only by the name of the button's parent, so renaming that node makes this
    /// false everywhere.
    /// </summary>
    private bool HasPin => player.Machine.Runtime.FindAll<Button>().Exists(button => button.Node.Parent?.Name == "parrot's pin");

    public void Dispose() => player.Dispose();

    [Fact]
    public void ComesWithTheFirstPurchaseAndPaysEverySixHours()
    {
        Assert.Contains(typeof(FirstPaymentBonusPopup), player.Arrive());
        // Holds both when there is no such character and when it is there but inactive.
        Assert.False(Parrot is { Node.ActiveInHierarchy: true });
        Assert.True(HasPin);

        Buy();
        player.Arrive();
        Assert.True(Parrot!.Node.ActiveInHierarchy);

        Assert.Equal(1, Fetch());
        Assert.Equal(0, Fetch());
        // Days: 0.24 are 5 hours and 46 minutes, which is too early. The next 0.02 bring it to
        // about 6 hours and 14 minutes, just past the six hours.
        player.Sleep(0.24);
        Assert.Equal(0, Fetch());
        player.Sleep(0.02);
        Assert.Equal(1, Fetch());
        Assert.Empty(player.Faults);
    }

    /// <summary>Its first present would hang above nobody.</summary>
    [Fact]
    public void ComesAlsoToThoseWhoBuySomethingBeforeItAdvertises()
    {
        player.Start();
        // Saved by quitting and read by the next start, so that the visit begins with only this
        // cutscene finished.
        Account.SetFinishedCutscenes([0]);
        player.Machine.Quit();
        player.Start();
        player.Arrive();
        Buy();
        player.Arrive();
        Assert.True(HasPin);
        Assert.True(Parrot is { Node.ActiveInHierarchy: true });
    }

    /// <summary>Looks that cost something lead to the shop.</summary>
    [Fact]
    public void ShowsNoPresentBeforeTheCutsceneIsOver()
    {
        player.Arrive();
        // The purchase falls into the running cutscene, and the pin has to wait until the
        // Spectator has watched it to the end.
        StartedGame.Get<CmdListService>().StartCmdList(StartedGame.Get<TaskService>().GetOrCreateTask(3)!, saveStartedCutscene: true);
        Buy();
        Assert.False(HasPin);

        new Spectator(player.Machine.Host).WatchToEnd();
        Assert.True(HasPin);
    }

    [Fact]
    public void TellsOfItselfOnceTheNewTasksHaveBeenRead()
    {
        player.Arrive();
        // The first arrival has already shown the popup. Without this reset it would not come
        // again.
        Account.FirstPaymentPopupOpened = false;
        StartedGame.Get<CmdListService>().StartCmdList(StartedGame.Get<TaskService>().GetOrCreateTask(3)!, saveStartedCutscene: true);
        new Spectator(player.Machine.Host).WatchToEnd();
        // Makes sure that the new tasks are really shown. Otherwise their absence at the opening
        // of the popup would prove nothing.
        Assert.NotEmpty(player.Machine.Runtime.FindAll<NewTaskUISlider>());

        player.Machine.StepUntil(StartedGame.Get<PLPopupService>().HasOpenPopups);
        Assert.Empty(player.Machine.Runtime.FindAll<NewTaskUISlider>());
        Assert.NotNull(StartedGame.Get<PLPopupService>().Get<FirstPaymentBonusPopup>());
    }

    /// <summary>One after the other, without a flash of the clinic between them.</summary>
    [Fact]
    public void LeadsToTheShopThroughTheDark()
    {
        player.Arrive();
        var popups = StartedGame.Get<PLPopupService>();
        popups.OpenPopup<FirstPaymentBonusPopup>();
        player.Machine.StepSeconds(1);
        popups.Get<FirstPaymentBonusPopup>()!.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Button.Click();
        // Goes on frame by frame, so that not even a single one without a dark blocker is missed
        // until the shop exists.
        while (popups.Get<PremiumShopPopup>() == null)
        {
            Assert.Contains(popups.Node.GetAllInChildren<LayerBlocker>(), blocker => blocker.IsDark);
            player.Machine.Host.Step();
        }

        Assert.Null(popups.Get<FirstPaymentBonusPopup>());
    }

    [Fact]
    public void TellsOfItselfOnceTheStarOfAWinHasLanded()
    {
        player.Arrive();
        Account.FirstPaymentPopupOpened = false;
        // Two finished levels are a win that the quest board has not shown yet, so a star flies on
        // the return to the clinic.
        Account.SetFinishedLevels([1, 2]);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        player.Machine.StepUntil(() => player.Machine.SceneName == SceneNames.Minigame);
        player.Machine.StepSeconds(2);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        player.Machine.WaitForClinic();
        // Waits for the star to set off. Without this the check below could pass before it had
        // even started.
        player.Machine.StepUntil(() => StartedGame.Get<MainUIService>().QuestBoard!.MovingStarSequenceIsActive);

        player.Machine.StepUntil(StartedGame.Get<PLPopupService>().HasOpenPopups);
        Assert.False(StartedGame.Get<MainUIService>().QuestBoard!.MovingStarSequenceIsActive);
        Assert.NotNull(StartedGame.Get<PLPopupService>().Get<FirstPaymentBonusPopup>());
    }

    [Fact]
    public void TheSheetMayNameSomebodyElse()
    {
        player.Start();
        // Changed in the running game before the arrival, as the character is chosen there. The
        // payment flag stands in for a purchase.
        StartedGame.Get<ConfigWrapper>().GetFirstPaymentConfig().CharacterId = CharacterId.Dog;
        Account.SetIsPaymentUser(true);
        player.Arrive();

        StartedGame.Get<CharacterService>().GetCharacterFromId(CharacterId.Dog)!.Node.Get<CharacterClickHandler>()!.OnTap();
        Assert.Contains(typeof(RewardPopup), player.Arrive());
    }

    private void Buy()
    {
        var payment = StartedGame.Get<PLPaymentService>();
        // The purchase runs on over several frames, so the four seconds let it finish before a
        // test goes on.
        payment.Run(payment.EmulatePurchase("com.vostrel.pelorin.diamonds_1"));
        player.Machine.StepSeconds(4);
    }

    /// <returns>Presents.</returns>
    private int Fetch()
    {
        // Clicks on the present whether or not one is due. If it is too early no reward opens and
        // the count is 0.
        Bonus.FirstPaymentItemClicked();
        return player.Arrive().Count(popup => popup == typeof(RewardPopup));
    }
}
