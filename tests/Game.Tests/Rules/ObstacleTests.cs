/*
 * Plays small drawn boards to check how obstacles, bones, soap, generators and padlocks react to
 * taps, boosters and rests. Begin starts a level from a drawing, in which index 0 is the top of a
 * column. TapAt pops a group and lets pieces fall, while Rested does what waits for stillness,
 * such as collecting bones and spreading soap. Happened and Removed tell only of the latest call,
 * so each has to be read before the next move.
 */
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class ObstacleTests
{
    [Theory]
    [InlineData("b2", 2)]
    [InlineData("b3", 3)]
    [InlineData("b4", 1)]
    [InlineData("i3", 3)]
    [InlineData("f", 2)]
    [InlineData("d", int.MaxValue)]
    public void ObstaclesGoWithTheirLastHit(string obstacle, int hits)
    {
        // Three groups slide past the obstacle, one after the other.
        var play = Begin($"""
            3: O O O P P P Y Y Y
            4: V G V G V G V G {obstacle}
            """);

        // The check comes before the tap, so pass 1 sees the untouched obstacle. With b2, passes 1
        // and 2 still find it, and pass 3 finds the normal piece that slid into its place. Two
        // pieces of each group touch the obstacle, yet the group counts as one hit.
        for (var hit = 1; hit <= 3; hit++)
        {
            Assert.Equal(hit <= hits, play.At(4, 8)?.Type is not (BubbleType.Normal or null));
            play.TapAt(3, 8);
        }
    }

    [Fact]
    public void TheHammerSavesAllHits()
    {
        var play = Begin("4: b3 f i3 n g V G");

        Assert.Equal(
            [true, true, true, false, false, true],
            Enumerable.Range(0, 6).Select(index => play.CanUseBooster(BoosterType.Hammer, Cell(4, index))));

        // The b3 would need three hits from groups but goes at one blow. Removed shows just this
        // last blow, not the one before it.
        play.UseBooster(BoosterType.Hammer, Cell(4, 2));
        play.UseBooster(BoosterType.Hammer, Cell(4, 0));
        Assert.Equal([BubbleType.Blocker], play.Removed());
    }

    [Fact]
    public void AnOpenFlowerClosesWhenAnotherGroupPops()
    {
        var play = Begin("""
            3: O O O P P P Y Y Y
            4: V G V G V G V G f
            6: B B B V B
            """);

        play.TapAt(3, 8);
        Assert.True(play.At(4, 8)?.IsOpen);

        // This group lies two columns away from the flower, so closing doesn't depend on being
        // touched. False rather than null also proves that the flower is still there.
        play.TapAt(6, 0);
        Assert.False(play.At(4, 8)?.IsOpen);
    }

    [Fact]
    public void PiecesRestOnChainedOnesAndDropThroughTheRoomBelowWhenTheseGo()
    {
        var play = Begin("""
            3: V O P P P O V O V
            4: R Y b1 _ _ _ V G V
            """);

        // The group breaks b1 at index 2, which leaves 2 to 5 empty. Y falls from 1 to 5 and then
        // R from 0 to 4, so the lower piece is reported first.
        play.TapAt(3, 2);

        Assert.Equal(
            [(Cell(4, 1), Cell(4, 5)), (Cell(4, 0), Cell(4, 4))],
            play.Happened(BoardEventKind.Fell).Where(fall => fall.From.Column == 4).Select(fall => (fall.From, fall.To)));
    }

    [Fact]
    public void TheMagicHandTakesABoneToTheGroundAndCarpetToWhereItWas()
    {
        var play = Begin("""
            3: O V O V
            4: V b n Y#
            5: G O G O
            """);

        // Cells 0 and 2 aren't neighbours, and the b in cell 1 is chained; both refusals must
        // leave the board as it was, since the third trade still expects the bone in cell 2.
        Assert.False(play.TradePlaces(Cell(4, 0), Cell(4, 2)));
        Assert.False(play.TradePlaces(Cell(4, 1), Cell(4, 2)));
        Assert.True(play.TradePlaces(Cell(4, 2), Cell(4, 3)));

        Assert.True(play.Carpets.HasActiveCarpetCellAtPosition(Cell(4, 2)));
        Assert.True(play.Rested());
        Assert.Equal([BubbleType.Bone], play.Removed());
    }

    [Fact]
    public void BonesAreCollectedOnceEverythingRests()
    {
        var play = Begin("""
            3: V O V n Y Y Y
            4: V O V n Y V O
            5: V G V G V G V
            """, Collect(2, BubbleType.Bone));

        // Four yellows pop. The bone in column 3 drops three cells to the ground, but the one in
        // column 4 drops only one and still has V and O below it, so the goal goes from 2 to 1.
        play.TapAt(3, 4);
        Assert.DoesNotContain(BubbleType.Bone, play.Removed());

        play.Rested();
        Assert.Equal([BubbleType.Bone], play.Removed());
        Assert.Equal(1, play.Objectives.All[0].CurrentCount);
    }

    [Theory]
    [InlineData(BubbleColor.Random, BubbleColor.NoColor)]
    [InlineData(BubbleColor.Pink, BubbleColor.Pink)]
    [InlineData(BubbleColor.NoColor, BubbleColor.Pink)]
    public void BonesCountWhateverColourTheLevelGivesThem(BubbleColor bone, BubbleColor goal)
    {
        var level = Draw("4: V n");
        // Draw gives the bone its usual colour, so the test overwrites the start piece at index 1,
        // already on the ground, where the first rest collects it.
        level.Columns[0].ColumnData[0].StartSpawns[1] = new(bone, BubbleType.Bone);
        var play = Begin(level, Collect(1, BubbleType.Bone, goal));

        play.Rested();

        Assert.Equal(0, play.Objectives.All[0].CurrentCount);
    }

    [Fact]
    public void SoapIsWashedOffBesideAGroupAndSpreadsOnceWhenAllIsStill()
    {
        var play = Begin("""
            3: V O V P P P V O V
            4: G sY G sY G O G sO G
            """);

        // Only the soap at index 3 touches the group. Washing turns it into a plain yellow piece;
        // two soaps remain, and the one spread at rest makes three.
        play.TapAt(3, 3);
        Assert.Equal([Cell(4, 3)], play.Happened(BoardEventKind.Changed).Select(washed => washed.To));
        Assert.Equal(new(BubbleColor.Yellow, BubbleType.Normal), play.At(4, 3)?.Identity);

        Assert.True(play.Rested());
        Assert.Single(play.Happened(BoardEventKind.SoapSpread));
        Assert.Equal(3, play.Board.Count(BubbleType.SoapBubble));

        play.Rested();
        Assert.Empty(play.Happened(BoardEventKind.SoapSpread));
    }

    /// <summary>Players see the number before anything falls.</summary>
    [Fact]
    public void AGoalCountsItsSoapFromTheStart()
    {
        // Start isn't called, so the count must be ready once the play is constructed. The goal's
        // data names a colour, not a number; Random takes in both yellow and orange soap.
        var play = new LevelPlay(new(DrawnBoard.Draw("4: sY G sO G")), [new(ObjectiveType.SoapBubble, $"{(int)BubbleColor.Random}")], new(), seed: 1);
        Assert.Equal(2, play.Objectives.All[0].CurrentCount);
    }

    [Fact]
    public void AGoalOfPinkSoapIsNotReachedWhileOtherSoapCanSpread()
    {
        var play = Begin("4: sP P P\n6: sG P", new ObjectiveDataForConfig(ObjectiveType.SoapBubble, $"{(int)BubbleColor.Pink}"));
        // The tap washes off the last pink soap, but the green one in column 6 can still spread to
        // the pink piece below it. At rest it does, and the goal counts 1 again.
        play.TapAt(4, 1);
        Assert.False(play.Objectives.AreReached);

        play.Rested();
        Assert.Equal(1, play.Objectives.All[0].CurrentCount);
    }

    [Fact]
    public void AGeneratorFillsTheRoomBelowItButNotBelowAChainedPiece()
    {
        var level = Draw("""
            4: V g P P P O b1 _ V
            5: V G V G V G V G
            """);
        var bone = new GeneratorSpawnChance(new(BubbleColor.NoColor, BubbleType.Bone), 1);
        var play = Begin(level with { GeneratorConfigs = [new(Cell(4, 1), [bone], "", 0)] });

        play.TapAt(4, 2);

        // The three popped cells fill from the bottom up: 4, 3, 2. The gap at index 7 stays empty
        // because the chained b1 above it lets nothing through.
        Assert.Equal([Cell(4, 4), Cell(4, 3), Cell(4, 2)], play.Happened(BoardEventKind.Produced).Select(made => made.To));
        Assert.Null(play.At(4, 7));
    }

    [Fact]
    public void AGeneratorThatMakesNothingButBonesHoldsNothingUp()
    {
        var level = Draw("""
            2: P P P V
            4: g _ _ _
            6: V=9 G=6
            """);
        var bone = new GeneratorSpawnChance(new(BubbleColor.NoColor, BubbleType.Bone), 1);
        var play = Begin(level with { GeneratorConfigs = [new(Cell(4, 0), [bone], "", 0)] }, Score(9000));

        play.TapAt(2, 0);
        // Bones leave at the ground and make room for new ones, so rests could go on without end;
        // the cap of 50 lets the test fail instead of hanging.
        for (var rests = 0; rests < 50 && play.Rested(); rests++)
        {
        }

        Assert.Equal(1, play.CurrentRefillCount);
    }

    [Fact]
    public void TheKeyOfAPoppedPieceOpensItsPadlock()
    {
        var play = Begin("""
            3: V O V P P! P V O V
            6: V k V
            """, Collect(1, BubbleType.PadlockBlocker));

        play.TapAt(3, 3);

        Assert.Single(play.Happened(BoardEventKind.KeyFlew), flight => flight.To == Cell(6, 1));
        Assert.Equal(0, play.Objectives.All[0].CurrentCount);
        Assert.Equal(0, play.Board.Count(BubbleType.PadlockBlocker));
    }

    /// <summary>A level may lay the mark of a padlock under another piece, which can be gone when the key comes.</summary>
    [Fact]
    public void KeysOpenNothingButPadlocks()
    {
        var level = Draw("""
            3: V O V P! P! P V O V
            6: V G V
            8: V k V
            """);
        // Columns[1] is column 6, and the mark goes under its G at index 1. With two keys for two
        // marks, four removals mean three pinks and the real padlock; a fifth would be the G.
        level.Columns[1].ColumnData[0].StarSpecialCellData[1] = new(SpecialCellType.Padlock, -1, 0);
        var play = Begin(level);

        play.TapAt(3, 3);

        Assert.Equal((4, 0), (play.Removed().Length, play.Board.Count(BubbleType.PadlockBlocker)));
    }

    [Fact]
    public void PadlocksAndLooseKeysArePairedWithNumbersOfTheirOwn()
    {
        var level = Draw("4: k V! k O! k V!");
        var cells = level.Columns[0].ColumnData[0].StarSpecialCellData;
        // The first padlock and key share the given number 5. The others come without one and must
        // get numbers not yet taken, 6 and 7, or a key would open the wrong padlock.
        cells[0] = cells[0] with { Id = 5 };
        cells[1] = cells[1] with { Id = 5 };

        var play = Begin(level);

        Assert.Equal([5, 6, 7], play.Board.GetPieces().Where(piece => piece.IsKeyBubble).Select(piece => piece.PadlockId).Order());
        Assert.Equal(5, play.At(4, 0)?.LockId);
    }
}
