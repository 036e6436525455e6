/*
 * Checks how powerups arise from groups, what they do alone or combined, and which boosters work
 * on them. Most tests put a few pieces on a Checkered board, whose other pieces are green, yellow
 * and orange, so that whatever is removed or turned pink is the powerup's doing. Tap sets off one
 * powerup and Combine swipes the first cell onto the second. The results are read from the events
 * of that call or from the board after it.
 */
using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

public sealed class PowerupTests
{
    private static readonly BubbleType[] Powerups =
        [BubbleType.Dynamite, BubbleType.CrossColorChanger, BubbleType.ColorBomb, BubbleType.ColorBang];

    /// <summary>A board without any group, with room for a few pieces that matter.</summary>
    private static LevelPlay Checkered(params (int Column, int Index, string Piece)[] pieces)
    {
        // A cell not named in pieces gets a default tuple, whose null Piece falls through to the
        // checker colour. Equal colours touch only in pairs: (4, 3) and (5, 2) both add up to 7
        // and are yellow, but no third yellow touches either. Even columns hold 11 cells and odd
        // ones 10, 95 in all.
        var lines = Enumerable.Range(0, 9).Select(column => Enumerable.Range(0, column % 2 == 0 ? 11 : 10)
            .Select(index => pieces.FirstOrDefault(piece => (piece.Column, piece.Index) == (column, index)).Piece
                ?? $"{"GYO"[(column + index) % 3]}"));
        return Begin(string.Join('\n', lines.Select((cells, column) => $"{column}: {string.Join(' ', cells)}")));
    }

    /// <summary>
    /// Powerups come at 6, 8 and 10 pieces, and a forbidden one gives way to the next smaller: 10
    /// without the bomb leaves a changer, 7 without dynamite leaves nothing. Ten pieces and the V
    /// just fill the 11 cells of column 4.
    /// </summary>
    [Theory]
    [InlineData(5, BubbleType.Nothing)]
    [InlineData(6, BubbleType.Dynamite)]
    [InlineData(8, BubbleType.CrossColorChanger)]
    [InlineData(10, BubbleType.ColorBomb)]
    [InlineData(10, BubbleType.CrossColorChanger, BubbleType.ColorBomb)]
    [InlineData(9, BubbleType.Dynamite, BubbleType.CrossColorChanger)]
    [InlineData(7, BubbleType.Nothing, BubbleType.Dynamite)]
    public void LargeGroupsLeaveTheLargestPowerupThatTheLevelAllows(
        int size, BubbleType powerup, BubbleType forbidden = BubbleType.Nothing)
    {
        var level = Draw($"4: {string.Join(' ', Enumerable.Repeat("P", size))} V") with
        {
            AllowedPowerups = [.. Powerups.Select(type => new BubbleTypeWithBool(type, type != forbidden))],
        };
        var play = Begin(level, Collect(20, BubbleType.Normal, BubbleColor.Pink));

        play.TapAt(4, 1);

        // Without a powerup SingleOrDefault gives a default event, whose type reads as Nothing.
        Assert.Equal(powerup, play.Happened(BoardEventKind.Appeared).SingleOrDefault().Identity.Type);

        // The piece whose place the powerup takes stays uncounted.
        Assert.Equal(20 - size + (powerup == BubbleType.Nothing ? 0 : 1), play.Objectives.All[0].CurrentCount);
    }

    [Theory]
    [InlineData(BoosterType.Hammer, true, false)]
    [InlineData(BoosterType.ColorBang, true, true)]
    [InlineData(BoosterType.CrystalBall, true, false)]
    public void OnlyOneBoosterIsUsedOnPowerups(BoosterType booster, bool onPieces, bool onPowerups)
    {
        var play = Checkered((4, 3, "D"));

        Assert.Equal((onPieces, onPowerups), (play.CanUseBooster(booster, Cell(4, 2)), play.CanUseBooster(booster, Cell(4, 3))));
    }

    [Fact]
    public void AfterSoManyPiecesAColourBangJoinsThePowerupOfTheGroup()
    {
        var level = Draw("4: P P P P P P V") with { AllowedPowerups = [.. Powerups.Select(type => new BubbleTypeWithBool(type, true))] };
        var play = new LevelPlay(new(level), [], new() { ColorBangCount = 6 }, 1);
        play.Start();

        // Six pieces earn dynamite and also reach the ColorBangCount of 6. The dynamite takes the
        // tapped cell, so the bang has to go to the cell beside it, and the count of destroyed
        // pieces starts again from 0.
        play.TapAt(4, 0);

        Assert.Equal(
            [(new(BubbleColor.Pink, BubbleType.ColorBang), Cell(4, 1)), (new(BubbleColor.NoColor, BubbleType.Dynamite), Cell(4, 0))],
            play.Happened(BoardEventKind.Appeared).Select(powerup => (powerup.Identity, powerup.To)));
        Assert.Equal(0, play.Rewards.AmountOfDestroyedBubbles);
    }

    [Fact]
    public void DynamiteSparesBonesGeneratorsAndPadlocksAndSetsOffOtherPowerups()
    {
        var play = Checkered((4, 5, "D"), (4, 4, "n"), (4, 6, "k"), (3, 5, "g"), (5, 5, "D"));

        play.TapAt(4, 5);

        // The second dynamite at (5, 5) goes off in the chain of the first, so there are two
        // triggers but one end.
        Assert.Equal(2, play.Happened(BoardEventKind.PowerupTriggered).Length);
        Assert.Single(play.Happened(BoardEventKind.ChainEnded));
        Assert.Equal([1, 1, 1], new[] { BubbleType.Bone, BubbleType.Generator, BubbleType.PadlockBlocker }.Select(play.Board.Count));
    }

    /// <summary>
    /// Two bangs clear the whole board of 95 cells, themselves included. The 19 of two dynamites
    /// equals a cell with two rings around it: 1 + 6 + 12.
    /// </summary>
    [Theory]
    [InlineData("D", "D", 19)]
    [InlineData("*G", "*G", 95)]
    public void TwoAlikeReachFurther(string one, string other, int removed)
    {
        var play = Checkered((4, 5, one), (4, 4, other));

        Assert.True(play.Combine(Cell(4, 4), Cell(4, 5)));

        Assert.Equal(removed, play.Removed().Length);
    }

    [Theory]
    [InlineData("@P", null, 19)]
    [InlineData("@P", "@P", 36)]
    [InlineData("+P", null, 17)]
    [InlineData("+P", "+P", 26)]
    [InlineData("@P", "+P", 43)]
    public void PaintingPowerupsLeaveTheirColourBehind(string one, string? other, int painted)
    {
        var play = Checkered((4, 5, one), (4, 4, other ?? "G"));

        Assert.True(other is null ? play.Tap(Cell(4, 5)) : play.Combine(Cell(4, 4), Cell(4, 5)));

        // No pink lies on the board beforehand except in the powerups, so each plain pink piece
        // counted here was painted.
        Assert.Equal(painted, play.Board.GetPieces().Count(piece => piece.Identity == new BubbleTypeWithColor(BubbleColor.Pink, BubbleType.Normal)));
    }

    /// <summary>Crystals and powerups don't count as pieces of it.</summary>
    [Theory]
    [InlineData("cP")]
    [InlineData("*P")]
    public void AColourBombWithDynamiteTellsOfTheColourThatItClears(string neighbor)
    {
        var play = Checkered((4, 5, "@B"), (4, 4, "D"), (4, 6, neighbor), (4, 8, "P"));

        play.Combine(Cell(4, 4), Cell(4, 5));

        // The event carries the colour as a number in Amount.
        Assert.Equal([(int)BubbleColor.Pink], play.Happened(BoardEventKind.ColorVanished).Select(color => color.Amount));
    }

    /// <summary>
    /// What counts is the carpet under the cell swiped onto: carpet under the swiped bang alone
    /// lays nothing. With carpet under the target, two bangs reach all 95 cells and lay 94, since
    /// one has it already.
    /// </summary>
    [Theory]
    [InlineData(4, "*P", "*P#", 0)]
    [InlineData(4, "*P#", "*P", 94)]
    [InlineData(0, "@P#", "+P", 24)]
    public void TwoOnCarpetLayItWhereverTheyReach(int column, string onto, string swiped, int laid)
    {
        var play = Checkered((column, 0, onto), (column, 1, swiped));

        play.Combine(Cell(column, 1), Cell(column, 0));

        Assert.Equal(laid, play.Happened(BoardEventKind.CarpetLaid).Length);
    }

    [Fact]
    public void AColourBangTakesItsColourAndTheObstaclesBesideIt()
    {
        var play = Begin("""
            3: V O V P O cP O cG V
            4: V *P V O b2 O P O V
            5: V d V G n G b1 G V
            """);

        // The bang takes the pinks at (3, 3) and (4, 6) and the pink crystal at (3, 5). The b1
        // beside (4, 6) breaks, but the b2 beside (3, 3) needs two hits and stays, as does the
        // green crystal. The bang itself is removed last.
        play.TapAt(4, 1);

        Assert.Equal(
            [BubbleType.Normal, BubbleType.CrystalBlocker, BubbleType.Normal, BubbleType.Blocker, BubbleType.ColorBang],
            play.Removed());
    }

    [Fact]
    public void AColourBangTurnsItsColourIntoItsPartnersKindAndFiresTheNearestFirst()
    {
        var play = Begin("""
            3: V O V O P O V O V
            4: V *P D O V O P O V
            5: V G V P V G V G V
            """);

        Assert.True(play.Combine(Cell(4, 2), Cell(4, 1)));

        var fired = play.Happened(BoardEventKind.PowerupTriggered);
        Assert.Equal(
            [BubbleType.ColorBang, BubbleType.Dynamite, BubbleType.Dynamite, BubbleType.Dynamite],
            fired.Select(powerup => powerup.Identity.Type));
        // Amount gives the place in the firing order. The bang and the first dynamite both have 0,
        // and the other two pinks turned dynamite follow with 1 and 2.
        Assert.Equal([0, 0, 1, 2], fired.Select(powerup => powerup.Amount));
    }

    [Theory]
    [InlineData("V", 4)]
    [InlineData("n", 1)]
    public void AChangerWithDynamiteLeavesAStickWhereEachBrushStops(string neighbor, int placed)
    {
        // A bone beside the changer blocks one brush, so the changer becomes dynamite itself.
        var play = Checkered((4, 5, "+P"), (4, 6, "D"), (3, 5, neighbor));

        play.Combine(Cell(4, 6), Cell(4, 5));

        var sticks = play.Happened(BoardEventKind.Changed).Where(changed => changed.Identity.Type == BubbleType.Dynamite).ToArray();
        Assert.Equal(4, sticks.Length);
        // Both cases leave four sticks. With all brushes free none lies on the changer's cell;
        // with one blocked, the changer's own cell makes up the fourth.
        Assert.Equal(placed == 1, sticks.Any(stick => stick.To == Cell(4, 5)));
    }

    [Fact]
    public void AChangerThatBecomesDynamiteSparesWhatItHasPainted()
    {
        var play = Checkered((4, 5, "+P"), (4, 6, "D"), (3, 5, "n"));

        play.Combine(Cell(4, 6), Cell(4, 5));

        // It goes off last, after the sticks of the other brushes.
        var blown = play.Happened(BoardEventKind.Removed);
        // The step of the last removal singles out the final blast, that of the changer's own
        // dynamite; a pink piece in it would be one that the brushes had painted.
        Assert.DoesNotContain(blown.Where(removed => removed.Step == blown[^1].Step), removed => removed.Identity.Color == BubbleColor.Pink);
    }
}
