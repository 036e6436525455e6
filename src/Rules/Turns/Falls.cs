/*
 * Packs only the columns whose bit is set in board.LooseColumns and then clears the mask, so a
 * second call does nothing until a column is loose again.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Lets the pieces of every column sink until each rests on another, on a chained one or on the ground.</summary>
internal sealed class Falls(Board board, BoardEvents events)
{
    public void Pack()
    {
        if (board.LooseColumns == 0)
        {
            return;
        }

        events.Begin(BoardStage.Fall);
        for (var column = 0; column < Grid.Columns; column++)
        {
            // Bit n stands for column n: column 3 is tested with 8.
            if ((board.LooseColumns & 1 << column) != 0)
            {
                Pack(board.Level.Column(column));
            }
        }

        board.LooseColumns = 0;
    }

    /// <summary>
    /// Cells run from the bottom up. With pieces at 0, 2 and 5 and a fixed one at 3, the piece at 2
    /// falls to 1, and the one at 5 only to 4.
    /// </summary>
    private void Pack(ReadOnlySpan<short> cells)
    {
        var lowestFree = 0;
        for (var i = 0; i < cells.Length; i++)
        {
            if (board[cells[i]] is not { } piece)
            {
                continue;
            }

            if (piece.Type.IsFixed || i == lowestFree)
            {
                lowestFree = i + 1;
                continue;
            }

            board.Move(piece, cells[lowestFree++]);
            events.Moved(BoardEventKind.Fell, piece, cells[i]);
        }
    }
}
