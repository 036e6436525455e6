/*
 * Draws small boards as text, taps them and checks which groups form, what they take along and
 * what they pay. In a map, the number before the colon is the row, and the pieces follow from
 * column 0. TapAt takes row and column in the same order.
 */
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class GroupTests
{
    [Theory]
    [InlineData("4: G P P G", 0, "two are too few")]
    [InlineData("4: G P P P G", 3, "three are enough")]
    [InlineData("4: P P sP", 3, "soap of the colour counts")]
    [InlineData("4: sP sP sP", 0, "but can't do without a normal piece")]
    [InlineData("4: P cP P P", 3, "a crystal joins its colour without counting")]
    [InlineData("4: P cG P P", 0, "another one keeps it apart")]
    [InlineData("4: P P cP cP P", 0, "two crystals don't join")]
    [InlineData("4: P P b1 P", 0, "and neither do chains")]
    public void AGroupIsThreeTouchingPiecesOfAColour(string map, int size, string because)
    {
        var groups = Begin(map).Groups.All;

        // A board without groups counts as 0.
        Assert.True(size == (groups.Length > 0 ? groups[0].Size : 0), because);
    }

    [Fact]
    public void AGroupTakesAlongTheObstaclesBesideItRingByRing()
    {
        var play = Begin("""
            3: b1 O V O
            4: f P P P d i1
            5: G V G V G sY
            """);

        // The tap hits the middle P, which goes in ring 0. Its two neighbours follow in ring 1 and
        // a blocker beside them in ring 2, while the flower opens and stays.
        play.TapAt(4, 2);

        Assert.Equal(
            [BubbleType.Normal, BubbleType.Normal, BubbleType.Normal, BubbleType.Blocker],
            play.Removed());
        Assert.Equal([0, 1, 1, 2], play.Happened(BoardEventKind.Removed).Select(removed => (int)removed.Ring));
        Assert.Single(play.Happened(BoardEventKind.FlowerOpened));
    }

    [Fact]
    public void PointsGrowWithTurnsCarpetsAndMultipliers()
    {
        var play = Begin("4: P P# Px3 G G# G V P V G", Score(100_000));

        play.TapAt(4, 0);
        // A plain piece pays 50, one on carpet half as much again, and one with x3 three times as
        // much.
        Assert.Equal(50 + 75 + 150, play.Objectives.All[0].CurrentScore);

        // The first group has laid carpet under all its pieces; with the last group gone the board refills.
        play.TapAt(4, 3);
        Assert.Equal(275 + 50 + 75 + 50, play.Objectives.All[0].CurrentScore);
        Assert.Equal(1, play.CurrentRefillCount);
    }

    [Fact]
    public void ClearingAColourOrAllPlainPiecesPaysExtra()
    {
        var play = Begin("4: P P P O O O", Score(100_000));

        play.TapAt(4, 0);
        // The three P were the last of their colour: 150 and 500 extra.
        Assert.Equal(3 * 50 + 500, play.Objectives.All[0].CurrentScore);

        play.TapAt(4, 3);
        // The last plain pieces bring 2000 instead of another 500: 650 + 150 + 2000 = 2800.
        Assert.Equal(2 * 3 * 50 + 500 + 2000, play.Objectives.All[0].CurrentScore);
    }
}
