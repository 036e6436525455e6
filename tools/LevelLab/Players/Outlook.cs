/*
 * Estimates how many pieces would still be in groups after a tap. LookAt must come first: it
 * stores the board as one byte for each cell. PiecesInGroupsWithout can then be asked about many
 * groups, since it works on a copy: it removes the members, packs the columns and counts what
 * links. The arrays are reused between calls, so an instance serves one caller at a time.
 */
namespace Pelorin.LevelLab.Players;

/// <summary>What a board would look like after a tap, as far as a player sees it at a glance: pieces fall, no new ones come.</summary>
internal sealed class Outlook(BoardView board)
{
    private const byte Nothing = 0;
    /// <summary>
    /// Lies just above the range for colours, so a sign from 1 to 31, leaving Fixed aside, is a
    /// piece that links by colour.
    /// </summary>
    private const byte Colorless = 32;
    private const byte Fixed = 64;
    private const int SmallestGroup = 3;

    private readonly byte[] before = new byte[board.Cells.Length];
    private readonly byte[] after = new byte[board.Cells.Length];
    private readonly bool[] seen = new bool[board.Cells.Length];
    private readonly int[] queue = new int[board.Cells.Length];

    public void LookAt(LevelPlay play)
    {
        for (var cell = 0; cell < before.Length; cell++)
        {
            before[cell] = play.Board[board.Cells[cell]] is { } piece ? Sign(piece) : Nothing;
        }
    }

    /// <summary>How many pieces could still be tapped if the members of a group were gone.</summary>
    public int PiecesInGroupsWithout(List<Piece> members)
    {
        before.CopyTo(after, 0);
        foreach (var piece in members)
        {
            // A piece that needs more hits stays where it is, and so does a closed flower, even on
            // its last hit.
            if (piece.HitsLeft <= 1 && piece is not { Type: BubbleType.ClosedFlower, IsOpen: false })
            {
                after[board.NumberOf(piece.Position)] = Nothing;
            }
        }

        Pack();
        return CountPiecesInGroups();
    }

    /// <summary>
    /// A fixed piece that links with colour value 3 becomes 3 + 64 = 67; one that doesn't link
    /// becomes 32 + 64 = 96.
    /// </summary>
    private static byte Sign(Piece piece) =>
        (byte)((piece.Type.LinksByColor ? (byte)piece.Color : Colorless) | (piece.Type.IsFixed ? Fixed : 0));

    /// <summary>
    /// Closes the gaps in place, one column after the other. From the bottom up, a column of 1, 0,
    /// 2 becomes 1, 2, 0.
    /// </summary>
    private void Pack()
    {
        var lowestFree = 0;
        for (var cell = 0; cell < after.Length; cell++)
        {
            if (cell > 0 && board.Cells[cell].Column != board.Cells[cell - 1].Column)
            {
                lowestFree = cell;
            }

            if (after[cell] == Nothing)
            {
                continue;
            }

            if ((after[cell] & Fixed) != 0)
            {
                // Fixed pieces don't fall, and those above can't fall past them, so the next free
                // cell is the one above.
                lowestFree = cell + 1;
                continue;
            }

            (after[lowestFree], after[cell]) = (after[cell], lowestFree == cell ? after[cell] : Nothing);
            lowestFree++;
        }
    }

    private int CountPiecesInGroups()
    {
        var pieces = 0;
        Array.Clear(seen);
        for (var cell = 0; cell < after.Length; cell++)
        {
            if (!seen[cell] && (after[cell] & ~Fixed) is > Nothing and < Colorless && SizeFrom(cell) is >= SmallestGroup and var size)
            {
                pieces += size;
            }
        }

        return pieces;
    }

    /// <summary>
    /// Spreads from a cell to neighbours of the same colour. Cells are marked as seen when they are
    /// queued, so none is queued twice and the queue can't overflow.
    /// </summary>
    private int SizeFrom(int start)
    {
        var length = 1;
        queue[0] = start;
        seen[start] = true;
        for (var i = 0; i < length; i++)
        {
            foreach (var neighbor in board.Neighbors[queue[i]])
            {
                // The Fixed bit is ignored on both sides, so fixed and loose pieces of a colour
                // link.
                if (seen[neighbor] || (after[neighbor] & ~Fixed) != (after[start] & ~Fixed))
                {
                    continue;
                }

                seen[neighbor] = true;
                queue[length++] = neighbor;
            }
        }

        return length;
    }
}
