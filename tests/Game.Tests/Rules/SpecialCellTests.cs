/*
 * Checks what belongs to cells rather than pieces, namely belts and carpet, and also flower pots.
 * Each test draws a board with Begin, makes one move, and compares the events, or the pieces on
 * the cells, with what the drawing leads one to expect.
 */
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class SpecialCellTests
{
    private const string Pots = """
        3: V O V P P P O V O
        4: V G V w w w V G V
        5: V O V O V O V O V
        """;

    /// <summary>
    /// These are columns and rows, not the indices that Cell takes. Rows run aslant: the neighbours
    /// of (4, 3) include (3, 4) and (5, 2), but not (5, 4).
    /// </summary>
    [Theory]
    [InlineData(ConveyorBeltType.CurvedTop, 5, 2)]
    [InlineData(ConveyorBeltType.CurvedTopCCW, 3, 3)]
    [InlineData(ConveyorBeltType.StraightTopLeft, 3, 4)]
    [InlineData(ConveyorBeltType.CurvedTopLeftCCW, 4, 2)]
    public void BeltsLeadToANeighbour(ConveyorBeltType belt, int column, int row) =>
        Assert.Equal(new(column, row), belt.Target().From(new(4, 3)));

    [Theory]
    [InlineData("B", true)]
    [InlineData("sB", false)]
    public void ARingOfBeltsTurnsAfterEachGroupUnlessSoapSticksToIt(string piece, bool turns)
    {
        // The ring lies around the third cell of column 4, its belts named clockwise from above.
        var play = Begin($"""
            3: R O=11 {piece}=10 O V
            4: V G=6 Y V=9 V
            5: R O=7 R=8 V
            7: P P P
            """);
        // Direction lists the sides in the order in which the belts run, so one turn moves each
        // piece to the next side and the last piece to the first. Ids are compared because several
        // pieces share a colour.
        Direction[] sides = [.. Enum.GetValues<Direction>()];
        var center = Cell(4, 2);
        var before = sides.Select(side => play.Board[side.From(center)]!.Id).ToArray();

        // This group lies away from the ring, which shows that belts turn after any group.
        play.TapAt(7, 0);

        var after = sides.Select(side => play.Board[side.From(center)]!.Id);
        Assert.Equal(turns ? [before[^1], .. before[..^1]] : before, after);
    }

    [Fact]
    public void PotsTurnForEveryPieceThatPopsBesideThemAndLeaveTogether()
    {
        var play = Begin(Pots, Collect(3, BubbleType.FlowerPot));

        play.TapAt(3, 3);

        // The lowest is always the last.
        Assert.Equal(3, play.Happened(BoardEventKind.PotTurned).Length);
        Assert.Equal(Cell(4, 5), play.Happened(BoardEventKind.PotTurned)[^1].To);
        Assert.Equal(0, play.Board.Count(BubbleType.FlowerPot));
        Assert.Equal(0, play.Objectives.All[0].CurrentCount);
    }

    [Fact]
    public void TheHammerTurnsThePotItStrikesOnce()
    {
        var play = Begin(Pots);

        play.UseBooster(BoosterType.Hammer, Cell(4, 5));

        Assert.Equal([Cell(4, 5)], play.Happened(BoardEventKind.PotTurned).Select(pot => pot.To));
        // A pot that has turned can't be struck again, while its neighbour still can.
        Assert.False(play.CanUseBooster(BoosterType.Hammer, Cell(4, 5)));
        Assert.True(play.CanUseBooster(BoosterType.Hammer, Cell(4, 3)));
    }

    [Fact]
    public void CarpetSpreadsUnderAGroupButNotUnderChainsThatHold()
    {
        var play = Begin("""
            3: V O b2 b1 V O V
            4: V G P P# P V G
            """, new ObjectiveDataForConfig(ObjectiveType.Carpet, "10"));

        play.TapAt(4, 2);

        // The b1 breaks and lets carpet onto (3, 3); the b2 holds, so (3, 2) gets none. OrderBy is
        // stable and keeps the order within a column. Three new cells take the goal from 10 to 7.
        Assert.Equal(
            [Cell(3, 3), Cell(4, 2), Cell(4, 4)],
            play.Happened(BoardEventKind.CarpetLaid).Select(carpet => carpet.To).Order().Reverse().OrderBy(cell => cell.Column));
        Assert.Equal(7, play.Objectives.All[0].CurrentCount);
    }
}
