namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Belts that move together: each passes its piece on, all at once.</summary>
internal sealed class BeltGroup(int id, int[] belts, int[] targets)
{
    private readonly Piece?[] carried = new Piece?[belts.Length];

    /// <summary>Moves the pieces one belt further, or none at all when soap sticks to a belt or one of them has no room.</summary>
    public void Move(Board board, BoardEvents events)
    {
        for (var i = 0; i < belts.Length; i++)
        {
            carried[i] = board[belts[i]];
        }

        for (var i = 0; i < belts.Length; i++)
        {
            if (carried[i] is { } piece && (piece.Type == BubbleType.SoapBubble || !HasRoom(i, board)))
            {
                return;
            }
        }

        events.Add(BoardEventKind.BeltsMoved, id);
        board.Move(carried, targets);
        for (var i = 0; i < belts.Length; i++)
        {
            if (carried[i] is { } piece)
            {
                events.Moved(BoardEventKind.Carried, piece, belts[i]);
            }
        }
    }

    private bool HasRoom(int belt, Board board)
    {
        var target = targets[belt];
        if (!board.Level.IsCell(target) || board[target] is { } occupant && !carried.Contains(occupant))
        {
            return false;
        }

        for (var other = 0; other < belt; other++)
        {
            if (carried[other] is not null && targets[other] == target)
            {
                return false;
            }
        }

        return true;
    }
}
