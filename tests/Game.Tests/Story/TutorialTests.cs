/*
 * Plays the lessons of the tutorial in a StartedGame, with taps, swipes and keys. EnterFirstLevel,
 * EnterClinicAfter and EnterLevel write the progress into the account before they let the scene
 * come up, since the progress decides which lesson appears. Hand shows that a lesson is waiting
 * for the player, and FollowHand taps it until the lesson is over. Between the two, the tests put
 * something in the way, such as a popup, a key or a change of scene, and then check which lessons
 * the account has recorded as finished.
 */
using System.Numerics;

namespace Pelorin.Tests.Story;

/// <summary>New players in the whole game, who do what the hand shows them, or anything else.</summary>
public sealed class TutorialTests
{
    /// <summary>
    /// These are ids as the account records them in its finished tutorial parts.
    /// ALessonStepsAsideForAPopup also chooses by them how to reach the lesson.
    /// </summary>
    private const int FirstPop = 1;
    private const int FirstTask = 3;

    private readonly StartedGame game = new();

    private static TutorialService Tutorial => StartedGame.Get<TutorialService>();

    private static PlayerAccountService Account => StartedGame.Get<PlayerAccountService>();

    private static PLPopupService Popups => StartedGame.Get<PLPopupService>();

    /// <summary>
    /// A hand whose first child is inactive counts as none, so waiting for it means waiting until
    /// it can be seen.
    /// </summary>
    private TutorialHand? Hand => game.Runtime.Find<TutorialHand>() is { } hand && hand.Node.Children[0].Active ? hand : null;

    [Fact]
    public void ThePlayerPopsTheFirstGroupAndIsFree()
    {
        EnterFirstLevel();
        var before = StartedGame.Get<BubbleService>().Bubbles.Count;
        // Taps a bubble of its own choice instead of following the hand. The number of bubbles
        // must stay the same.
        game.Host.Tap(Camera.Main!.ToScreen(new BubbleMinigame.Rules.BubblePosition(0, 0).ToWorld()));
        game.StepSeconds(1);
        Assert.Equal(before, StartedGame.Get<BubbleService>().Bubbles.Count);

        FollowHand();

        // Compares the whole list, so a second lesson that was recorded by mistake would fail too.
        Assert.Equal([FirstPop], Account.GetFinishedTutorialParts());
        Assert.Null(Hand);
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void ThePlayerFindsTheFirstTask()
    {
        EnterClinicAfter(level: 2);
        game.StepUntil(() => Hand != null);
        game.Host.Tap(OnScreen(Hand!.Node));
        game.StepUntil(() => Popups.HasOpenPopups());
        // Two frames after the popup has come up the hand must already be hidden, or it would
        // point at what lies behind.
        game.Host.Step(2);
        Assert.Null(Hand);

        FollowHand();

        Assert.Equal([FirstTask], Account.GetFinishedTutorialParts());
        Assert.Empty(game.Faults);
    }

    /// <summary>A tap on the way into the next level is kept meanwhile.</summary>
    [Fact]
    public void ThePlayerFindsTheFirstTaskAlsoAfterATapWhileTheStarFlies()
    {
        EnterLevel(3);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && !LoadingScreenCovers);
        // Makes sure of the premise: had the star landed already, the tap below would prove
        // nothing.
        Assert.True(QuestBoard.IsStarDue);
        game.Click(game.Runtime.Find<PlayButton>()!);

        game.StepUntil(() => Hand != null);
        FollowHand();

        Assert.Equal([FirstTask], Account.GetFinishedTutorialParts());
    }

    /// <summary>Somebody who taps on Play again and again often lifts the finger just then.</summary>
    [Fact]
    public void ThePlayerFindsTheFirstTaskAlsoAfterATapThatEndsAsTheStarLands()
    {
        EnterLevel(3);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && !LoadingScreenCovers);
        var play = HeadlessHost.PlaceOf(game.Runtime.Find<PlayButton>()!);
        game.Host.Press(play);
        // The finger goes down while the star flies and comes up right after it has landed, so
        // press and release fall on different sides of that moment.
        game.StepUntil(() => !QuestBoard.IsStarDue);
        game.Host.Release(play);

        game.StepUntil(() => Hand != null);
        FollowHand();

        Assert.Equal([FirstTask], Account.GetFinishedTutorialParts());
    }

    [Fact]
    public void KeysDoNotCloseTheTasksBeforeTheFirstOneIsDone()
    {
        OpenFirstTasks();
        game.StepSeconds(1);
        game.Host.Strike(Key.Tab);
        game.Host.Strike(Key.Enter);
        game.StepUntil(() => !Popups.HasOpenPopups());

        // The popup has closed because the keys began the task, not because they dismissed it; the
        // running cutscene tells the two apart.
        Assert.True(CmdListService.CutsceneIsRunning);
        Assert.Equal([FirstTask], Account.GetFinishedTutorialParts());
    }

    /// <summary>The first popup with pictures takes a slow machine a while.</summary>
    [Fact]
    public void NobodyClosesTheFirstTasksWhileTheComputerStandsStill()
    {
        EnterClinicAfter(level: 2);
        game.StepUntil(() => Hand != null);
        game.Host.Tap(OnScreen(Hand!.Node));
        game.StepUntil(() => Popups.HasOpenPopups());
        game.Runtime.Step(2);
        // Waits no longer than until the popup calls itself open, and goes for the close button at
        // once. FollowHand can finish the lesson only if that tap did no harm.
        game.StepUntil(() => Popups.Get<TaskPopup>() is { IsOpen: true });
        game.Click(Popups.Node.GetAllInChildren<Button>().Find(button => button.Node.Name == "close")!);

        FollowHand();

        Assert.Equal([FirstTask], Account.GetFinishedTutorialParts());
    }

    [Theory]
    [InlineData(10, 2)]
    [InlineData(17, 105)]
    [InlineData(23, 106)]
    public void ThePlayerTriesANewBooster(int level, int lesson)
    {
        // Level 10 is entered with 1 to 9 finished and must bring lesson 2; levels 17 and 23 bring
        // 105 and 106.
        EnterLevel(level);
        game.StepUntil(() => Hand != null);

        FollowHand();

        Assert.Equal([lesson], Account.GetFinishedTutorialParts());
        Assert.Empty(game.Faults);
    }

    /// <summary>Whoever has lost it with the last life, and buys another one, begins it anew without leaving it.</summary>
    [Fact]
    public void ABoosterIsFreeOnlyUntilTheLevelOfItsLessonEnds()
    {
        EnterLevel(10);
        game.StepUntil(() => Hand != null);
        FollowHand();
        // The scene has the same name before and after the restart, so its name can't show when
        // the new level is there. A BoosterService other than this one does.
        var lost = StartedGame.Get<BoosterService>();
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        game.StepUntil(() => ServiceManager.HasService<BoosterService>() && StartedGame.Get<BoosterService>() != lost);
        game.StepUntil(() => !LoadingScreenCovers);

        var hammer = StartedGame.Get<BoosterService>().GetSpecificBoosterButton(BoosterType.Hammer)!;
        // After the lesson's level the button must show the stock in the account again.
        Assert.Equal($"{Account.GetAvailableBoosters(BoosterType.Hammer)}", hammer.Node.GetInChildren<Label>()?.Text);
    }

    [Fact]
    public void ThePlayerSwipesOnePowerupOntoAnother()
    {
        EnterLevel(16);
        game.StepUntil(() => Hand != null);

        var (from, to) = (new BubbleMinigame.Rules.BubblePosition(3, 1), new BubbleMinigame.Rules.BubblePosition(4, 1));
        game.Host.Drag(Camera.Main!.ToScreen(from.ToWorld()), Camera.Main!.ToScreen(to.ToWorld()));
        // Drag is followed by a release of its own, which ends the swipe on the second powerup.
        game.Host.Release(Camera.Main!.ToScreen(to.ToWorld()));
        game.StepUntil(() => !Tutorial.TutorialRunning);

        Assert.Equal([107], Account.GetFinishedTutorialParts());
        Assert.Empty(game.Faults);
    }

    /// <summary>The hammer's button was tapped last, and would be out of reach once the hammer is put back.</summary>
    [Fact]
    public void KeysReachNothingInTheDark()
    {
        EnterLevel(10);
        game.StepUntil(() => Hand != null);
        game.Host.Tap(OnScreen(Hand!.Node));
        game.StepSeconds(1);
        // The focus may still be on the hammer's button after the tap. If Enter got through to it,
        // the hammer would be put back and the lesson could not be finished.
        game.Host.Strike(Key.Enter);

        FollowHand();

        Assert.Equal([2], Account.GetFinishedTutorialParts());
    }

    [Fact]
    public void NobodyHoldsABoosterThatALessonHasNoUseFor()
    {
        // The account has to exist before the hammer can be given. EnterLevel writes levels, stars
        // and cutscenes later, but leaves the boosters alone.
        StepUntilReady();
        Account.SetAvailableBoosters(1, BoosterType.Hammer);
        EnterLevel(16);
        game.StepUntil(() => !LoadingScreenCovers);
        var boosters = StartedGame.Get<BoosterService>();
        game.Click(boosters.GetSpecificBoosterButton(BoosterType.Hammer)!.Node.GetInChildren<Button>()!);
        // Shows that the hammer really was in hand, so that the last check can tell that the
        // lesson took it away.
        Assert.True(boosters.AnyBoosterSelected);

        game.StepUntil(() => Hand != null);

        Assert.False(boosters.AnyBoosterSelected);
    }

    /// <summary>A lesson covers everything else, so it must make way for what can't wait.</summary>
    [Theory]
    [InlineData(FirstPop)]
    [InlineData(FirstTask)]
    public void ALessonStepsAsideForAPopup(int lesson)
    {
        if (lesson == FirstPop)
        {
            EnterFirstLevel();
        }
        else
        {
            // Here the task popup is already open when the error comes, while the other case has
            // only the level behind it.
            OpenFirstTasks();
        }

        Popups.OpenPopup<ErrorPopup, ErrorPopupData>(new() { DisplayText = "Something came in between." });
        game.StepSeconds(3);

        game.Click(Popups.Get<ErrorPopup>()!.Node.GetAllInChildren<Button>().First(button => button.Interactable));
        game.StepUntil(() => Popups.Get<ErrorPopup>() == null);
        FollowHand();

        Assert.Equal([lesson], Account.GetFinishedTutorialParts());
    }

    [Fact]
    public void ALessonThatWasLeftComesAgain()
    {
        EnterFirstLevel();
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && !LoadingScreenCovers);
        // Leaving ends the lesson without recording it, and that is why it can begin again on the
        // next visit.
        Assert.False(Tutorial.TutorialRunning);
        Assert.Empty(Account.GetFinishedTutorialParts());

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        game.StepUntil(() => game.SceneName == SceneNames.Minigame && Hand != null);
        FollowHand();
        Assert.Equal([FirstPop], Account.GetFinishedTutorialParts());
    }

    /// <summary>Data that point at nothing, or wait for what can't come.</summary>
    [Theory]
    [InlineData("""{"$type": "Pelorin.Tutorial.Element.TutorialElementUI, Pelorin", "Type": 9, "Gesture": 1, "Condition": {"$type": "Pelorin.Tutorial.Condition.TouchCondition"}}""", true)]
    [InlineData("""{"$type": "Pelorin.Tutorial.Element.TutorialElementUI, Pelorin", "Type": 4, "Gesture": 2, "Condition": null}""", true)]
    [InlineData("""{"$type": "Pelorin.Tutorial.Element.TutorialElementUI, Pelorin", "Type": 4, "Gesture": 1, "Condition": {"$type": "Pelorin.Tutorial.Condition.LevelStartedCondition"}}""", false)]
    public void ABrokenLessonLocksNobodyOut(string element, bool counts)
    {
        EnterClinicAfter(level: 1);
        var lesson = new TutorialStepsTemplate
        {
            Id = 50,
            Identifier = "broken",
            TutorialElementConfig = [System.Text.Json.JsonSerializer.Deserialize<Pelorin.Tutorial.Element.TutorialElement>(element)!],
        };
        Tutorial.StartEnvironmentTutorial(lesson);
        game.StepSeconds(3);
        Assert.False(Tutorial.TutorialRunning);
        // The first two lessons are recorded as finished although they can't be played. The third,
        // which waits for a level to start, is ended but not recorded.
        Assert.Equal(counts, Account.GetFinishedTutorialParts().Contains(50));

        // A tap on Play shows that nothing invisible is left over the clinic.
        game.Host.Tap(OnScreen(Tutorial.GetHighlightableUIElement(Pelorin.Tutorial.TutorialElementUIType.PlayButton)[0].Node));
        game.StepUntil(() => Popups.Get<StartPopup>() != null);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void WhateverThePlayerDoesTheLessonGoesOn(int seed)
    {
        // The seed repeats the same actions in each run. Even seeds begin in the first level, odd
        // ones in the clinic.
        var random = new Random(seed);
        if (seed % 2 == 0)
        {
            EnterFirstLevel();
        }
        else
        {
            EnterClinicAfter(level: 2);
        }

        for (var i = 0; i < 150; i++)
        {
            DoAnything(random);
        }

        if (game.Runtime.HasEnded)
        {
            // Escape, then "Yes": the player has left the game.
            return;
        }

        // The actions may have left a window of nearly any shape, say 300 by 1999, so the rest
        // starts from a known one.
        game.Runtime.Screen.Resize(1080, 1920);
        Popups.CloseAllPopups();
        if (CmdListService.CutsceneIsRunning)
        {
            // The player has begun the first task, in which there is something to choose.
            new Spectator(game.Host).WatchToEnd();
            // Closed a second time, because the end of the cutscene may have brought new popups.
            Popups.CloseAllPopups();
        }

        game.StepUntil(() => !Popups.HasOpenPopups());

        FollowHand();
        Assert.False(Tutorial.TutorialRunning);
        Assert.Empty(game.Faults);
    }

    /// <summary>Powerups and boosters are introduced by a popup. The level begins behind it, and goes on when it has closed.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(7)]
    public void ALevelGoesOnAfterItsIntroduction(int level)
    {
        EnterLevel(level);
        game.StepUntil(() => Popups.Get<TutorialPopup>() is { IsOpen: true });

        game.Host.Tap(OnScreen(Popups.Node.GetAllInChildren<PLButton>().Single(button => button.IsMainChoice).Node));
        game.StepUntil(() => !Popups.HasOpenPopups());
        var play = StartedGame.Get<GameService>().Play;
        // The first bubble of the first group is a move the level accepts, so the tap gets the
        // level going behind the closed introduction.
        game.Host.Tap(Camera.Main!.ToScreen(play.Groups.All[0].First.ToWorld()));
        game.StepSeconds(1);

        Assert.NotEqual(-1, Account.GetStartedLevel());
        // The introduction must not leave any booster button locked.
        Assert.All(game.Runtime.FindAll<BoosterButton>(), button => Assert.True(button.Node.GetInChildren<Button>()!.Interactable));
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void TapsGoThroughHolesInTheDark()
    {
        EnterClinicAfter(level: 1);
        var play = (UiNode)Tutorial.GetHighlightableUIElement(Pelorin.Tutorial.TutorialElementUIType.PlayButton)[0].Node;
        Tutorial.FadeOut(0, blocking: true);
        Tutorial.Box.Setup(TutorialBoxPosition.Middle, TutorialBoxChar.RivodaCoat, "Shall we?", clickAction: null, showArrow: true);
        // The dark is blocking and has no hole yet, so this tap on Play must open nothing. The
        // same tap further down gets through once the oval lies over the button.
        game.Host.Tap(OnScreen(play));
        game.StepSeconds(1);
        Assert.False(Popups.HasOpenOrPendingPopups());

        Tutorial.SetUnmask(Tutorial.UnmaskOval, play, scale: 1.2f, animation: true);
        game.Host.Step(2);
        game.Host.Tap(OnScreen(play));
        game.StepUntil(() => Popups.Get<StartPopup>() != null);
    }

    [Fact]
    public void OnlyTheLastDelayedStepComes()
    {
        EnterClinicAfter(level: 1);
        var steps = new List<int>();
        Tutorial.WaitBetweenSteps(0.5f, () => steps.Add(1));
        game.StepSeconds(0.3);
        // Step 1 was due after 0.5 seconds and is replaced after 0.3. Step 2 has a full second and
        // runs; step 3 is called off by ResetClickTimer before any time passes. That leaves only 2
        // in the list.
        Tutorial.WaitBetweenSteps(0.5f, () => steps.Add(2));
        game.StepSeconds(1);
        Tutorial.WaitBetweenSteps(0.5f, () => steps.Add(3));
        Tutorial.ResetClickTimer();
        game.StepSeconds(1);
        Assert.Equal([2], steps);
    }

    private bool LoadingScreenCovers => StartedGame.Get<LoadingScreenService>().LoadingScreen.IsActive;

    private void DoAnything(Random random)
    {
        var screen = game.Runtime.Screen;
        // Both factors are at least 0 and below 1, so the place lies within the window at its
        // present size.
        var place = new Vector2(random.NextSingle(), random.NextSingle()) * screen.Size;
        // Five of the eight numbers, 3 to 7, end in a plain tap; a key, a new window size and a
        // drag get one each.
        switch (random.Next(8))
        {
            case 0:
                game.Host.Strike(random.GetItems([Key.Escape, Key.Enter, Key.Space, Key.Tab], 1)[0]);
                break;
            case 1:
                screen.Resize(random.Next(300, 2000), random.Next(300, 2000));
                break;
            case 2:
                game.Host.Drag(place, new Vector2(random.NextSingle(), random.NextSingle()) * screen.Size);
                game.Host.Release(place);
                break;
            default:
                game.Host.Tap(place);
                break;
        }

        // Between 0 and 19 frames pass, so an action may also follow the last one without any
        // frame between them.
        game.Host.Step(random.Next(20));
    }

    private void EnterFirstLevel()
    {
        // Waits for the account alone, and not for the whole loading, to mark the video as played
        // early. No scene is asked for: a new player gets into the first level without it.
        game.StepUntil(ServiceManager.HasService<PlayerAccountService>);
        Account.SetFirstVideoPlayed(true);
        game.StepUntil(() => game.SceneName == SceneNames.Minigame && Hand != null);
    }

    private void EnterLevel(int level)
    {
        // Goes through the clinic first and then overwrites the levels: for level 3, 1 and 2 are
        // finished and 3 is available. The star and the cutscenes set on the way stay.
        EnterClinicAfter(level: 1);
        Account.SetFinishedLevels([.. Enumerable.Range(1, level - 1)]);
        Account.SetAvailableLevels([level]);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        // The loading screen may still cover the level here. Callers who want to tap wait for the
        // hand, a popup or the end of that screen.
        game.StepUntil(() => game.SceneName == SceneNames.Minigame);
    }

    /// <summary>
    /// The account is asked for first, because the LoadingService is only looked up once that has
    /// succeeded.
    /// </summary>
    private void StepUntilReady() =>
        game.StepUntil(() => ServiceManager.HasService<PlayerAccountService>() && StartedGame.Get<LoadingService>().EveryThingInitialized);

    private void EnterClinicAfter(int level)
    {
        StepUntilReady();
        Account.SetFirstVideoPlayed(true);
        // With 2, the levels 1 and 2 are finished and 3 is the next one. The scene is changed only
        // after all of this is written, so that the clinic comes up with it.
        Account.SetFinishedLevels([.. Enumerable.Range(1, level)]);
        Account.SetAvailableLevels([level + 1]);
        Account.SetFinishedCutscenes([0]);
        Account.SetAvailableCutscenes([1]);
        Account.IncreasePlayerStars(1);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        game.StepUntil(() => game.SceneName == SceneNames.Environment && !LoadingScreenCovers);
    }

    private void OpenFirstTasks()
    {
        EnterClinicAfter(level: 2);
        game.StepUntil(() => Hand != null);
        game.Host.Tap(OnScreen(Hand!.Node));
        // The hand vanishes when the popup comes up. Waiting for both means that it is back and
        // points into the popup.
        game.StepUntil(() => Popups.HasOpenPopups() && Hand != null);
    }

    /// <summary>Taps where the hand taps, until there is nothing more to learn.</summary>
    private void FollowHand()
    {
        // Returns at once when no lesson is running, so callers wait for the hand before they call
        // it. Each round takes a second of the game, and one without a hand just lets time pass;
        // after 60 rounds the lesson counts as stuck.
        for (var seconds = 0; Tutorial.TutorialRunning; seconds++)
        {
            Assert.True(seconds < 60, "The lesson does not end.");
            if (Hand is { } hand)
            {
                game.Host.Tap(OnScreen(hand.Node));
            }

            game.StepSeconds(1);
        }
    }

    /// <summary>
    /// The position of a control need not be its middle, so one that has a size is tapped at the
    /// centre of its bounds. Other nodes, and controls of size zero, are tapped at their position.
    /// </summary>
    private static Vector2 OnScreen(Vostrel.Engine.Node node) =>
        Camera.Main!.ToScreen(node is UiNode { Size: var size } control && size != Vector2.Zero ? control.WorldBounds.Center : node.Position);
}
