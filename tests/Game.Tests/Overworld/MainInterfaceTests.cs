/*
 * Runs the clinic's main screen on a headless stage and checks what the player gets to see: parts
 * that slide away and back, task banners, the star on the shelf, and the popups behind the
 * buttons. A test changes the account or calls a service, lets game time pass in frames or
 * seconds, and then reads positions, texts or popups. The order matters, because slides, popups
 * and scene changes need time before their result can be read. The helpers at the end take up an
 * offer of lives, enter a level and record a win, so that longer tests can go from clinic to level
 * and back.
 */
using System.Numerics;
using Task = Pelorin.Miscellaneous.Task;

namespace Pelorin.Tests.Overworld;

public class MainInterfaceTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case meets the account or popups of
    /// another.
    /// </summary>
    private readonly ClinicStage stage = new();

    private MainUIService Interface => StartedGame.Get<MainUIService>();

    /// <summary>Popups, cutscenes and the way into a level send parts away and call them back, in any order.</summary>
    [Fact]
    public void EverythingComesBackToItsPlace()
    {
        UiNode[] parts = [Find("header"), Find("currencies"), Find("footer"), Find("side menu")];
        // ToList copies the positions before anything moves. A lazy query would be read again at
        // the end and compare the parts with themselves.
        var home = parts.Select(part => part.AnchoredPosition).ToList();
        // The fixed seed gives the same moves in each run, so a failure can be repeated.
        var random = new Random(3);
        for (var round = 0; round < 60; round++)
        {
            for (var i = random.Next(1, 5); i > 0; i--)
            {
                var (top, bottom, settings, side) = (random.Next(2) > 0, random.Next(2) > 0, random.Next(2) > 0, random.Next(2) > 0);
                if (random.Next(2) > 0)
                {
                    Interface.MoveOutUI(top, bottom, settings, side);
                }
                else
                {
                    Interface.MoveInUI(top, bottom, settings, side);
                }

                // Between 0 and 19 frames pass, so the next call may come in the same frame or in
                // the middle of a slide.
                stage.Host.Step(random.Next(20));
            }

            // Both calls come in the same frame, after whatever the random ones left half done.
            // The later call has to win, and the active flag has to be up before a single frame
            // has passed.
            Interface.MoveOutUI(true, true, true, true);
            Interface.MoveInUI(true, true, true, true);
            Assert.True(MainUIService.MainUISlideActive);
            // A slide may take up to 0.6 seconds. A longer one would still be active here and fail
            // the test.
            stage.Game.StepSeconds(0.6);
            Assert.False(MainUIService.MainUISlideActive);
            Assert.Equal(home, parts.Select(part => part.AnchoredPosition));
        }
    }

    [Fact]
    public void NothingHangsBeforeTheClinicInAWideWindow()
    {
        var screen = stage.Game.Runtime.Screen;
        screen.Resize(1366, 768);
        // The layout gets two frames to follow the new size before places are measured.
        stage.Host.Step(2);
        var lives = stage.Game.Runtime.Find<PlayerLifeUI>()!;
        Assert.InRange(HeadlessHost.PlaceOf(lives).X, 0, screen.Size.X / 3);
        // The settings button has to lie in the rightmost tenth of the window, and the lives in
        // its left third, so neither stays where a narrow window would have it.
        Assert.InRange(HeadlessHost.PlaceOf(Find("settings").Get<Button>()!).X, screen.Size.X * 0.9f, screen.Size.X);
    }

    [Fact]
    public void TheLargestNumbersHaveRoomInTheHeader()
    {
        stage.Account.SetPlayerStars(1_000_000);
        stage.Account.SetPlayerCoins(1_000_000);
        stage.Account.SetPlayerDiamonds(1_000_000);
        stage.Game.StepSeconds(1);
        Assert.DoesNotContain(stage.Game.Runtime.FindAll<BasicPlayerCurrencyUI>(), counter => counter.CurrencyText.Overflows);
    }

    [Fact]
    public void NewTasksAreToldOneAfterTheOther()
    {
        var clock = stage.Game.Runtime.Clock;
        // A time that the clock does not show, so it can't be taken for a finished slide.
        var finished = -1.0;
        Interface.OnTaskSlideInFinished += () => finished = clock.Now;
        // With nothing to tell, the event has to come during the call itself; no frame passes
        // before the times are compared.
        Interface.MoveNewTasksInAndOut([]);
        Assert.Equal(clock.Now, finished);

        var start = clock.Now;
        // Five tasks, with the ids 2 to 6. One banner is there at once, and by the end of the
        // slide there are three, so not each task gets its own.
        Interface.MoveNewTasksInAndOut([.. Enumerable.Range(2, 5).Select(id => new Node().Add(new Task { Id = id, TaskCost = 1 }))]);
        var banners = stage.Game.Runtime.FindAll<NewTaskUISlider>();
        Assert.Single(banners);
        stage.Game.StepUntil(() => finished > start);
        Assert.Equal(0.75, finished - start, 1);
        // Searched again, since the first search came when only one banner existed. The list is
        // then kept, so that the same three are asked after they have gone.
        banners = stage.Game.Runtime.FindAll<NewTaskUISlider>();
        stage.Game.StepSeconds(0.1);
        Assert.All(banners, banner => Assert.Equal(0, banner.Place.AnchoredPosition.X, 1));
        Assert.Equal(3, banners.Count);
        stage.Game.StepSeconds(3);
        Assert.All(banners, banner => Assert.False(banner.Node.Active));
    }

    /// <summary>While the cutscene of the old one still plays.</summary>
    [Fact]
    public void TheShelfShowsTheTaskThatIsAnnounced()
    {
        var tasks = StartedGame.Get<TaskService>();
        var played = tasks.AvailableTasks.Single();
        var next = tasks.GetOrCreateTask(played.Id + 1)!;
        // Marks the cutscene of the available task as begun but leaves the task itself in place,
        // so the announced one has to displace it on the shelf.
        stage.Account.SetStartedCutscene(played.Id);
        Interface.MoveNewTasksInAndOut([next]);
        // No frame passes after the call, so the label has to be changed by the time it returns.
        Assert.Contains(next.TaskText, Find("note").GetAllInChildren<Label>().Select(label => label.Text));
    }

    /// <summary>A popup may open while the star still fills.</summary>
    [Fact]
    public void TheStarOnTheShelfStaysAsFullAsItIs()
    {
        var fill = Find("tasks").FindInChildren("fill")!.Get<Image>()!;
        stage.Account.IncreasePlayerStars(1);
        Interface.QuestBoard!.UpdateStarIcon(animateStarFill: true);
        stage.Host.Step(10);
        // Comes ten frames into the filling. The call without animation must not throw the star
        // back to an earlier amount: it has to be full ten frames later.
        Interface.QuestBoard.UpdateStarIcon(animateStarFill: false);
        stage.Host.Step(10);
        Assert.Equal(1, fill.FillAmount);
    }

    /// <summary>From the first moment in which the shelf can be seen through the loading screen.</summary>
    [Fact]
    public void ANewStarCountsOnceItHasLanded()
    {
        stage.Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        stage.Account.SetTutorialIdentifier("rounds");
        EnterLevel();
        stage.Account.SetFinishedLevels([1, 2]);
        // The star is earned while the level is still the scene, so the shelf is built with a star
        // that it hasn't shown yet.
        stage.Account.IncreasePlayerStars(1);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        var loadingScreen = StartedGame.Get<LoadingScreenService>().LoadingScreen;
        // The name of the scene alone is not enough, as the loop below reads the shelf from its
        // first pass on.
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Environment && stage.Game.Runtime.Find<QuestBoard>() != null);
        var counts = new List<string>();
        while (loadingScreen.IsActive || Interface.QuestBoard!.MovingStarSequenceIsActive)
        {
            stage.Host.Step();
            // Noted in each frame, so a count that jumps ahead while the loading screen fades, or
            // before the star has landed, would be found.
            counts.Add(Find("tasks").FindInChildren("count")!.Get<Label>()!.Text);
        }

        // Distinct leaves one of each text in the order of their first appearance: the old count
        // comes first, then the new one, and no third.
        Assert.Equal(["0/1", "1/1"], counts.Distinct());
    }

    /// <summary>
    /// With 5 lives nothing is for sale. With 2, the heart offers the 3 that are missing, while
    /// play goes ahead. With 0, the heart offers all 5 and play just 1.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(2, 3, 0)]
    [InlineData(0, 5, 1)]
    public void SellsLivesToThoseInNeed(int lives, int offeredByHeart, int offeredByPlay)
    {
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = lives;
        stage.Click(stage.Button("lives"));
        Assert.Equal(offeredByHeart, TakeOffer());
        stage.Click(stage.Button("play"));
        Assert.Equal(offeredByPlay, TakeOffer());
        Assert.Equal(lives > 0, stage.Popups.IsOpenOrPending<StartPopup>());
    }

    /// <summary>In a small window the signs alone are smaller than a fingertip. The pictures reach out of their counters.</summary>
    [Theory]
    [InlineData("Coins", "amount", 0, PremiumShopPopupTabId.Coins)]
    [InlineData("Diamonds", "icon", -32, PremiumShopPopupTabId.Premium)]
    public void CountersLeadToTheShopWhereverTheyAreTapped(string counter, string part, float aside, PremiumShopPopupTabId shelf)
    {
        // The shift is added to the place of the part. For the diamonds the tap lands 32 to the
        // left of the icon's place and still has to open the right shelf.
        stage.Host.Tap(HeadlessHost.PlaceOf(Find(counter).FindChild(part)!.Get<Drawable>()!) + new Vector2(aside, 0));
        stage.Game.StepSeconds(1);
        Assert.Equal(shelf, stage.Popups.Get<PremiumShopPopup>()!.Data.StartingTabId);
    }

    /// <summary>The popup of a tap that comes as a cutscene begins would lie over it.</summary>
    [Fact]
    public void ButtonsDontAnswerDuringCutscenes()
    {
        var cutscenes = StartedGame.Get<CmdListService>();
        // Calls what a cutscene uses to send the interface away. The click follows directly, so
        // the buttons have to be deaf from the start of the slide and not just from its end.
        cutscenes.CMDListSetUI!(false);
        stage.Click(stage.Button("tasks"));
        Assert.False(stage.Popups.HasOpenOrPendingPopups());
        stage.Game.StepSeconds(1);
        cutscenes.CMDListSetUI!(true);
        stage.Game.StepSeconds(1);
        stage.Click(stage.Button("tasks"));
        Assert.True(stage.Popups.IsOpenOrPending<TaskPopup>());
    }

    /// <summary>From a won level back to the clinic, where the star flies to the tasks, and on into the next level, for which nobody has to wait until it has landed.</summary>
    [Fact]
    public void AWonLevelLeadsToTheNextOne()
    {
        stage.Account.SetFinishedTutorialParts([1, 2, 3, 4]);
        stage.Account.SetTutorialIdentifier("rounds");
        EnterLevel();
        Win(level: 1);
        Assert.Equal(1, stage.Account.GetPlayerStars());
        // The first win brings a star without a flight; the flight that the rest of this test
        // needs comes with the second.
        Assert.False(Interface.QuestBoard!.MovingStarSequenceIsActive);

        EnterLevel();
        Win(level: 2);
        Assert.True(Interface.QuestBoard!.MovingStarSequenceIsActive);
        var place = stage.Camera.Camera.Node.Position;
        // Tapped while the star is still flying. This tap has to be remembered, whereas the one on
        // the lives and the drag of the camera have to come to nothing.
        stage.Click(stage.Button("play"));
        // With lives missing the heart would have an offer to make, so the absence of a popup
        // shows that the tap was ignored.
        StartedGame.Get<PlayerLifeService>().CurrentLifeAmount = 2;
        stage.Click(stage.Button("lives"));
        stage.Host.Drag(new(500, 900), new(300, 700));
        stage.Host.Release(new(300, 700));
        Assert.Equal(place, stage.Camera.Camera.Node.Position);
        Assert.False(stage.Popups.HasOpenOrPendingPopups());

        stage.Game.StepUntil(stage.Popups.HasOpenOrPendingPopups);
        stage.Game.StepSeconds(0.25);
        Assert.False(Interface.QuestBoard!.MovingStarSequenceIsActive);
        // Exactly one popup may be there, the one from play. A remembered tap on the lives would
        // add a second.
        Assert.True(Assert.IsType<StartPopup>(Assert.Single(stage.Popups.GetActivePopups())).IsOpen);
        EnterLevel();
        // The win of level 2 made level 3 the available one.
        Assert.Equal(3, StartedGame.Get<Pelorin.BubbleMinigame.LevelService>().Id);
        Assert.Empty(stage.Game.Faults);
    }

    /// <summary>
    /// Throws where the name is missing or belongs to something other than a UiNode, so a renamed
    /// part fails at once.
    /// </summary>
    private UiNode Find(string name) => (UiNode)Interface.Node.FindInChildren(name)!;

    /// <summary>
    /// Gives the number of lives on offer, or 0 if no offer came up within a second. An open offer
    /// is closed and given a second to leave, so that it doesn't cover the next button.
    /// </summary>
    private int TakeOffer()
    {
        stage.Game.StepSeconds(1);
        if (stage.Popups.Get<BuyLifePopup>() is not { } offer)
        {
            return 0;
        }

        var lives = offer.Data.LifeAmount;
        offer.OnClickClose();
        stage.Game.StepSeconds(1);
        return lives;
    }

    /// <summary>
    /// Needs the clinic on screen and at least one life, since without one play leads to an offer
    /// instead of the start popup. It waits until that popup is fully open before it presses the
    /// main button.
    /// </summary>
    private void EnterLevel()
    {
        stage.Click(stage.Button("play"));
        stage.Game.StepUntil(() => stage.Popups.Get<StartPopup>() is { IsOpen: true });
        stage.Click(stage.Popups.Get<StartPopup>()!.Node.GetAllInChildren<PLButton>().First(button => button.IsMainChoice));
        stage.Game.StepUntil(() => stage.Game.SceneName == SceneNames.Minigame);
        stage.Game.StepSeconds(3);
    }

    /// <summary>
    /// Nothing is played: the result is written into the account. This has to happen before the
    /// return, so that the clinic finds the star and the next level when it opens.
    /// </summary>
    private void Win(int level)
    {
        stage.Account.SetFinishedLevels([.. stage.Account.GetFinishedLevels(), level]);
        stage.Account.SetAvailableLevels([level + 1]);
        stage.Account.IncreasePlayerStars(1);
        stage.Return();
    }
}
