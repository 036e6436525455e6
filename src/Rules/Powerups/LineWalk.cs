namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// Runs the lines of a colour changer outwards, all at the same pace. Chained pieces, ice and powerups stop a line once it has
/// reached them; a bone stops it before.
/// </summary>
internal sealed class LineWalk(Board board)
{
    private readonly List<(Piece Piece, int Ring)> reached = [];

    /// <summary>What the lines have come to, each piece once. Steps that reach nothing take no time, so they have no ring.</summary>
    public IReadOnlyList<(Piece Piece, int Ring)> Reached => reached;

    public static bool Stops(Piece piece) =>
        piece.Type == BubbleType.IceBlocker || piece.Type.IsFixed && piece.Type != BubbleType.SoapBubble;

    public void Run(PaintLine[] lines, int root, Piece changer)
    {
        reached.Clear();
        foreach (var line in lines)
        {
            line.Begin(root);
        }

        var ring = 0;
        var open = lines.Length;
        for (var step = 1; open > 0; step++)
        {
            var reachedBefore = reached.Count;
            foreach (var line in lines)
            {
                if (!line.IsOpen || Advance(line, line.At(root, step), changer, ring))
                {
                    continue;
                }

                line.IsOpen = false;
                open--;
            }

            if (reached.Count > reachedBefore)
            {
                ring++;
            }
        }
    }

    /// <summary>Takes a line on to a cell. Answers whether it goes further.</summary>
    private bool Advance(PaintLine line, BubblePosition position, Piece changer, int ring)
    {
        if (!Grid.Contains(position))
        {
            return false;
        }

        if (board[position] is not { } piece || piece == changer)
        {
            return true;
        }

        if (piece.Type == BubbleType.Bone)
        {
            return false;
        }

        if (!IsReached(piece))
        {
            reached.Add((piece, ring));
        }

        line.Reach(piece);
        return !piece.Type.IsPowerup && !Stops(piece);
    }

    private bool IsReached(Piece piece)
    {
        foreach (var (other, _) in reached)
        {
            if (other == piece)
            {
                return true;
            }
        }

        return false;
    }
}
