/*
 * Plays levels with the pointer and checks that what surrounds the board agrees with the rules:
 * goals and medal in the header, boosters in the footer, flying icons, texts and the end screen.
 * Each test builds a PlayedLevel, whose constructor starts a game and steps it until the level has
 * begun. The tests then tap and move time on by hand, because what is shown can lag behind what
 * the rules already know. Boards mostly come from a drawn map, so that a tap at DrawnBoard.Cell
 * meets a known piece, and services are fetched from the started game.
 */
using System.Numerics;

namespace Pelorin.Tests.Levels;

public sealed class SurroundingsTests
{
    private static ObjectiveService Objectives => StartedGame.Get<ObjectiveService>();

    /// <summary>Soap comes up again, icons fly for a while, and the score grows in many ways.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(8)]
    [InlineData(27)]
    public void TheHeaderCountsWhatTheRulesCount(int seed)
    {
        // The second result is dropped because the level gets three objectives of its own, a score
        // and two that are counted.
        var (record, _) = RandomLevel.Create(seed);
        var level = new PlayedLevel(record,
        [
            new(ObjectiveType.Highscore, "900000"),
            new(ObjectiveType.SoapBubble, "1"),
            new(ObjectiveType.Bubble, """{"Count":40,"BubbleType":1,"BubbleColor":1}"""),
        ]);
        // Stops early once the game is over. A round without any group taps nothing and still
        // compares.
        for (var tap = 0; tap < 15 && !PlayedLevel.Rules.GameOver; tap++)
        {
            level.PopLargestGroup();
            level.Game.StepSeconds(2.5);
            level.Rest();
            // The header may count an icon only when it has landed, so a comparison during the
            // flight would be too early.
            level.Game.StepUntil(() => !Objectives.IsAnyObjectiveFlying());
            // Pairs are formed by position, so the header and the rules must keep their objectives
            // in the same order.
            foreach (var (shown, real) in Objectives.Objectives.Zip(PlayedLevel.Rules.Play.Objectives.All))
            {
                // The count in the rules can fall below zero when a pop takes more than was left.
                // At -2, for example, the header has to show 0.
                Assert.Equal(
                    real.Type == ObjectiveType.Highscore ? real.CurrentScore : Math.Max(0, real.CurrentCount),
                    shown is HighscoreObjective score ? score.CurrentScore : ((CollectingObjective)shown).CurrentCount);
            }
        }

        Assert.Empty(level.Game.Faults);
    }

    /// <summary>In a wide window they stand beside the board, which then has the whole height.</summary>
    [Fact]
    public void TheBarsLeaveTheBoardFree()
    {
        var level = new PlayedLevel();
        var bars = StartedGame.Get<InterfaceService>();
        // The first and last cells of the two outer columns. Rows -1 to 9 in column 0 and -5 to 5
        // in column 8 are 11 cells each, since rows shift by 4 over the 8 columns. Taking the
        // smallest and largest coordinates gives the box around them in whatever order they stand.
        Vector2[] corners = [.. new BubblePosition[] { new(0, -1), new(0, 9), new(8, 5), new(8, -5) }.Select(corner => corner.ToWorld())];
        var board = Rectangle.Between(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        // The third number is the least part of the window's height that the board must fill. A
        // tall 1080 by 1920 window needs 0.58 of it, a wide 1920 by 1080 one 0.8.
        foreach (var (width, height, share) in new[] { (1080, 1920, 0.58f), (1024, 768, 0.58f), (1280, 800, 0.69f), (1920, 1080, 0.8f), (3440, 1440, 0.8f) })
        {
            level.Game.Host.Runtime.Screen.Resize(width, height);
            // The camera and the bars follow the new size during a step, so measuring before it
            // would give the old layout.
            level.Game.Host.Step();
            // Made larger by a thousandth, so that a bar flush with the edge does not fail through
            // rounding.
            var window = Rectangle.Around(Camera.Main!.VisibleArea.Center, Camera.Main.VisibleArea.Size * 1.001f);
            Assert.InRange(board.Height / window.Height, share, 1);
            foreach (var bar in new[] { bars.Header.WorldBounds, bars.Footer.WorldBounds, ((UiNode)bars.BoosterButtons[^1].Node).WorldBounds })
            {
                // Two opposite corners are enough to prove that a whole upright rectangle lies
                // inside.
                Assert.True(window.Contains(bar.Min) && window.Contains(bar.Max) && !bar.Overlaps(board), $"{bar} in {window}");
            }
        }
    }

    /// <summary>
    /// The goals are kept as nodes and their positions are read again after each step. The test
    /// therefore follows them to where the resize has put them, and an icon that still heads for
    /// the old place never gets near enough.
    /// </summary>
    [Fact]
    public void WhatFliesToABarFindsItAlsoWhenTheWindowChangesItsShape()
    {
        var level = new PlayedLevel(DrawnBoard.Draw("4: P P P G R") with { Id = 7 }, [DrawnBoard.Score(9000), DrawnBoard.Collect(9, BubbleType.Normal)]);
        var header = StartedGame.Get<InterfaceService>().Header;
        var goals = new[] { ("flying objective", header.GetInChildren<ObjectiveUIMinigame>()!.Picture.Node), ("star trail", header.GetInChildren<HighscoreObjectiveUI>()!.Symbol) };
        level.Tap(DrawnBoard.Cell(4, 1));
        // Both must be in the air before the window changes, or one of them would start with the
        // new layout already in place.
        level.Game.StepUntil(() => goals.All(goal => level.Game.Runtime.FindNode(goal.Item1) != null));
        level.Game.Runtime.Screen.Resize(1920, 1080);
        foreach (var (name, goal) in goals)
        {
            var flying = level.Game.Runtime.FindNode(name)!;
            level.Game.StepUntil(() => Vector2.Distance(flying.Position, goal.Position) < 0.3f);
        }
    }

    /// <summary>Soap of another colour is no matter. What makes way for a powerup, or is painted, is gone although nobody has collected it.</summary>
    [Theory]
    [InlineData("4: sB P\n5: sP P", BubbleColor.Pink)]
    [InlineData("4: P P P sP P P\n7: R G R G", BubbleColor.Random)]
    [InlineData("4: R G R +P\n5: sB sB sB sB", BubbleColor.LightBlue)]
    public void TheHeaderCountsTheSoapThatIsLeft(string map, BubbleColor color)
    {
        var record = DrawnBoard.Draw(map) with { Id = 7, AllowedPowerups = [new(BubbleType.Dynamite, true)] };
        // The objective takes the colour as its number, written as text.
        var level = new PlayedLevel(record, [DrawnBoard.Score(90000), new(ObjectiveType.SoapBubble, $"{(int)color}")]);
        var picture = StartedGame.Get<InterfaceService>().ObjectiveGroup.GetInChildren<ObjectiveUIMinigame>()!.Picture;
        // The picture must be that of soap in the wanted colour, and the film node must exist for
        // a definite colour but not for Random.
        Assert.Equal(
            (PieceArt.Find(new BubbleTypeWithColor(color, BubbleType.SoapBubble)), color != BubbleColor.Random),
            (picture.Sprite, picture.Node.FindInChildren("film") != null));
        // In the second map this is the soap in the middle of the six P, in the third it is the
        // +P.
        level.Tap(DrawnBoard.Cell(4, 3));
        level.Game.StepSeconds(2.5);
        level.Rest();
        ShownLevel.AssertEqualsRules();
    }

    /// <summary>Also when the pop that empties it comes while it still fills, and when a group has no room for a second powerup.</summary>
    [Theory]
    [InlineData("4: P P P G G G")]
    [InlineData("4: sP P sP sP sP sP")]
    public void TheBarOfTheColorBangIsAsFullAsItsCharge(string map)
    {
        var record = DrawnBoard.Draw(map) with { Id = 7, AllowedPowerups = [new(BubbleType.Dynamite, true), new(BubbleType.ColorBang, true)] };
        var level = new PlayedLevel(record, [DrawnBoard.Score(90000)]);
        // Charge and bar are set by separate calls. Both need the same number, or they would
        // differ before the first tap.
        StartedGame.Get<PowerupService>().UpdateDestroyedBubblesForColorBang(45);
        StartedGame.Get<InterfaceService>().UpdateColorbangBarForTutorial(45);
        level.Tap(DrawnBoard.Cell(4, 1));
        // Follows the first tap with no wait in between, so the second pop meets a bar that is
        // still moving.
        level.Tap(DrawnBoard.Cell(4, 4));
        level.Game.StepSeconds(2.5);
        level.Rest();
        ShownLevel.AssertEqualsRules();
    }

    /// <summary>
    /// The first tap pops the four G of column 6, the second hits the D between the two Px9. Three
    /// seconds after each let the effects run out, because the medal is compared only when the last
    /// piece has been counted. Rules and header must then both say 2.
    /// </summary>
    [Fact]
    public void TheMedalCountsThePowerupThatTheLastPieceOfABlastHasEarned()
    {
        var level = new PlayedLevel(
            DrawnBoard.Draw("2: R R R G P\n4: Px9 D Px9\n6: G G G G") with { Id = 7 }, [DrawnBoard.Score(50), DrawnBoard.Collect(90, BubbleType.Normal)]);
        level.Tap(DrawnBoard.Cell(6, 0));
        level.Game.StepSeconds(3);
        level.Tap(DrawnBoard.Cell(4, 1));
        level.Game.StepSeconds(3);

        Assert.Equal(2, PlayedLevel.Rules.Play.Score.BonusPowerups);
        Assert.Contains(StartedGame.Get<InterfaceService>().Header.GetAllInChildren<Label>(), label => label.Text == "2");
    }

    /// <summary>A crystal of any colour is wanted. One that goes with a group needs no hammer.</summary>
    [Theory]
    [InlineData("4: cP P P P G R", 0)]
    [InlineData("4: cB P P P G R", 1)]
    public void TheHammerPointsAtWhatNoTapCollects(string map, int pieces)
    {
        var record = DrawnBoard.Draw(map) with { Id = 7, AllowedBoosters = [new(BoosterType.Hammer, true)] };
        var level = new PlayedLevel(record, [DrawnBoard.Score(9000), DrawnBoard.Collect(1, BubbleType.CrystalBlocker)]);
        // Searched below the footer only, so that a node of the same name elsewhere cannot be
        // tapped instead.
        level.Tap("Hammer", StartedGame.Get<InterfaceService>().Footer);
        level.Game.StepSeconds(0.1);
        // A piece that is pointed at is known by its size, more than 5 percent above normal. In
        // the first map cP goes with the group of P and none may grow; in the second cB is left
        // out and just that one does.
        Assert.Equal(pieces, StartedGame.Get<BubbleService>().Bubbles.Values.Count(bubble => bubble.Node.LocalScale.X > 1.05f));
    }

    [Fact]
    public void FlowersKeepTheirPetalsWhenABrushRunsOverThem()
    {
        var level = new PlayedLevel(DrawnBoard.Draw("3: f f f\n4: G +P G") with { Id = 7 }, [DrawnBoard.Score(9000)]);
        level.Tap(DrawnBoard.Cell(4, 1));
        // Steps once before it asks whether the board is at rest, since right after the tap it
        // might still count as resting. Checking after each single step also catches petals that
        // vanish for only a moment.
        do
        {
            level.Game.Host.Step();
            Assert.Equal(3, PlayedLevel.Rules.Board.GetAllInChildren<ClosedFlower>().Count);
        }
        while (!PlayedLevel.Rules.IsAtRest);
    }

    [Theory]
    [InlineData("4: cP G R")]
    [InlineData("4: Px9 G R")]
    public void CrystalsAndMultipliersGleamWhileNobodyPlays(string map)
    {
        var level = new PlayedLevel(DrawnBoard.Draw(map) with { Id = 7 }, [DrawnBoard.Score(9000)]);
        level.Game.StepSeconds(1);
        // Nothing has been tapped in this test, so living particles here come from the idle board
        // and not from a pop.
        level.Game.StepUntil(() => PlayedLevel.Rules.Particles.Node.GetAllInChildren<ParticleSystem>().Exists(system => system.ParticleCount > 0));
    }

    [Fact]
    public void ServicesOfTheBoardAnswerForWhatThePlayerSees()
    {
        var level = new PlayedLevel(DrawnBoard.Draw("4: V P P# P B") with { Id = 7 }, [DrawnBoard.Score(9000)]);
        var board = StartedGame.Get<BubbleService>();
        var column = Enumerable.Range(0, 5).Select(index => board.Bubbles[DrawnBoard.Cell(4, index)]).ToArray();
        // The index grows downwards. Below cell 2 lie cells 3 and 4, listed from the lowest up;
        // the highest of them is cell 3, and below cell 4 there is none, which gives null.
        Assert.Equal([column[4], column[3]], board.GetBubblesBelowSpecificBubble(column[2]));
        Assert.Equal((column[3], null), (board.GetHighestBubbleBelowSpecificBubble(column[2]), board.GetHighestBubbleBelowSpecificBubble(column[4])));

        // Filled from inside the deletion event and stays 0 if that does not come. The group is
        // the three P in cells 1 to 3, of which one is drawn with #, hence 1. No step follows the
        // tap here, so the event has to come with the tap itself.
        var onCarpet = 0;
        StartedGame.Get<BubbleConnectionService>().OnConnectionDeletion +=
            group => onCarpet = StartedGame.Get<CarpetCellService>().NumberOfActiveCarpetCellsInConnection(group);
        level.Tap(DrawnBoard.Cell(4, 1));
        Assert.Equal(1, onCarpet);
    }

    /// <summary>
    /// In the first map G and P are left of the drawn column, and the group shows its points. In
    /// the other two nothing or only V is left, and a shout takes the place of the points.
    /// </summary>
    [Theory]
    [InlineData("4: V P P P G P", 1, 0)]
    [InlineData("4: V P P P", 0, 1)]
    [InlineData("4: P P P", 0, 1)]
    public void AGroupShowsItsPointsUnlessAShoutTellsOfMore(string map, int points, int shouts)
    {
        var level = new PlayedLevel(DrawnBoard.Draw(map) with { Id = 7 }, [DrawnBoard.Score(9000)]);
        level.Tap(DrawnBoard.Cell(4, 1));
        level.Game.Host.Step();
        var texts = StartedGame.Get<EffectTextService>().Node;
        // A points text whose label is empty does not count as shown.
        Assert.Equal(
            (points, shouts),
            (texts.GetAllInChildren<PointsText>().Count(text => text.Node.Get<Label>()!.Text.Length > 0), texts.GetAllInChildren<EffectText>().Count));
    }

    [Fact]
    public void ALevelCanBeBegunAnew()
    {
        var level = new PlayedLevel();
        // The old rules are kept for comparison, because a service of the same type that has
        // started exists before the reset as well.
        var (first, id) = (PlayedLevel.Rules, StartedGame.Get<LevelService>().Id);
        level.PopLargestGroup();

        LevelService.ResetLevel();
        // The order matters: first whether there is a service at all, as there may be none between
        // two scenes, then whether it is a new one, then whether it has started.
        level.Game.StepUntil(() => ServiceManager.HasService<GameService>() && PlayedLevel.Rules != first && PlayedLevel.Rules.HasStarted);

        Assert.Equal(id, StartedGame.Get<LevelService>().Id);
        // A full board shows that the pop before the reset has left no gap.
        Assert.True(PlayedLevel.Rules.Play.Board.IsPlayfieldFull());
        Assert.Empty(level.Game.Faults);
    }

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2400)]
    [InlineData(1920, 1080)]
    [InlineData(800, 800)]
    public void NothingCoversTheBoardWhateverTheWindow(int width, int height)
    {
        var level = new PlayedLevel();
        var game = level.Game.Runtime;
        level.Tap("pause");
        game.Screen.Resize(width, height);
        level.Game.StepSeconds(1);
        foreach (var corner in new BubblePosition[] { new(0, -1), new(0, 9), new(8, 5), new(8, -5) })
        {
            var place = Camera.Main!.ToScreen(corner.ToWorld());
            // Clamping changes nothing only if the corner lies at least 50 from each edge, in a
            // window 1080 wide at 50 to 1030 across.
            Assert.Equal(place, Vector2.Clamp(place, new(50), game.Screen.Size - new Vector2(50)));
            // The picker returns what lies on top, so a bar or menu over the corner would be found
            // in place of the bubble.
            Assert.IsAssignableFrom<Bubble>(game.Picker.FindTop(place)?.Node.Get<Bubble>());
        }
    }

    [Fact]
    public void AWonBoardThatGetsStuckStillLeadsToTheEndScreen()
    {
        var level = new PlayedLevel();
        level.Win();

        // Win returns as soon as the targets are reached, and the rules report the win itself
        // later. The board is held up only from then on.
        level.Game.StepUntil(() => PlayedLevel.Rules.GameHasBeenWon);
        // With each stage put off without end, the board cannot finish by itself, and the end
        // screen has to come in another way.
        foreach (var stage in Enum.GetValues<BoardStage>())
        {
            PlayedLevel.Rules.Playback.Postpone(stage, double.PositiveInfinity);
        }

        level.Game.StepUntil(() => level.Game.Runtime.FindNode("continue") != null);
        Assert.Equal(50 + 20, StartedGame.Get<CoinService>().BonusCoinAmount);
        // Here a fault is expected: the way out must leave a trace in the log.
        Assert.Contains(level.Game.Faults, fault => fault.Contains("Endscreen freeze"));
    }
}
