/*
 * Plays levels to their end in a headless game and checks what the player gains, loses and sees:
 * the celebration, the end screen, the last chance, the offer of turns, and leaving or closing the
 * game on the way. A test starts a PlayedLevel, wins it or begins with a stuck board, steps time
 * until a state or node appears, then taps and compares the account with the values read before.
 * Services belong to the running game and are fetched through StartedGame, so a level has to be
 * started first. The helpers at the end bring a level to the point where several tests begin.
 */
using System.Numerics;

namespace Pelorin.Tests.Levels;

public sealed class LevelEndTests
{
    /// <summary>
    /// A score target far beyond what these tests score. Together with a stuck board it makes the
    /// level lost without a single move.
    /// </summary>
    private static readonly ObjectiveDataForConfig[] OutOfReach = [new(ObjectiveType.Highscore, "900000")];

    /// <summary>
    /// Looked up at each use instead of being kept in a field, because some tests start a second
    /// level or restart the game halfway.
    /// </summary>
    private static PLPopupService Popups => StartedGame.Get<PLPopupService>();

    private static PlayerAccountService Account => PlayedLevel.Account;

    [Fact]
    public void AWonLevelPaysWhatItShowsAndLeadsBackToTheClinic()
    {
        var level = new PlayedLevel();
        var (coins, stars) = (Account.GetPlayerCoins(), Account.GetPlayerStars());
        level.Win();
        // The "continue" node serves throughout these tests as the sign that the end screen has
        // been built.
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // Read before the taps, so that the payment is compared with the amount that the end
        // screen had to show.
        var earned = StartedGame.Get<CoinService>().BonusCoinAmount;
        Assert.True(earned > 50);

        // Impatient players tap at once, and more than once.
        while (!level.IsOver)
        {
            level.Tap(Vector2.Zero);
            level.Game.StepSeconds(0.3);
        }

        Assert.Equal((coins + earned, stars + 1), (Account.GetPlayerCoins(), Account.GetPlayerStars()));
        // The account starts with levels 2 and 3 finished, and the level played here, 1, is added
        // behind them.
        Assert.Equal([2, 3, 1], Account.GetFinishedLevels());
        Assert.Empty(level.Game.Faults);
    }

    [Fact]
    public void AWinCountsTwiceAlsoWhereThatTimeEndsDuringTheCelebration()
    {
        var level = new PlayedLevel();
        var (coins, stars) = (Account.GetPlayerCoins(), Account.GetPlayerStars());
        var buffs = StartedGame.Get<BuffService>();
        buffs.ActivateBuff(BuffType.DoubleCoins, minutes: 1);
        buffs.ActivateBuff(BuffType.DoubleStars, minutes: 1);
        level.Win();
        // One frame of 60 seconds uses up the whole minute of both buffs while the win is still
        // being celebrated.
        level.Game.Host.Step(frames: 1, frameSeconds: 60);
        // Makes sure that both buffs have really ended before the payment, so the doubling can
        // only stem from the moment of the win.
        level.Game.StepUntil(() => !buffs.IsBuffActive(BuffType.DoubleCoins) && !buffs.IsBuffActive(BuffType.DoubleStars));
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        var earned = StartedGame.Get<CoinService>().BonusCoinAmount;
        while (!level.IsOver)
        {
            level.Tap(Vector2.Zero);
            level.Game.StepSeconds(0.3);
        }

        // BonusCoinAmount is the single amount. If it is 70, the account must grow by 140 coins,
        // and by two stars instead of one.
        Assert.Equal((coins + 2 * earned, stars + 2), (Account.GetPlayerCoins(), Account.GetPlayerStars()));
    }

    [Fact]
    public void AVisitToAnAnimalBringsNoStarAndNoRaysAroundIt()
    {
        var level = new PlayedLevel();
        // Has to be set before the win, as the end screen is built from it afterwards.
        Account.SetSpecialLevelData(new(4, SpecialLevelType.AnimalTreatment));
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        var screen = level.Game.Runtime.FindAll<EndScreen>().Single().Node;
        // The nodes exist but are switched off, so a search that skips inactive ones would find
        // nothing here.
        Assert.All(["star", "rays"], name => Assert.False(screen.FindInChildren(name)!.Active));
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(2560, 1080)]
    public void TheDogCelebratesBesideWhatWasWonInAWideWindow(int width, int height)
    {
        var level = new PlayedLevel();
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // The window changes only once the end screen stands, so the layout must adapt to a new
        // size and not just start with it.
        level.Game.Runtime.Screen.Resize(width, height);
        level.Game.StepSeconds(4);
        var screen = level.Game.Runtime.FindAll<EndScreen>().Single().Node;
        var (dog, ribbon, way) = (BoundsOf("stage"), BoundsOf("arched-coral"), BoundsOf("continue"));
        // The right edge of the dog must lie left of whichever begins first, the ribbon or the
        // button.
        Assert.True(dog.Max.X < Math.Min(ribbon.Min.X, way.Min.X));
        // The least Y of the statistics is greater than the largest Y of the button, so the two
        // cannot overlap.
        Assert.True(BoundsOf("statistics").Min.Y > way.Max.Y);
        var window = ((UiNode)screen.FindInChildren("curtain")!).WorldBounds;
        // With both opposite corners inside the curtain, the whole rectangle is inside.
        Assert.All([dog, ribbon, way], part => Assert.True(window.Contains(part.Min) && window.Contains(part.Max)));

        Rectangle BoundsOf(string name) => ((UiNode)screen.FindInChildren(name)!).WorldBounds;
    }

    /// <summary>Its second half would leave before the player has seen what was won.</summary>
    [Fact]
    public void ADoubleClickOnlyEndsTheCount()
    {
        var level = new PlayedLevel();
        level.Win();
        // Waits until the count has visibly begun: "+7" and "+12" match the pattern, "+0" does
        // not.
        level.Game.StepUntil(() => level.Game.Runtime.FindAll<Label>().Exists(label => label.Text is ['+', >= '1' and <= '9', ..]));
        // Two taps without a frame between them are the double click. The third one, half a second
        // later, comes too early to leave as well.
        level.Tap(Vector2.Zero);
        level.Tap(Vector2.Zero);
        level.Game.Host.Step(frames: 1, frameSeconds: 0.5);
        level.Tap(Vector2.Zero);
        level.Game.StepSeconds(5);
        // Five seconds have passed since the last tap, so a departure that was merely delayed
        // would show here.
        Assert.False(level.IsOver);

        level.Tap(Vector2.Zero);
        level.Game.StepUntil(() => level.IsOver);
    }

    /// <summary>All of them are the player's before the first one has landed.</summary>
    [Fact]
    public void WonCoinsAreCountedAsTheyLand()
    {
        var level = new PlayedLevel();
        // Read before the win, because the counter has to begin at this balance although the
        // account is already ahead of it.
        var before = Account.GetPlayerCoins();
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        level.Game.StepSeconds(4);
        level.Tap(Vector2.Zero);
        var counter = level.Game.Runtime.FindAll<EndScreen>().Single().Node.GetAllInChildren<BasicPlayerCurrencyUI>()
            .Single(counter => counter.OwnType == CurrencyType.Coins);
        level.Game.StepSeconds(0.3);
        // The account holds the whole win while the label still shows the old balance. This is
        // what makes the counting a matter of display only.
        Assert.True(Account.GetPlayerCoins() > before + 50);
        Assert.Equal($"{before}", counter.CurrencyText.Text);

        var shown = new List<int>();
        // Notes the label once a frame for as long as the counter is visible. The loop ends by
        // itself when the counter is switched off.
        while (counter.IsActive)
        {
            shown.Add(int.Parse(counter.CurrencyText.Text));
            level.Game.Host.Step();
        }

        // A list that equals its sorted self has no step downwards, though the same number may
        // stand for several frames.
        Assert.Equal(shown.Order(), shown);
        // More than five different numbers rule out a counter that jumps from the old balance to
        // the new one.
        Assert.True(shown.Distinct().Count() > 5);
        Assert.Equal(Account.GetPlayerCoins(), shown[^1]);
    }

    [Fact]
    public void ALevelThatIsTriedOutBeginsAnewAfterTheWin()
    {
        var level = new PlayedLevel();
        var config = StartedGame.Get<ConfigWrapper>();
        var row = config.GetConfig<LevelTemplate>(ConfigIds.LevelTemplate, 2)!;
        Account.SetTutorialIdentifier(row.TutorialPopupConfigDeserialized.Identifier!);
        // Hands over the row and objectives of level 2, while the level that was started first is
        // another one. The id checked below thus shows that the tried level is being played.
        CustomLevel.Current.TryOut(new(row, config.GetObjectiveTemplateBasedOnLevelId(2)), []);
        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Minigame);
        StepUntilNextLevel();
        Assert.Equal(2, StartedGame.Get<LevelService>().Id);

        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // The taps go on until a new level has started, since it takes several to get through the
        // end screen.
        StepUntilNextLevel(() => level.Tap(Vector2.Zero));

        Assert.Equal((SceneNames.Minigame, 2), (level.Game.SceneName, StartedGame.Get<LevelService>().Id));
        // Level 2 was in the list before. The win neither adds it again nor moves it, and level 1
        // was not won at all.
        Assert.Equal([2, 3], Account.GetFinishedLevels());
        Assert.Empty(level.Game.Faults);

        // Steps until a different set of rules is in play and has started. Comparing the Rules
        // object works even where the new level has the same id as the last.
        void StepUntilNextLevel(Action? hurry = null)
        {
            var last = PlayedLevel.Rules;
            // The order matters: between two scenes there may be no GameService, and Rules is only
            // read once there is one.
            while (!ServiceManager.HasService<GameService>() || PlayedLevel.Rules == last || !PlayedLevel.Rules.HasStarted)
            {
                // Fails at once if the game leaves for the clinic, instead of waiting for a level
                // that does not come.
                Assert.False(level.IsOver);
                hurry?.Invoke();
                level.Game.StepSeconds(0.3);
            }
        }
    }

    [Fact]
    public void WhatThePlayerHasDoneWellIsToldFourThingsAtATime()
    {
        var level = new PlayedLevel();
        var counter = new UiNode("counter", PlayedLevel.Rules.Board);
        // Each type reports its own number as its count, so the labels reveal both which types are
        // shown and in which order.
        PlayedLevel.Rules.Run(new EndScreenTextEffectAnimationController(counter).Show(type => (int)type));

        level.Game.StepSeconds(2);
        Assert.Equal(["1x Ingenious", "2x Classy", "3x Perfect", "4x Colour cleared"], Read());
        // Six seconds in, the first four must have made room for the fifth, which stands alone.
        level.Game.StepSeconds(4);
        Assert.Equal(["5x Board cleared"], Read());

        // Labels that are shrunk to nothing still exist as nodes, so the scale decides what counts
        // as shown.
        IEnumerable<string> Read() => counter.GetAllInChildren<Label>().Where(label => label.Node.WorldScale.X > 0).Select(label => label.Text);
    }

    [Fact]
    public void AWonBoardShowsItsPowerupsBeforeTheyGoOff()
    {
        var level = WinWithPowerups();
        var sizes = new List<float>();
        // Attached before time runs on after the win, so the first powerup that goes off is caught
        // too.
        PlayedLevel.Rules.EventShown += happened =>
        {
            if (happened.Kind == BoardEventKind.PowerupTriggered)
            {
                // Measured at the moment of the event, while the bubble can still be found. A
                // scale near 1 means that it has fully appeared.
                sizes.Add(StartedGame.Get<BubbleService>().Find(happened.Piece)!.Node.LocalScale.X);
            }
        };

        level.Game.StepUntil(() => PlayedLevel.Rules.Play.State.Phase == LevelPhase.Cleared);

        // Assert.All passes on an empty list, so without this line a board without powerups would
        // pass unnoticed.
        Assert.NotEmpty(sizes);
        Assert.All(sizes, size => Assert.InRange(size, 0.95f, 1.05f));
    }

    [Fact]
    public void AWonBoardStaysFastUntilItsLastPowerupHasGoneOff()
    {
        var level = WinWithPowerups();
        level.Game.StepUntil(() => PlayedLevel.Rules.Play.State.Phase == LevelPhase.Dismantling);
        level.Game.StepSeconds(1);
        // Guards the loop below, which would check nothing if the powerups were gone already.
        Assert.True(PlayedLevel.Rules.Play.Board.AreThereAnyPowerups());
        while (PlayedLevel.Rules.Play.Board.AreThereAnyPowerups())
        {
            // Checked frame by frame, because a short drop to normal speed between two powerups
            // would otherwise slip through.
            Assert.True(level.Game.Runtime.Clock.TimeScale >= 2.5f);
            level.Game.Host.Step();
        }

        // The speed has to come back to exactly 1, or what follows the board would run too fast.
        level.Game.StepUntil(() => level.Game.Runtime.Clock.TimeScale == 1);
    }

    [Fact]
    public void ATapLetsThePartyAfterAWinRunFaster()
    {
        var level = new PlayedLevel();
        var clock = level.Game.Runtime.Clock;
        level.Win();
        level.Game.StepUntil(() => PlayedLevel.Rules.Play.State.Phase == LevelPhase.Fireworks);
        level.Game.Host.Step(2);
        level.Tap(Vector2.Zero);
        // No frame lies between the tap and this line, so the tap itself must set the speed.
        Assert.Equal(4, clock.TimeScale);

        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // The haste belongs to the party alone. The end screen runs at normal speed again.
        Assert.Equal(1, clock.TimeScale);
    }

    /// <summary>Dozens fly home within a second.</summary>
    [Fact]
    public void CoinsThatFlyHomeAreNotLouderThanAllElse()
    {
        var level = new PlayedLevel();
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        level.Game.StepSeconds(4);
        level.Tap(Vector2.Zero);

        // Room for a sixtieth of a second with two values per sampling moment: at a rate of 48,000
        // that makes 1,600 floats.
        var samples = new float[2 * Mixer.SampleRate / 60];
        var (power, highest) = (0f, 0f);
        while (!level.IsOver)
        {
            // Steps the runtime and renders right after it, so each buffer holds the sound of that
            // one frame.
            level.Game.Runtime.Step(HeadlessHost.FrameSeconds);
            level.Game.Runtime.Mixer.Render(samples);
            // A running mean of the power in which each frame weighs 5 percent. A steady sound
            // reaches about 64 percent of its power after 20 frames, so a lone click counts little
            // and a pile of coins a lot.
            power += (samples.Average(sample => sample * sample) - power) * 0.05f;
            highest = Math.Max(highest, power);
        }

        // The root turns power back into loudness, so a power of 0.01 reads as 0.1. The lower
        // bound makes sure that the coins are heard at all.
        Assert.InRange(Math.Sqrt(highest), 0.05, 0.15);
    }

    [Fact]
    public void APlayerWhoClosesTheGameWhileItCelebratesHasAllOfTheWin()
    {
        // A first level is watched only to learn what the win is worth, because the levels below
        // are closed before or while that is shown.
        var watched = new PlayedLevel();
        watched.Win();
        watched.Game.StepUntil(() => watched.Game.Runtime.FindNode("continue") != null);
        var earned = StartedGame.Get<CoinService>().BonusCoinAmount;
        // The moments to close the game, in seconds after the win: at once and at two later points
        // of the celebration.
        foreach (var seconds in (double[])[0, 4, 7])
        {
            var level = new PlayedLevel();
            level.Win();
            // Read after the win and still without its pay, which is why the whole of it is
            // expected on top below.
            var (coins, stars) = (Account.GetPlayerCoins(), Account.GetPlayerStars());
            level.Game.StepSeconds(seconds);

            level.Game.Runtime.Quit();
            // Quitting takes effect in the frame that follows, so one has to be stepped before the
            // account is read.
            level.Game.Host.Step();

            Assert.Contains(1, Account.GetFinishedLevels());
            // With NoLevel as the started level, the next start finds nothing that was left
            // unfinished.
            Assert.Equal(
                (coins + earned, stars + 1, PlayerAccountService.NoLevel),
                (Account.GetPlayerCoins(), Account.GetPlayerStars(), Account.GetStartedLevel()));
        }
    }

    /// <summary>Also when that time is over before they come back.</summary>
    [Theory]
    [InlineData("closed")]
    [InlineData("killed")]
    public void ALevelThatWasLeftOpenWhileLivesWereEndlessCostsNone(string how)
    {
        var level = new PlayedLevel();
        StartedGame.Get<BuffService>().ActivateBuff(BuffType.InfiniteLifes, minutes: 15);
        level.PopLargestGroup();
        // Written by hand, so that the killed game, which gets no chance to save on its way out,
        // has a savegame with the open level.
        StartedGame.Get<SerializationService>().SerializeGame();
        // Without a level noted as started there would be nothing to charge for, and the test
        // would prove nothing.
        Assert.NotEqual(PlayerAccountService.NoLevel, Account.GetStartedLevel());
        if (how == "closed")
        {
            level.Game.Runtime.Quit();
            level.Game.Host.Step();
        }

        var clock = new WrongClock();
        // Twenty minutes are five more than the buff lasts, so it is over by the time the game
        // starts again.
        clock.Wait(TimeSpan.FromMinutes(20));
        level.Game.Runtime.Platform.Device.Clock = clock;
        level.Game.Restart();
        // The restart takes the services away for a while, so the service is asked for before the
        // account is touched.
        level.Game.StepUntil(() => ServiceManager.HasService<PlayerAccountService>() && Account.IsInitialized);

        Assert.Equal((5, PlayerAccountService.NoLevel), (Account.GetPlayerLifes(), Account.GetStartedLevel()));
    }

    /// <summary>The support may have changed it just now.</summary>
    [Fact]
    public void ASavegameLoadedAnewDuringALevelCostsNoLifeAndPaysTheWinOnce()
    {
        var level = new PlayedLevel();
        var (lives, stars, wins) = (Account.GetPlayerLifes(), Account.GetPlayerStars(), Account.GetFinishedLevelsCount());
        var coins = Account.GetPlayerCoins();
        level.PopLargestGroup();
        // The savegame is loaded at three moments: after a move, right after the win, and after
        // the payment. None of them may cost a life or pay again.
        StartedGame.Get<SaveLoadService>().Load(showSaveDialog: false);
        level.Win();
        StartedGame.Get<SaveLoadService>().Load(showSaveDialog: false);
        // The condition taps each time it is asked, which drives the end screen forward until the
        // coins arrive.
        level.Game.StepUntil(() =>
        {
            level.Tap(Vector2.Zero);
            return Account.GetPlayerCoins() > coins;
        });
        // Taken anew after the payment, so the comparison at the end shows any coin that is paid a
        // second time.
        coins = Account.GetPlayerCoins();
        StartedGame.Get<SaveLoadService>().Load(showSaveDialog: false);
        while (!level.IsOver)
        {
            level.Tap(Vector2.Zero);
            level.Game.StepSeconds(0.3);
        }

        Assert.Equal((lives, stars + 1, wins + 1), (Account.GetPlayerLifes(), Account.GetPlayerStars(), Account.GetFinishedLevelsCount()));
        Assert.Equal(coins, Account.GetPlayerCoins());
    }

    /// <summary>The support may have had it since before this win, or have noted another one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverClosesTheGameWithAnotherSavegameHasWonWhatTheyHaveWon(bool hasWon)
    {
        var level = new PlayedLevel();
        if (hasWon)
        {
            level.Win();
            level.Game.StepSeconds(4);
        }

        var coins = Account.GetPlayerCoins();
        // Either the note of a real win is wiped out, or a win of level 3 is noted that was not
        // played here. The first must still be paid, the second must not pass for a win of level 1
        // nor bring its 70 coins.
        Account.SetWonLevel(hasWon ? WonLevel.None : new(3, SpecialLevelType.None, Stars: 1, Coins: 70));
        level.Game.Runtime.Quit();
        level.Game.Host.Step();
        Assert.Equal((hasWon, hasWon), (Account.GetFinishedLevels().Contains(1), Account.GetPlayerCoins() > coins));
    }

    /// <summary>The support may have had it since before the win.</summary>
    [Fact]
    public void AWinIsPaidAlsoWhereAnOlderSavegameComesWhileItCelebrates()
    {
        var level = new PlayedLevel();
        var (coins, stars) = (Account.GetPlayerCoins(), Account.GetPlayerStars());
        level.Win();
        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        // Removes the noted win while the end screen stands, so the payment cannot rest on that
        // note alone.
        Account.SetWonLevel(WonLevel.None);
        while (!level.IsOver)
        {
            level.Tap(Vector2.Zero);
            level.Game.StepSeconds(0.3);
        }

        Assert.True(Account.GetPlayerCoins() > coins);
        Assert.Equal(stars + 1, Account.GetPlayerStars());
    }

    [Fact]
    public void ALostLevelOffersBoostersThenTurnsAndCostsALifeInTheEnd()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var lives = Account.GetPlayerLifes();
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        // The offer has just begun to come in after 0.3 seconds, and a tap meant for the board
        // must not close it. The same tap a second later does.
        level.Game.StepSeconds(0.3);
        level.Tap("close", offer.Node);
        level.Game.StepSeconds(1);
        Assert.True(offer.LastChancePending, "A tap on the board has closed what came over it.");

        level.Tap("close", offer.Node);
        level.Game.StepSeconds(1);
        var popup = Popups.Get<BuyTurnsPopup>()!;
        // The two offers follow each other: the popup with turns is open only after the last
        // chance has ended.
        Assert.Equal((true, false), (popup.IsOpen, offer.LastChancePending));
        Assert.Null(offer.Node.FindInChildren("panel", includeInactive: false));
        Assert.Contains(popup.Node.GetAllInChildren<Label>(), label => label.Text.StartsWith("900,000"));

        level.Tap("close", popup.Node);
        level.Game.StepUntil(() => level.IsOver);

        // The life is lost only when the second offer is turned down too.
        Assert.Equal(lives - 1, Account.GetPlayerLifes());
        Assert.Empty(level.Game.Faults);
    }

    [Fact]
    public void WhoeverLeavesWhileALostBoardIsDarkSeesTheNextSceneInFullLight()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var overlay = StartedGame.Get<FadeOverlayService>();
        // IsShut marks the darkest moment, when a scene change could leave the overlay standing
        // over the next scene.
        level.Game.StepUntil(() => overlay.IsShut);

        StartedGame.Get<PelorinSceneService>().ChangeScene(SceneNames.Environment);
        level.Game.StepUntil(() => level.IsOver);
        level.Game.StepSeconds(2);

        Assert.False(overlay.IsShut);
    }

    [Fact]
    public void BoughtTurnsBringANewBoardAndTheDogBack()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        Account.SetPlayerCoins(2000);
        level.Game.StepUntil(() => Popups.Get<BuyTurnsPopup>() is { IsOpen: true });
        level.Game.StepSeconds(0.5);
        level.Tap("price", Popups.Get<BuyTurnsPopup>()!.Node);
        // Waits for all three, since the board takes taps again only after the popup has closed
        // and the new bubbles are in place.
        level.Game.StepUntil(() => !PlayedLevel.Rules.GameOver && !PlayedLevel.Rules.TapsAreHeld && !Popups.HasOpenPopups());

        // From 2,000 coins to 1,700: the turns cost 300, taken once.
        Assert.Equal(1700, Account.GetPlayerCoins());
        // The stuck board had no groups to pop, so having some shows that the bubbles were really
        // replaced.
        Assert.True(PlayedLevel.Rules.Play.Groups.All.Length > 0);
        Assert.NotNull(level.Game.Runtime.FindNode("dog"));
        Assert.Empty(level.Game.Faults);
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.6)]
    public void ABoosterTakenAsTheLastChanceSavesTheLevel(double secondsBeforePutBack)
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var stock = Account.GetAvailableBoosters(BoosterType.CrystalBall);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1.5);

        // Put back without being used, it brings the offer back.
        var panel = offer.Node;
        Assert.NotNull(panel.FindInChildren("glow", includeInactive: false));
        level.Tap("CrystalBall", panel);
        // The offer is gone 0.6 seconds after a booster is taken, as checked below. So 0.05 puts
        // it back while the offer is still closing, and 0.6 after it has closed.
        level.Game.StepSeconds(secondsBeforePutBack);
        // A second press on a booster that is in hand puts it back.
        PressCrystalBall();
        level.Game.StepSeconds(1.5);
        level.Tap("CrystalBall", panel);
        level.Game.StepSeconds(0.6);
        Assert.Null(panel.FindInChildren("panel", includeInactive: false));

        level.Tap(new BubblePosition(4, 2));
        level.Game.StepUntil(() => !StartedGame.Get<BoosterService>().AnyBoosterActive);

        Assert.False(offer.LastChancePending);
        // It was taken twice but used once, so only one leaves the stock.
        Assert.Equal(stock - 1, Account.GetAvailableBoosters(BoosterType.CrystalBall));
        // The booster may or may not open up a new group. The game is over exactly when it has
        // not.
        Assert.Equal(PlayedLevel.Rules.Play.Groups.All.Length == 0, PlayedLevel.Rules.GameOver);
        Assert.Empty(level.Game.Faults);
    }

    /// <summary>Keys reach it while the board is dark. The offer would lie over the board that the booster needs, and leave it dim.</summary>
    [Fact]
    public void ABoosterInHandNeedsNoLastChance()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => StartedGame.Get<FadeOverlayService>().IsShut);
        PressCrystalBall();
        // The last chance is pending here too, as the level still waits for the booster. Only its
        // panel and shade stay away.
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1);
        Assert.Equal((null, 0f), (offer.Node.FindInChildren("panel", includeInactive: false), offer.Node.FindInChildren("shade")!.Get<Image>()!.Alpha));

        level.Tap(new BubblePosition(4, 2));
        level.Game.StepUntil(() => !offer.LastChancePending);
    }

    /// <summary>Quick players take the first booster while the others still jump in, or have asked to leave before the offer came.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheClockOfTheLastChanceTicksOnlyWhileItIsSeen(bool leaves)
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var offer = StartedGame.Get<LastChanceService>();
        // Music is silenced both in the audio service and in the settings, so that it does not
        // drown what the measurement is after.
        StartedGame.Get<PLAudioService>().SetBGM(false);
        Account.SetSettingsBGMActive(false);
        level.Game.StepUntil(() => offer.LastChancePending);
        // After half a second the boosters are still on their way in, which is when a quick player
        // strikes.
        level.Game.StepSeconds(0.5);
        if (leaves)
        {
            // A stuck board allows no move that would note the level as started, so it is noted by
            // hand before asking to leave.
            Account.SetStartedLevel(1);
            level.Game.Runtime.Find<PauseMenu>()!.Toggle();
            level.Game.Runtime.FindNode("home")!.GetInChildren<Button>()!.Click();
            level.Game.StepSeconds(1);
            level.Tap("coral", Popups.Get<AllowCancelPopup>()!.Node);
            level.Game.StepUntil(() => level.IsOver);
        }
        else
        {
            level.Tap("Hammer", offer.Node);
        }

        level.Game.StepSeconds(3);
        // One whole second of sound, so that a tick that comes only now and then falls into it.
        var second = new float[2 * Mixer.SampleRate];
        level.Game.Runtime.Mixer.Render(second);
        // Looks at the loudest single value, not at a mean, because a tick is short.
        Assert.InRange(second.Max(Math.Abs), 0, 0.1f);
    }

    /// <summary>Also with a double click on it while another is in hand.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoPutsABoosterBackAtOnceKeepsTheTimeOfTheLastChance(bool hasAnotherInHand)
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1.5);
        if (hasAnotherInHand)
        {
            level.Tap("Hammer", offer.Node);
            level.Game.StepSeconds(1);
            // Changes the hammer in hand for the crystal ball. The press that follows 0.05 seconds
            // later is the other half of the double click.
            PressCrystalBall();
        }
        else
        {
            level.Tap("CrystalBall", offer.Node);
        }

        level.Game.StepSeconds(0.05);
        PressCrystalBall();

        // Long enough for an offer that came back with its time cut off to have run out.
        level.Game.StepSeconds(8);
        Assert.True(offer.LastChancePending);
    }

    [Fact]
    public void SoDoesOneTakenWhileTheOfferCloses()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1.5);
        var card = offer.Node.FindInChildren("panel", includeInactive: false)!;
        // Nobody has tapped anything, so a shrinking card means that the time has run out and the
        // offer is closing by itself.
        level.Game.StepUntil(() => card.LocalScale.X < 0.9f);

        PressCrystalBall();
        level.Game.StepSeconds(1);
        // The booster taken in the last moment keeps the level waiting, and the offer of turns
        // must not come up meanwhile.
        Assert.Equal((true, false), (offer.LastChancePending, Popups.HasOpenOrPendingPopups()));

        // Putting it back uses up this last chance, so the turns are offered next.
        PressCrystalBall();
        level.Game.StepUntil(() => Popups.Get<BuyTurnsPopup>() is { IsOpen: true });
        Assert.Empty(level.Game.Faults);
    }

    /// <summary>Below the offer lies the button of another booster.</summary>
    [Fact]
    public void ADoubleClickOnABoosterOfTheLastChanceTakesNoOther()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1.5);
        // The place is kept as a position, so that the second tap lands on the same spot even when
        // the offer no longer lies there.
        var place = offer.Node.FindInChildren("Hammer", includeInactive: false)!.Position;
        level.Tap(place);
        level.Game.StepSeconds(0.25);
        level.Tap(place);
        Assert.Equal(BoosterType.Hammer, StartedGame.Get<BoosterService>().selectedBoosterType);
    }

    /// <summary>The goods come when the store has closed, and the player may have had less than a second left.</summary>
    [Fact]
    public void ABoosterBoughtAsTheLastChanceIsTakenInHandAtOnce()
    {
        var level = new PlayedLevel(PlayedLevel.Stuck(), OutOfReach);
        Account.SetFinishedLevels([.. Enumerable.Range(1, 40)]);
        // With none in stock, a tap on the hammer has to lead to a purchase.
        Account.SetAvailableBoosters(0, BoosterType.Hammer);
        var offer = StartedGame.Get<LastChanceService>();
        level.Game.StepUntil(() => offer.LastChancePending);
        level.Game.StepSeconds(1.5);
        level.Tap("Hammer", offer.Node);
        // Buying asks two questions in a row, and the Enter key confirms each after a second to
        // let it appear.
        for (var question = 0; question < 2; question++)
        {
            level.Game.StepSeconds(1);
            level.Game.Host.Strike(Key.Enter);
        }

        level.Game.StepSeconds(1);
        // Nothing has tapped the hammer again since the purchase, so the purchase itself must put
        // it in hand.
        Assert.Equal(BoosterType.Hammer, StartedGame.Get<BoosterService>().selectedBoosterType);
        Assert.Empty(level.Game.Faults);
    }

    [Fact]
    public void AWinIsNotGivenUpWhileItsLastIconsFly()
    {
        const string Pinks = "P P P P P P P P P";
        // Three rows of nine make 27 pink bubbles, and the goal asks for only 2, so a single pop
        // meets it.
        var level = new PlayedLevel(DrawnBoard.Draw($"3: {Pinks}\n4: {Pinks}\n5: {Pinks}") with { Id = 7 }, [DrawnBoard.Collect(2, BubbleType.Normal)]);
        level.PopLargestGroup();
        // The goal is met on the board but not yet counted, as the icons are still flying. This
        // gap is what the test is about.
        Assert.False(PlayedLevel.Rules.PreGameHasBeenWon);

        level.Game.Runtime.Find<PauseMenu>()!.Toggle();
        level.Game.Runtime.FindNode("home")!.GetInChildren<Button>()!.Click();

        // With the win already certain, the way home must not ask whether to give the level up.
        Assert.False(Popups.HasOpenOrPendingPopups());
    }

    [Fact]
    public void LeavingCostsALifeOnceThePlayerHasMadeAMove()
    {
        var level = new PlayedLevel();
        var lives = Account.GetPlayerLifes();
        level.PopLargestGroup();

        AskToLeave();
        // Green stays and coral leaves. Staying must cost nothing, even after a move.
        level.Tap("green", Popups.Get<AllowCancelPopup>()!.Node);
        level.Game.StepSeconds(1);
        Assert.Equal((false, lives), (level.IsOver, Account.GetPlayerLifes()));

        AskToLeave();
        level.Tap("coral", Popups.Get<AllowCancelPopup>()!.Node);
        level.Game.StepUntil(() => level.IsOver);
        Assert.Equal((lives - 1, PlayerAccountService.NoLevel), (Account.GetPlayerLifes(), Account.GetStartedLevel()));
        Assert.Empty(level.Game.Faults);

        // Goes through the pause menu as a player would. The waits let the menu and then the
        // question come in before the next tap.
        void AskToLeave()
        {
            level.Tap("pause");
            level.Game.StepSeconds(0.5);
            level.Tap("home");
            level.Game.StepSeconds(1);
        }
    }

    /// <summary>What comes next in a lost level must not follow the player into the clinic, where it would cost another life.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoLeavesALostLevelPaysOneLifeAndIsOfferedNothing(bool hasLastChance)
    {
        // A first lost level runs undisturbed to measure how many frames pass until turns are
        // offered.
        var usual = Lose(hasLastChance);
        var start = usual.Game.Runtime.Clock.Frame;
        usual.Game.StepUntil(() => Popups.Get<BuyTurnsPopup>() != null);
        var framesToOffer = usual.Game.Runtime.Clock.Frame - start;

        var level = Lose(hasLastChance);
        var (lives, wasOffered) = (Account.GetPlayerLifes(), false);
        // Listens to each popup that opens, since one that opened and closed again would not be
        // seen at the end.
        Popups.PopupOpening += popup => wasOffered |= popup is BuyTurnsPopup;
        start = level.Game.Runtime.Clock.Frame;
        level.Game.Runtime.Find<PauseMenu>()!.Toggle();
        level.Game.Runtime.FindNode("home")!.GetInChildren<Button>()!.Click();
        // Holds the question open until 8 frames before the offer is due. If that took 100 frames,
        // Enter falls on frame 92 or soon after, so the departure is under way just when the offer
        // would come.
        level.Game.StepUntil(() => Popups.Get<AllowCancelPopup>() is { IsOpen: true } && level.Game.Runtime.Clock.Frame - start >= framesToOffer - 8);
        // The focus is set first, because Enter acts on the button that has it.
        level.Game.Runtime.Focus.Set(Popups.Get<AllowCancelPopup>()!.Node.FindInChildren("coral")!.Get<Button>());
        level.Game.Host.Strike(Key.Enter);
        level.Game.StepUntil(() => level.IsOver);
        level.Game.StepSeconds(2);

        Assert.Equal((false, false, lives - 1), (wasOffered, Popups.HasOpenOrPendingPopups(), Account.GetPlayerLifes()));
        Assert.Empty(level.Game.Faults);
    }

    /// <summary>A patient's level asks once more. The question may come up while the board is on its way to be lost.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoThinksBetterOfLeavingALostLevelIsOfferedTurnsOnce(bool hasLastChance)
    {
        var level = Lose(hasLastChance);
        TreatedPatient.Treat(3, levelsWon: 1);
        // Makes the level a patient's one after the board is already lost, which brings the other
        // question on leaving.
        Account.SetSpecialLevelData(new(StartedGame.Get<AnimalTreatmentService>().GetNextLevelId(), SpecialLevelType.AnimalTreatment));
        Account.SetPlayerCoins(2000);
        level.Game.Runtime.Find<PauseMenu>()!.Toggle();
        level.Game.Runtime.FindNode("home")!.GetInChildren<Button>()!.Click();
        level.Game.StepUntil(() => Popups.Get<AnimalTreatmentGameOverPopup>() is { IsOpen: true });
        // Closing the question without an answer means staying, so the lost level goes on to its
        // offer.
        Popups.Get<AnimalTreatmentGameOverPopup>()!.Close();
        level.Game.StepUntil(() => Popups.Get<BuyTurnsPopup>() is { IsOpen: true });
        level.Game.StepSeconds(1);
        level.Tap("price", Popups.Get<BuyTurnsPopup>()!.Node);
        level.Game.StepSeconds(5);

        // Five seconds after buying, 300 coins are gone once and no second offer stands there.
        Assert.Equal((1700, false, false), (Account.GetPlayerCoins(), PlayedLevel.Rules.GameOver, Popups.HasOpenOrPendingPopups()));
        Assert.Empty(level.Game.Faults);
    }

    /// <summary>Up to the last chance, which is a short one, or to the shout that there are no moves.</summary>
    private static PlayedLevel Lose(bool hasLastChance)
    {
        var record = PlayedLevel.Stuck();
        // Without allowed boosters there is no last chance to offer, so the level goes straight to
        // GameOver.
        var level = new PlayedLevel(hasLastChance ? record : record with { AllowedBoosters = [] }, OutOfReach);
        // Must be changed before the stepping below reaches the last chance, so that its time is
        // short from the start.
        StartedGame.Get<ConfigWrapper>().GetGameConstantTemplate().LastChanceDurationSeconds = 0.3f;
        Account.SetStartedLevel(1);
        level.Game.StepUntil(() => hasLastChance ? StartedGame.Get<LastChanceService>().LastChancePending : PlayedLevel.Rules.GameOver);
        return level;
    }

    /// <summary>The one that belongs to the board. Keys reach it also while the offer lies over it.</summary>
    private static void PressCrystalBall() =>
        StartedGame.Get<InterfaceService>().BoosterButtons.Single(button => button.BoosterType == BoosterType.CrystalBall).PressButton();

    /// <summary>One pop that goes so far beyond the target that it earns powerups for the end.</summary>
    private static PlayedLevel WinWithPowerups()
    {
        const string Pinks = "P P P P P P P P P";
        // The 27 bubbles score far more than the 50 points asked for, and the surplus turns into
        // powerups.
        var level = new PlayedLevel(DrawnBoard.Draw($"3: {Pinks}\n4: {Pinks}\n5: {Pinks}") with { Id = 7 }, [DrawnBoard.Score(50)]);
        level.Win();
        return level;
    }
}
