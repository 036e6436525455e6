/*
 * Swaps two pieces on the board and reports a Traded event for each within one run. A carpet under
 * either piece is also laid on the other cell.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Lets two neighbours trade places, so that powerups come to lie side by side.</summary>
internal sealed class MagicHand(Board board, BoardEvents events, Carpets carpets)
{
    public static bool CanMove(Piece piece) => piece.Type is BubbleType.Normal or BubbleType.Bone || piece.Type.IsPowerup;

    public void Trade(Piece one, Piece other)
    {
        var (cell, otherCell) = (one.Cell, other.Cell);
        events.Begin(BoardStage.TradePlaces);
        if (carpets.IsLaid(cell))
        {
            carpets.Lay(otherCell);
        }
        else if (carpets.IsLaid(otherCell))
        {
            carpets.Lay(cell);
        }

        // One call clears both cells before filling them. Afterwards Cell is new, so the events
        // use the cells saved above.
        board.Move([one, other], [otherCell, cell]);
        events.Moved(BoardEventKind.Traded, one, cell);
        events.Moved(BoardEventKind.Traded, other, otherCell);
    }
}
