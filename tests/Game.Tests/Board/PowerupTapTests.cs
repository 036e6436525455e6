/*
 * Checks that hasty taps do not set off a powerup by accident: neither the second half of a double
 * tap on a group, nor taps made while the crystal ball is at work. Both tests count the powerups
 * left on the board.
 */
namespace Pelorin.Tests.Board.Screen;

public sealed class PowerupTapTests
{
    private readonly LevelOnScreen screen = new();

    [Theory]
    [InlineData(5, 0.05)]
    [InlineData(5, 0.1)]
    [InlineData(5, 0.3)]
    [InlineData(5, 0.5)]
    [InlineData(0, 0.05)]
    [InlineData(0, 0.3)]
    public void ADoubleTapOnAGroupKeepsThePowerupThatItLeaves(int piecesAbove, double secondsBetween)
    {
        // Cells count from the first piece drawn. With five pieces above, the six P take cells 5
        // to 10 and the tap hits cell 8, the fourth of them; with none above it hits cell 3.
        var tapped = DrawnBoard.Cell(4, piecesAbove + 3);
        var level = DrawnBoard.Draw($"4: {string.Concat("V O V O V ".Take(2 * piecesAbove))}P P P P P P") with
        {
            AllowedPowerups = [new(BubbleType.Dynamite, true)],
        };
        screen.Begin(level, [DrawnBoard.Score(900000)], seed: 1);

        screen.Tap(tapped);
        screen.Game.StepSeconds(secondsBetween);
        screen.Tap(tapped);
        screen.Rest();
        // The powerup has survived the second tap; the tap after the rest must then destroy it.
        var powerup = Assert.Single(LevelOnScreen.Board.Bubbles.Values, bubble => bubble is Powerup);

        screen.Tap(powerup.Position);
        screen.Rest();
        Assert.True(powerup.IsDestroyed);
    }

    [Fact]
    public void ATapBehindTheMistOfTheCrystalBallSetsOffNothing()
    {
        screen.Begin(DrawnBoard.Draw("4: P P P V\n6: D"), [DrawnBoard.Score(900000)], seed: 1);
        var boosters = StartedGame.Get<BoosterService>();
        boosters.SelectBooster(BoosterType.CrystalBall);
        screen.Tap(DrawnBoard.Cell(4, 0));
        // Keeps tapping the piece in column 6 for as long as the booster is active.
        while (boosters.AnyBoosterActive)
        {
            screen.Tap(DrawnBoard.Cell(6, 0));
        }

        Assert.Single(LevelOnScreen.Board.Bubbles.Values, bubble => bubble is Powerup);
    }
}
