/*
 * Drives the task popup, the storyline popup and the news of a lost story challenge with taps,
 * keys and stepped frames on a PopupStage. The constructor runs before each test and lays out
 * three tasks, three storylines and a purse of stars, against which the tests reckon. Most tests
 * call Open, which returns a popup that is ready for input, tap the button that ButtonOf finds in
 * an item, and step the game until the effect shows. Where a deadline has to pass, a WrongClock
 * takes the place of the device's clock before the challenge starts, and is moved on separately
 * from the game's own time.
 */
using SheetsOfGame = Vostrel.Services.Configuration.Config;

namespace Pelorin.Tests.Story;

/// <summary>Tasks are bought with stars, and stories are followed.</summary>
public sealed class TaskPopupTests
{
    private readonly PopupStage stage = new();

    public TaskPopupTests()
    {
        var cutscenes = SheetsOfGame.GetSheet<CutsceneTemplate>(ConfigIds.CutsceneTemplate)!;
        // Against the 3 stars set below, task 91 leaves one star over, 92 takes them all and 93 is
        // out of reach. The tests pick them as Items[0], Items[1] and Items[2].
        foreach (var (id, cost, picture) in new[] { (91, 2, "foyer/sofa/cosy"), (92, 3, "foyer/floor-lamp/fresh"), (93, 5, "kitchen/stove/classic") })
        {
            // The wait of 5 seconds keeps the cutscene running long enough for a test to tap and
            // look while it plays. With no unlocks, a finished task brings no new one into the
            // list.
            cutscenes.AddOrReplace(new CutsceneTemplate { Id = id, Cost = cost, ImageName = picture, UnlockIds = [], Cmds = [new("WaitCmd", """{ "WaitTime": 5 }""")] });
            StartedGame.Get<LocalizationService>().AddTranslation($"task_{id}", "Make it new");
        }

        var storylines = SheetsOfGame.GetSheet<StorylinesTemplate>(ConfigIds.StorylinesTemplate)!;
        foreach (var id in Enumerable.Range(0, 3))
        {
            storylines.AddOrReplace(new StorylinesTemplate { Id = id, ArtKey = "letters", RewardPackageIdentifier = ["com.vostrel.pelorin.dailylogin_3"] });
            // Gives the three storylines the progress 1, 2 and 3, so that the pictures show
            // different states side by side.
            Account.SetStorylineProgress(id, section: 0, progress: id + 1);
        }

        Account.SetAvailableCutscenes([91, 92, 93]);
        Account.SetPlayerStars(3);
        // Comes after the rows, the available ids and the stars, so that the tasks are made from
        // finished data.
        StartedGame.Get<TaskService>().CreateTasks(-1);
    }

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static CmdListService Cutscenes => StartedGame.Get<CmdListService>();

    [Fact]
    public void Look()
    {
        Open();
        stage.Look("tasks");
        stage.Popups.Get<TaskPopup>()!.SelectStorylinesTab();
        stage.Look("storylines");
    }

    [Fact]
    public void LookOfAChallenge()
    {
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        Open();
        stage.Look("tasks-challenge");
        stage.Popups.Get<TaskPopup>()!.SelectStorylinesTab();
        stage.Look("storylines-challenge");
    }

    [Fact]
    public void KeysGoThroughAnOpenBookPageByPage()
    {
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        // The order below belongs to the wide window, so the size is set before the popup opens.
        stage.Game.Runtime.Screen.Resize(1920, 1080);
        Open();
        var reached = new List<string>();
        while (reached.Count < 6)
        {
            stage.Strike(Key.Tab);
            // The focus is read after each stroke. The six stops are the close button, the two
            // tabs and one buy button for each of the three tasks; a stroke that left the focus
            // nowhere would fail here.
            reached.Add(((Control)stage.Game.Runtime.Focus.Owner!).Node.Name);
        }

        Assert.Equal(["close", "Honey", "Teal", "buy", "buy", "buy"], reached);
    }

    [Fact]
    public void ManyStoriesScroll()
    {
        var storylines = SheetsOfGame.GetSheet<StorylinesTemplate>(ConfigIds.StorylinesTemplate)!;
        // The ids 3 to 7 join the constructor's 0 to 2, which makes eight stories with progress.
        // They are written before the popup opens.
        foreach (var id in Enumerable.Range(3, 5))
        {
            storylines.AddOrReplace(new StorylinesTemplate { Id = id, ArtKey = "letters", RewardPackageIdentifier = ["com.vostrel.pelorin.dailylogin_3"] });
            Account.SetStorylineProgress(id, section: 0, progress: 1);
        }

        var popup = Open();
        popup.SelectStorylinesTab();
        stage.Game.StepSeconds(0.5);
        var list = popup.Node.GetInChildren<ScrollView>()!;
        var middle = HeadlessHost.PlaceOf(list);
        // The content needn't follow the drag of 300 in full; the test asks for more than 200.
        stage.Game.Host.Drag(middle, middle with { Y = middle.Y + 300 });
        stage.Look("storylines-many");
        Assert.True(list.Content.AnchoredPosition.Y > 200);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0, 2, 3)]
    [InlineData(0, 4, 0)]
    public void StorylineLook(int section, int oldProgress, int progress)
    {
        var isClosed = false;
        var storyline = SheetsOfGame.Get<StorylinesTemplate>(ConfigIds.StorylinesTemplate, 1)!;
        // A new progress of 0 stands for a section that has been filled: in the third case the
        // popup goes from section 0, progress 4, to section 1, progress 0. The other cases stay in
        // section 0 and go one step up.
        stage.Popups.OpenPopup<StorylinePopup, StorylinePopupData>(
            new(storyline, section, oldProgress, progress == 0 ? section + 1 : section, progress, () => isClosed = true));
        stage.Game.StepSeconds(0.6);
        stage.Look($"storyline-{oldProgress}");
        // The box is expected for the old progress 2 and 4, and must be missing for 0.
        Assert.Equal(oldProgress > 0, stage.Game.Runtime.FindNode("lootbox") != null);
        var spectator = new Spectator(stage.Game.Host);
        // The popup reports its end through the callback given above; the spectator gets 1500
        // steps to bring it there.
        for (var frames = 0; !isClosed; frames++)
        {
            Assert.True(frames < 1500, "It does not close.");
            spectator.Step();
        }
    }

    /// <summary>The request to tap may only just be coming up when the player does so.</summary>
    [Fact]
    public void NobodyIsAskedToTapASecondTime()
    {
        var storyline = SheetsOfGame.Get<StorylinesTemplate>(ConfigIds.StorylinesTemplate, 1)!;
        stage.Popups.OpenPopup<StorylinePopup, StorylinePopupData>(new(storyline, 0, 0, 0, 1, () => { }));
        // Stops while the request is still fading in, just above a tenth of its opacity. A fade
        // that ran on after the tap would leave it visible 0.4 seconds later.
        stage.Game.StepUntil(() => Request() is { Alpha: > 0.1f });
        stage.Popups.Get<StorylinePopup>()!.OnClickClose();
        stage.Game.StepSeconds(0.4);
        Assert.Equal(0, Request()!.Alpha);

        Label? Request() => stage.Popups.Get<StorylinePopup>()?.Node.GetAllInChildren<Label>()
            .Find(label => label.Text == LocaUtilities.GetTranslation("Info_ClickToClose"));
    }

    /// <summary>Stars fly one by one; further taps change nothing; only at the end they are gone and the cutscene begins. Whoever wants the next task before it is over has to wait for that.</summary>
    [Fact]
    public void BuysATaskOnce()
    {
        var item = Open().Items[0];
        for (var taps = 0; taps < 4; taps++)
        {
            stage.Click(ButtonOf(item));
            // The price is not taken at the tap but when the stars have landed, so all four taps
            // must find 3 stars. Afterwards 3 - 2 = 1 is left, which also shows that the task was
            // paid for once.
            Assert.Equal(3, Account.GetPlayerStars());
        }

        stage.Game.StepUntil(() => Cutscenes.ListRunning);
        Assert.Equal((1, 91), (Account.GetPlayerStars(), Account.GetStartedCutscene()));
        stage.Game.StepSeconds(1);
        // The popup is asked for in two ways, by the queue and by the board's button. Neither may
        // leave anything open or pending while the cutscene runs.
        TaskPopup.Enqueue();
        stage.Click(stage.Game.Runtime.FindNode("tasks")!.Get<Button>()!);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());

        stage.Game.StepUntil(() => stage.Popups.HasOpenPopups());
        Assert.Equal([92, 93], stage.Popups.Get<TaskPopup>()!.Items.Select(next => next.Task.Id));
    }

    /// <summary>A patient and a challenge run out of time before the player. That is told after the cutscene, and not over it.</summary>
    [Fact]
    public void NoNewsCoverTheCutsceneThatIsBought()
    {
        var clock = new WrongClock();
        // Set before the challenge and the treatment begin, so that their deadlines are reckoned
        // from the clock that is moved later.
        stage.Game.Runtime.Platform.Device.Clock = clock;
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        TreatedPatient.Treat(1);
        StartedGame.Get<AnimalTreatmentService>().CheckFinishedLevel();
        var item = Open().Items[0];
        // The time runs out while the task popup is open and before the purchase, so the news is
        // already due when the cutscene starts.
        clock.Wait(TimeSpan.FromDays(6));
        stage.Game.StepSeconds(1);
        stage.Click(ButtonOf(item));
        stage.Game.StepUntil(() => Cutscenes.ListRunning);
        stage.Game.StepSeconds(1);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());

        stage.Game.StepUntil(() => !Cutscenes.ListRunning);
        clock.Wait(TimeSpan.FromSeconds(1));
        // A single frame after the cutscene has to be enough for both popups to be open or in the
        // queue.
        stage.Game.Host.Step();
        Assert.True(stage.Popups.IsOpenOrPending<StoryChallengeLostPopup>() && stage.Popups.IsOpenOrPending<AnimalTreatmentLostPopup>());
    }

    /// <summary>An update may have put other cutscenes into it.</summary>
    [Fact]
    public void AChallengeOfWhichNothingIsDoneHoldsUpNoTask()
    {
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        stage.Click(ButtonOf(Open().Items[0]));
        stage.Game.StepUntil(() => Cutscenes.ListRunning);
    }

    /// <summary>There it would sell more time without giving any.</summary>
    [Fact]
    public void ALostChallengeFollowsNobodyIntoALevel()
    {
        var clock = new WrongClock();
        stage.Game.Runtime.Platform.Device.Clock = clock;
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        stage.Game.StepSeconds(1);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        // The deadline must pass between the two scenes, so the clock is moved only once the
        // loading screen is up.
        stage.Game.StepUntil(() => StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive);
        clock.Wait(TimeSpan.FromDays(6));
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Minigame);
        Assert.Null(stage.Popups.Get<StoryChallengeLostPopup>());
    }

    [Fact]
    public void WhoHasBoughtMoreTimeIsToldOnTheNextVisitThatItIsOverToo()
    {
        var clock = new WrongClock();
        stage.Game.Runtime.Platform.Device.Clock = clock;
        Account.SetPlayerDiamonds(100);
        StartedGame.Get<StoryChallengeService>().StartChallenge(1);
        clock.Wait(TimeSpan.FromDays(3));
        stage.Game.StepUntil(() => stage.Popups.Get<StoryChallengeLostPopup>() is { IsOpen: true });
        stage.Game.StepSeconds(1);
        // Single also checks that the popup has exactly one button with a price. The 100 diamonds
        // from above pay for it.
        stage.Click(stage.Popups.Get<StoryChallengeLostPopup>()!.Node.GetAllInChildren<Button>().Single(button => button.Node.Get<PLButton>() is { IsPrice: true }));
        stage.Game.StepUntil(() => !stage.Popups.HasOpenOrPendingPopups());
        Assert.True(Account.GetStoryChallengeprogress().ExtensionBought);

        // The bought time runs out as well, but this time the player is left alone in the clinic
        // until the scene is entered again.
        clock.Wait(TimeSpan.FromDays(2));
        stage.Game.StepSeconds(2);
        Assert.False(stage.Popups.IsOpenOrPending<StoryChallengeLostPopup>());
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        stage.Game.StepUntil(() => stage.Popups.Get<StoryChallengeLostPopup>() is { IsOpen: true });
    }

    /// <summary>It closes only once it has opened, when the clinic may be gone.</summary>
    [Fact]
    public void ALostChallengeDisturbsNoToolThatIsCalledMeanwhile()
    {
        // The finger stays down during the whole change of scene and is lifted in the editor,
        // while the popup was queued just before the change.
        stage.Game.Host.Press(new(20, 20));
        stage.Popups.EnqueuePopup<StoryChallengeLostPopup>();
        StartedGame.Get<PelorinSceneService>().LoadLevelEditor();
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.LevelEditor);
        stage.Game.Host.Release(new(20, 20));
        stage.Game.StepSeconds(1);
        Assert.Empty(stage.Game.Faults);
    }

    [Fact]
    public void StarsFindTheirTaskAlsoWhenTheWindowChangesItsShape()
    {
        var button = ButtonOf(Open().Items[0]);
        stage.Click(button);
        var star = stage.Game.Runtime.FindNode("flying star")!;
        stage.Game.Runtime.Screen.Resize(1920, 1080);
        // The wait ends in two ways: the star is over the button, or it is gone. Only a star that
        // is still alive has reached the button's new place.
        stage.Game.StepUntil(() => !star.IsAlive || ((UiNode)button.Node).Contains(star.Position));
        Assert.True(star.IsAlive);
    }

    [Fact]
    public void KeepsTheStarsOfWhoLeavesTooEarly()
    {
        var popup = Open();
        stage.Click(ButtonOf(popup.Items[1]));
        // Closes the popup while the stars are on their way. Task 92 costs all 3, so a late
        // payment would show in the purse.
        popup.ForceCloseInstant();
        stage.Game.StepSeconds(3);
        Assert.Equal((3, false), (Account.GetPlayerStars(), Cutscenes.ListRunning));

        Assert.False(Open().StarIsActive);
    }

    [Theory]
    [InlineData(5, typeof(StartPopup))]
    [InlineData(0, typeof(BuyLifePopup))]
    public void LeadsToWhereStarsAreWon(int lives, Type expected)
    {
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = lives;
        // Task 93 costs 5 and only 3 stars are there, so the button leads on to winning more: to a
        // level with 5 lives, to buying a life with none.
        stage.Click(ButtonOf(Open().Items[2]));
        stage.Game.StepSeconds(1.5);
        Assert.IsType(expected, stage.Popups.GetActivePopups()[^1]);
    }

    private TaskPopup Open()
    {
        var isReady = false;
        TaskPopup.Enqueue();
        var popup = stage.Popups.Get<TaskPopup>()!;
        // Subscribed right after queuing, before any frame is stepped, so that the event isn't
        // missed.
        popup.OnFullyInitialized += () => isReady = true;
        stage.Game.StepUntil(() => isReady);
        return popup;
    }

    private static Button ButtonOf(TaskListItem item) => item.Node.GetInChildren<Button>()!;
}
