/*
 * Plays small drawn boards through LevelPlay to check how turns end: refills, bought refills,
 * loss, win, boosters and the show after a win. A test draws columns as text, such as "4: P V O"
 * for column 4, acts on the play and then reads its state, its board or its latest events.
 * Animation is stood in for by calls: Rested lets the play go on once its pieces have stopped, and
 * IconArrived reports an icon at the objective with that index. A loss or win can therefore depend
 * on the test having made those calls.
 */
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class TurnTests
{
    [Fact]
    public void RefillsBringInNewColoursAndBoughtTurnsBeginAgainWithTheFirst()
    {
        // The number beside a colour is the refill that unlocks it: pink from the start, red with
        // the first, green with the second.
        var level = Draw("4: P P P P P P P P P P P") with
        {
            AllowedBubbleColors = [new(BubbleColor.Pink, 0), new(BubbleColor.Red, 1), new(BubbleColor.Green, 2)],
        };
        var play = Begin(level);

        play.TapAt(4, 0);
        Assert.Equal((1, 2), (play.CurrentRefillCount, play.UnlockedColors.All.Count));

        // Buying leaves the refill count at 1 but takes the unlocked colours back to pink alone.
        // The next tap raises the count to 2 and yet unlocks two colours, not three, so colours
        // follow the refills since the purchase.
        play.BuyRefill();
        Assert.Equal((1, 1), (play.CurrentRefillCount, play.UnlockedColors.All.Count));

        play.TapAt(4, 0);
        Assert.Equal((2, 2), (play.CurrentRefillCount, play.UnlockedColors.All.Count));
    }

    [Fact]
    public void BoughtTurnsFillTheBoardAlsoBelowSoapThatHangsAtTheTop()
    {
        var play = Begin("4: sO sG P V P V");
        play.BuyRefill();

        // The column has six cells, two of them under soap. Soap bubbles are a type of their own,
        // so both counts are summed, and six means that no cell below the soap stayed empty.
        Assert.Equal(6, play.Board.Count(BubbleType.Normal) + play.Board.Count(BubbleType.SoapBubble));
    }

    [Fact]
    public void BoughtTurnsFillTheBoardAlsoWhenAGeneratorHasMadeAGroupMeanwhile()
    {
        var level = Draw("""
            3: P V P V
            6: g V P V P
            """);
        // As the sole entry, with chance 1, this makes the generator at Cell(6, 0), the g in the
        // drawing, yield pink.
        var pink = new GeneratorSpawnChance(new(BubbleColor.Pink, BubbleType.Normal), 1);
        var play = Begin(level with { GeneratorConfigs = [new(Cell(6, 0), [pink], "", 0)] });

        play.BuyRefill();

        Assert.True(play.Board.IsPlayfieldFull());
    }

    [Fact]
    public void AFullBoardWithoutAGroupIsLostOnceNothingMovesOrFliesAnyMore()
    {
        var play = Begin("4: P V b1 O", Collect(5, BubbleType.Blocker));
        play.UseBooster(BoosterType.Hammer, Cell(4, 2));
        // Rested returns true as long as it found something to go on with, so the empty loop runs
        // until the board is still. The icon of the smashed blocker is then the one thing
        // outstanding.
        while (play.Rested())
        {
        }

        // What is still on its way could have been the last thing missing.
        Assert.False(play.State.GameOver);
        play.IconArrived(0);
        Assert.True(play.State.GameOver);

        play.BuyRefill();
        Assert.False(play.State.GameOver);
    }

    [Fact]
    public void APowerupSavesABoardWithoutGroups()
    {
        // The three colours differ, so D alone keeps this board playable; the same colours without
        // it are lost in the next test.
        var play = Begin("4: P V D O");
        play.FinishTurn();

        Assert.False(play.State.GameOver);
    }

    [Fact]
    public void APowerupOfThePlayerSavesABoardThatWasAlreadyLost()
    {
        var play = Begin("4: P V O", Score(100));
        play.FinishTurn();
        Assert.True(play.State.GameOver);

        // The loss has to be taken back by the placing itself, since no FinishTurn follows that
        // could judge the board anew.
        play.PlaceStartPowerups([BubbleType.Dynamite]);
        Assert.False(play.State.GameOver);
    }

    [Fact]
    public void ChanceLosesNoLevelBeforeItsFirstTap()
    {
        // With two colours on five cells, just the two alternating fills have no equal neighbours.
        // Such a fill is rare, so the test also has to prove that it met one.
        var level = new LevelLayout(Draw("4: ? ? ? ? ?") with { AllowedBubbleColors = [new(BubbleColor.Pink, 0), new(BubbleColor.Red, 0)] });
        var seed = 0ul;
        for (var i = 0; i < 10; i++)
        {
            var play = LevelPlay.Deal(level, [Score(100)], new(), () => seed++);
            play.Start();
            play.FinishTurn();
            Assert.False(play.State.GameOver);
        }

        // Ten deals that took one seed each would leave the counter at 10. A higher number shows
        // that some deal asked for a further seed.
        Assert.True(seed > 10, "No first fill was without a group.");
    }

    [Fact]
    public void AnObjectiveIsDoneWhenItsFirstIconArrivesAndTheLastOneWins()
    {
        var play = Begin("4: P P P V O V", Collect(2, BubbleType.Normal, BubbleColor.Pink), Score(100));

        // Three pinks are more than the two asked for, which finishes the first objective. The
        // score objective, index 1, stays open until its icon is reported below, and after that
        // win Tap refuses further input.
        play.TapAt(4, 0);
        Assert.Equal([true, false], play.Objectives.All.Select(objective => objective.IsFinished));

        play.IconArrived(1);
        Assert.True(play.State.PreGameHasBeenWon);
        Assert.False(play.Tap(Cell(4, 0)));
    }

    /// <summary>
    /// With a target of 1000, an excess of 500 earns nothing, 501 earns one powerup and 1001 two.
    /// An excess of 8000 gives five, where steps of 500 would give fifteen, so the upper limit is
    /// covered too.
    /// </summary>
    [Theory]
    [InlineData(1500, 0)]
    [InlineData(1501, 1)]
    [InlineData(2001, 2)]
    [InlineData(9000, 5)]
    public void PointsBeyondTheTargetEarnPowerupsForTheEnd(int points, int powerups)
    {
        var level = Draw("4: P P P O V O");
        // The tap clears the last pinks, which brings the set points - 150, and the three bubbles
        // bring the other 150. The score is then exactly the number of the case.
        var play = new LevelPlay(new(level), [Score(1000)], new() { PointsForColourCleared = points - 150 }, 1);
        play.Start();

        play.TapAt(4, 0);

        Assert.Equal(powerups, play.Score.BonusPowerups);
    }

    [Fact]
    public void AWonBoardCelebratesRefillsPlacesItsPowerupsAndTakesItselfApart()
    {
        var level = Draw(string.Join('\n', Enumerable.Range(0, 9).Select(column => $"{column}: P P P P P P P P P P")));
        var play = new LevelPlay(new(level), [Score(1)], new(), 7);
        play.Start();
        play.TapAt(4, 4);

        var phases = new List<LevelPhase>();
        var (rests, coins) = (0, 0);
        // The limit of 200 keeps a play that never reaches Cleared from hanging the test; the list
        // of phases would then fail to match.
        for (; play.State.Phase != LevelPhase.Cleared && rests < 200; rests++)
        {
            Assert.True(play.Rested());
            // Happened reports on the latest step, so phases and coins are gathered after each
            // Rested.
            phases.AddRange(play.Happened(BoardEventKind.PhaseBegan).Select(phase => (LevelPhase)phase.Amount));
            coins += play.Happened(BoardEventKind.CoinEarned).Count();
        }

        Assert.Equal(
            [LevelPhase.Fireworks, LevelPhase.LastRefill, LevelPhase.BonusPowerups, LevelPhase.Dismantling, LevelPhase.Cleared],
            phases);
        Assert.Empty(play.Groups.All.ToArray());
        Assert.False(play.Board.AreThereAnyPowerups());
        Assert.InRange(coins, 20, 95);
        Assert.False(play.Rested());
    }

    [Fact]
    public void TheCrystalBallOnlyMovesColours()
    {
        var play = Begin("""
            3: P V b1 O P V O
            4: V O P D G sV P
            """);
        // ToArray takes the snapshot now. A lazy query would run after the booster and compare the
        // new board with itself.
        var before = play.Board.GetPieces().Select(piece => (piece.Id, piece.Type)).ToArray();
        var colors = play.Board.GetPieces().Select(piece => piece.Color).Order().ToArray();

        play.UseBooster(BoosterType.CrystalBall, Cell(4, 0));

        Assert.Equal(before, play.Board.GetPieces().Select(piece => (piece.Id, piece.Type)));
        // Sorting makes this a comparison of how often each colour occurs, whatever piece it moved
        // to. The events checked next show that something did change.
        Assert.Equal(colors, play.Board.GetPieces().Select(piece => piece.Color).Order());
        Assert.NotEmpty(play.Happened(BoardEventKind.Changed));
    }

    [Fact]
    public void TheColourBangBoosterCombinesWithATappedPowerup()
    {
        var play = Begin("""
            3: G V G O V O V
            4: V O V D G V G
            """);

        // Cell(4, 3) is the D. The drawing has six V, four G and three O, which is why the
        // combined blast takes violet.
        play.UseBooster(BoosterType.ColorBang, Cell(4, 3));

        // Violet is the colour met most often.
        var fired = play.Happened(BoardEventKind.PowerupTriggered);
        Assert.Equal(new(BubbleColor.Purple, BubbleType.ColorBang), fired[0].Identity);
        Assert.All(fired[1..], powerup => Assert.Equal(BubbleType.Dynamite, powerup.Identity.Type));
        Assert.NotEmpty(fired[1..]);
    }

    [Fact]
    public void TheSameSeedAndInputsGiveTheSameEvents()
    {
        var (level, objectives) = RandomLevel.Create(11);
        var layout = new LevelLayout(level);

        // Both runs share one layout and one set of objectives, so a play that altered either
        // could also show up as a difference.
        Assert.Equal(Play(), Play());

        List<BoardEvent> Play()
        {
            var play = new LevelPlay(layout, objectives, new(), 5);
            var all = new List<BoardEvent>();
            play.Start();
            all.AddRange(play.Events.All);
            for (var turn = 0; turn < 30; turn++)
            {
                play.FinishTurn();
                // The check for a group also keeps the remainder below from dividing by zero.
                // Taking turn % Length varies the tapped group while choosing the same one in both
                // runs.
                if (play.Groups.All is { Length: > 0 } groups)
                {
                    play.Tap(groups[turn % groups.Length].First);
                }

                all.AddRange(play.Events.All);
            }

            return all;
        }
    }
}
