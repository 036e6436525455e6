namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A colour changer paints straight lines. What stops a line takes a hit, and powerups go off.</summary>
internal sealed class ColorLines(
    Board board, BoardEvents events, Strikes strikes, Hits hits, Swaps swaps, Carpets carpets, DynamiteBlast blast)
{
    private readonly PaintLine[] diagonals =
        [new(Direction.TopLeft), new(Direction.TopRight), new(Direction.BottomLeft), new(Direction.BottomRight)];

    private readonly PaintLine[] allLines =
    [
        new(Direction.TopLeft), new(Direction.TopRight), new(Direction.BottomLeft), new(Direction.BottomRight),
        new(Direction.Top), new(Direction.Bottom),
    ];

    private readonly PaintLine[] wideDiagonals =
    [
        new(Direction.TopLeft), new(Direction.TopLeft, 1), new(Direction.TopLeft, -1),
        new(Direction.TopRight), new(Direction.TopRight, 1), new(Direction.TopRight, -1),
        new(Direction.BottomLeft), new(Direction.BottomLeft, -1), new(Direction.BottomLeft, 1),
        new(Direction.BottomRight), new(Direction.BottomRight, -1), new(Direction.BottomRight, 1),
    ];

    private readonly LineWalk walk = new(board);
    private readonly BrushDynamite dynamite = new(board, events, strikes, swaps, blast);
    private readonly List<Piece> painted = [];

    public void Fire(Firing firing)
    {
        var changer = firing.Powerup;
        Paint(firing, firing.Partner.Type == BubbleType.CrossColorChanger ? allLines : diagonals, changer.Color);
        if (firing.Partner.Type == BubbleType.Dynamite)
        {
            dynamite.Leave(changer, diagonals, painted);
        }
        else
        {
            swaps.BurnOut(changer);
        }
    }

    /// <summary>A colour bomb that has swallowed a changer paints lines three pieces wide, in the changer's colour.</summary>
    public void PaintWideLines(Firing firing) => Paint(firing, wideDiagonals, firing.Partner.Color);

    private void Paint(Firing firing, PaintLine[] lines, BubbleColor color)
    {
        events.Begin(BoardStage.PaintLines);
        walk.Run(lines, firing.MeetingCell, firing.Powerup);
        foreach (var line in lines)
        {
            if (line is { Goal: { } goal, IsAside: false })
            {
                events.BrushMoved(firing.Powerup, color, firing.MeetingCell, goal.Cell, line.Direction);
            }
        }

        if (firing.SpreadsCarpet(carpets))
        {
            LayCarpet(lines, firing.MeetingCell);
        }

        painted.Clear();
        for (var i = 0; i < walk.Reached.Count; i++)
        {
            (var piece, events.Ring) = walk.Reached[i];
            if (piece.Type.IsPowerup)
            {
                swaps.Paint(piece, color);

                // The sticks that dynamite leaves behind set off everything else.
                if (firing.Partner.Type != BubbleType.Dynamite)
                {
                    strikes.Trigger(piece);
                }
            }
            else if (!LineWalk.Stops(piece))
            {
                swaps.Paint(piece, color);
                painted.Add(piece);
            }
            else if (!piece.Type.IsBlastProof && (piece.Type != BubbleType.CrystalBlocker || piece.Color == color))
            {
                hits.Hit(piece, BubbleDisposeReasons.StandardDispose);
            }
        }
    }

    /// <summary>Carpet runs along the lines too, but under powerups and bones as well and over empty cells.</summary>
    private void LayCarpet(PaintLine[] lines, int root)
    {
        foreach (var line in lines)
        {
            // A line beside a changer in the corner of the board begins outside of it.
            for (var step = 0; line.At(root, step) is var position && (step == 0 || Grid.Contains(position)); step++)
            {
                events.Ring = step;
                strikes.LayCarpet(Grid.CellAt(position));
                if (step > 0 && board[position] is { } piece && LineWalk.Stops(piece))
                {
                    break;
                }
            }
        }

        events.Ring = 0;
    }
}
