/*
 * Drives the game through taps and presses and checks what becomes of the pieces on the board. The
 * first test goes through a normal start and finds a piece on the screen by way of the camera; the
 * others draw a small board with DrawnBoard, play it in a PlayedLevel and tap cells directly.
 * Animations need frames, so results that take time are waited for with StepUntil.
 */
using Pelorin.Miscellaneous;

namespace Pelorin.Tests.Board;

/// <summary>From the player's finger to the pieces of a level.</summary>
public sealed class BoardTouchTests
{
    [Fact]
    public void APressPopsAGroupUnlessSomethingBlocksTheBoard()
    {
        var game = new StartedGame();
        game.StepUntil(() => ServiceManager.HasService<PlayerAccountService>() && StartedGame.Get<PlayerAccountService>().IsInitialized);
        // Both are set as soon as the account is ready, before the wait for a level that accepts
        // taps.
        StartedGame.Get<PlayerAccountService>().SetFirstVideoPlayed(true);
        StartedGame.Get<PlayerAccountService>().SetFinishedTutorialParts([1]);
        game.StepUntil(() => ServiceManager.HasService<GameService>() && !StartedGame.Get<GameService>().TapsAreHeld);
        game.StepSeconds(2);

        var cell = StartedGame.Get<GameService>().Play.Groups.All[0].First;
        var bubble = game.Runtime.FindAll<Bubble>().Single(piece => !piece.IsDestroyed && piece.Position == cell);
        var place = Camera.Main!.ToScreen(bubble.WorldPosition);

        StandardInputMode.Instance.Paused = true;
        game.Host.Tap(place);
        Assert.False(bubble.IsDestroyed);

        // The place is the same as before, so only the pause can explain the difference. The piece
        // must be gone right after the press, with no step in between.
        StandardInputMode.Instance.Paused = false;
        game.Host.Press(place);
        Assert.True(bubble.IsDestroyed);
    }

    [Fact]
    public void LeavingIsFreeUntilATapPopsSomething()
    {
        var level = new PlayedLevel(DrawnBoard.Draw("4: n P P P B") with { Id = 7 }, [DrawnBoard.Score(9000)]);
        var boosters = StartedGame.Get<BoosterService>();

        // Cell 4 is the lone blue piece and cell 0 the bone, hit with the hammer; neither may
        // count as starting the level. Cell 2 lies in the group of three pinks and does.
        level.Tap(DrawnBoard.Cell(4, 4));
        boosters.SelectBooster(BoosterType.Hammer);
        level.Tap(DrawnBoard.Cell(4, 0));
        boosters.DeselectBooster();
        Assert.Equal(PlayerAccountService.NoLevel, PlayedLevel.Account.GetStartedLevel());

        level.Tap(DrawnBoard.Cell(4, 2));
        Assert.Equal(7, PlayedLevel.Account.GetStartedLevel());
    }

    [Fact]
    public void ABeltCarriesAPiecePastAGapInFullViewBeforeItFalls()
    {
        var record = DrawnBoard.Draw("""
            3: V O=1 V
            4: _ _
            4: _ V
            7: P P P
            """);
        // The third line drawn is a second stretch of column 4. Starting it at 3 leaves cell 2 as
        // the gap between cells 0 to 1 and 3 to 4.
        record.Columns[2].ColumnData[0].StartPosition = 3;
        var level = new PlayedLevel(record with { Id = 7 }, [DrawnBoard.Score(9000)]);
        var piece = StartedGame.Get<BubbleService>().Bubbles[DrawnBoard.Cell(3, 1)];

        level.Tap(DrawnBoard.Cell(7, 1));
        level.Game.StepUntil(() =>
        {
            // Checked inside the condition so that it holds on each step of the way, not just on
            // arrival.
            Assert.Equal(1, piece.Node.Get<GroupAlpha>()!.Alpha);
            return piece.Node.LocalPosition == DrawnBoard.Cell(4, 1).ToWorld();
        });
        level.Game.StepUntil(() => piece.Position == DrawnBoard.Cell(4, 3));
    }

    /// <summary>The rules know only where it has ended up.</summary>
    [Fact]
    public void IceThatFallsOnRightOutOfItsGeneratorShowsAllItsHits()
    {
        var ice = new GeneratorSpawnChance(new(BubbleColor.NoColor, BubbleType.IceBlocker), 1);
        var record = DrawnBoard.Draw("4: g P P! P k") with
        {
            Id = 7,
            GeneratorConfigs = [new(DrawnBoard.Cell(4, 0), [ice], "", 0)],
            AdditionalBubbleConfigs = [new(DrawnBoard.Cell(4, 3), "3")],
        };
        var level = new PlayedLevel(record, [DrawnBoard.Score(9000)]);

        // Pops the three pinks, one of them on the key's cell. The hits are configured for cell 3
        // but checked at cell 4, where the padlock stood, so the ice has to keep them as it falls
        // on.
        level.Tap(DrawnBoard.Cell(4, 1));
        level.Game.StepUntil(() => PlayedLevel.Rules.IsAtRest);

        Assert.Equal(3, StartedGame.Get<BubbleService>().Bubbles[DrawnBoard.Cell(4, 4)].HitsLeft);
    }
}
