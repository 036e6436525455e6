/*
 * Plays the magic hand on a full board: a start bubble is set, a second one is offered as the
 * move, and activation swaps them. Wrong offers must be refused without spoiling the right one
 * that follows.
 */
namespace Pelorin.Tests.Board.Screen;

public sealed class MagicHandTests
{
    private readonly LevelOnScreen screen = new();

    private static BoosterService Boosters => StartedGame.Get<BoosterService>();

    [Fact]
    public void ItLetsNeighboursTradePlacesBeforeThePlayersEyes()
    {
        // Nine lines such as "0: ? ? ?", each with ten pieces.
        var columns = Enumerable.Range(0, 9).Select(column => $"{column}: " + string.Join(' ', Enumerable.Repeat("?", 10)));
        screen.Begin(DrawnBoard.Draw(string.Join('\n', columns)), [new(ObjectiveType.Highscore, "900000")], seed: 1);
        var hand = Boosters.GetSpecificBooster<MagicHandBooster>();
        var (first, second) = (At(4, 2), At(5, 2));

        // Refused because no start bubble has been set yet.
        Assert.False(hand.TryAddMoveToBubble(second));
        hand.AddStartBubble(first);
        Assert.False(hand.TryAddMoveToBubble(first));
        // Column 6 is two away from column 4, so this is no neighbour.
        Assert.False(hand.TryAddMoveToBubble(At(6, 2)));
        Assert.True(hand.TryAddMoveToBubble(second));
        hand.Activate(second);
        screen.Game.StepUntil(() => !Boosters.AnyBoosterActive);
        screen.Rest();
        // The same two objects have changed cells.
        Assert.Equal((new(5, 2), new(4, 2)), (first.Position, second.Position));
        ShownLevel.AssertEqualsRules();
        Assert.Empty(screen.Game.Faults);
    }

    private static Bubble At(int column, int row) => LevelOnScreen.Board.Bubbles[new(column, row)];
}
