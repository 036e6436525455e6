/*
 * Runs paint lines outwards from the meeting cell and then applies what they met: ordinary pieces
 * are recoloured, stopping pieces may take a hit, powerups are recoloured and usually triggered.
 * Fire and PaintWideLines choose the lines and the colour for Paint, which has Draw collect every
 * reached piece before it changes any of them. The lists and the PaintLine objects are reused, so
 * each run must reset them. LeaveDynamite reads the goals that Paint has just left in the
 * diagonals and therefore has to follow it.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// A colour changer paints straight lines. Chained pieces and ice stop a line and take a hit, powerups stop it and go off, bones
/// stop it before they are reached.
/// </summary>
internal sealed class ColorLines(
    Board board,
    BoardEvents events,
    Strikes strikes,
    Hits hits,
    Swaps swaps,
    Carpets carpets,
    DynamiteBlast dynamite)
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

    /// <summary>
    /// Filled by Draw in the order of reaching; pieces of equal ring are handled at the same
    /// moment.
    /// </summary>
    private readonly List<(Piece Piece, int Ring)> reached = [];
    /// <summary>
    /// Holds only recoloured ordinary pieces, no powerups or stopping pieces; LeaveDynamite hands
    /// it on as what the blast spares.
    /// </summary>
    private readonly List<Piece> painted = [];

    public void Fire(Firing firing)
    {
        var changer = firing.Powerup;
        Paint(firing, firing.Partner.Type == BubbleType.CrossColorChanger ? allLines : diagonals, changer.Color);
        if (firing.Partner.Type == BubbleType.Dynamite)
            LeaveDynamite(changer);
        else
            swaps.BurnOut(changer);
    }

    /// <summary>A colour bomb that has swallowed a changer paints lines three pieces wide, in the changer's colour.</summary>
    public void PaintWideLines(Firing firing) => Paint(firing, wideDiagonals, firing.Partner.Color);

    private void Paint(Firing firing, PaintLine[] lines, BubbleColor color)
    {
        events.Begin(BoardStage.PaintLines);
        // Nothing on the board changes until all lines are drawn, so a hit on one line can't open
        // the way for another.
        Draw(lines, firing);
        foreach (var line in lines)
        {
            if (line is { Goal: { } goal, IsAside: false })
                events.BrushMoved(firing.Powerup, firing.MeetingCell, goal.Cell, line.Direction);
        }

        // Has to come before the hits below, as LayCarpet asks the board again which pieces stop a
        // line.
        if (firing.SpreadsCarpet(carpets))
            LayCarpet(lines, firing.MeetingCell);

        var dynamiteFollows = firing.Partner.Type == BubbleType.Dynamite;
        painted.Clear();
        foreach (var (piece, ring) in reached)
        {
            events.Ring = ring;
            if (piece.Type.IsPowerup)
            {
                // With dynamite as partner, a powerup on the line is recoloured but not triggered
                // here.
                swaps.Paint(piece, color);
                if (!dynamiteFollows)
                    strikes.Trigger(piece);
            }
            else if (Stops(piece))
            {
                // A crystal takes the hit only if it has the colour being painted; a blast-proof
                // piece stops the line unharmed.
                if (!piece.Type.IsBlastProof && (piece.Type != BubbleType.CrystalBlocker || piece.Color == color))
                    hits.Hit(piece, BubbleDisposeReasons.StandardDispose);
            }
            else
            {
                swaps.Paint(piece, color);
                painted.Add(piece);
            }
        }
    }

    /// <summary>Runs all lines outwards step by step. Steps that reach nothing take no time.</summary>
    private void Draw(PaintLine[] lines, Firing firing)
    {
        reached.Clear();
        foreach (var line in lines)
            line.Begin(firing.MeetingCell);

        var ring = 0;
        var open = lines.Length;
        // Ends because each line closes at the latest when it leaves the grid.
        for (var step = 1; open > 0; step++)
        {
            var reachedBefore = reached.Count;
            foreach (var line in lines)
            {
                if (!line.IsOpen || Draw(line, line.At(firing.MeetingCell, step), firing.Powerup, ring))
                    continue;

                line.IsOpen = false;
                open--;
            }

            // Rings count only steps that reached something new: with pieces at steps 1 and 3 and
            // nothing at step 2, they get rings 0 and 1.
            if (reached.Count > reachedBefore)
                ring++;
        }
    }

    /// <summary>Takes a line on to a cell. Answers whether it goes further.</summary>
    private bool Draw(PaintLine line, BubblePosition position, Piece changer, int ring)
    {
        if (!Grid.Contains(position))
            return false;

        // Empty cells and the changer itself let the line pass without being noted.
        if (board[position] is not { } piece || piece == changer)
            return true;

        if (piece.Type == BubbleType.Bone)
            return false;

        // Two lines may meet the same piece; it is listed once, with its earliest ring, yet each
        // line still notes it as reached.
        if (!IsReached(piece))
            reached.Add((piece, ring));

        line.Reach(piece);
        return !piece.Type.IsPowerup && !Stops(piece);
    }

    private bool IsReached(Piece piece)
    {
        foreach (var (other, _) in reached)
        {
            if (other == piece)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Ice stops a line whether fixed or not; of the fixed pieces, only the soap bubble lets it
    /// through.
    /// </summary>
    private static bool Stops(Piece piece) =>
        piece.Type == BubbleType.IceBlocker || piece.Type.IsFixed && piece.Type != BubbleType.SoapBubble;

    /// <summary>Carpet runs along the lines too, under powerups and bones and over empty cells.</summary>
    private void LayCarpet(PaintLine[] lines, int root)
    {
        foreach (var line in lines)
        {
            for (var step = 0; line.At(root, step) is var position && Grid.Contains(position); step++)
            {
                strikes.LayCarpet(Grid.CellAt(position));
                // The stopping piece's own cell has already got its carpet. Step 0 is exempt, so
                // whatever lies on the root can't end the line at once.
                if (step > 0 && board[position] is { } piece && Stops(piece))
                    break;
            }
        }
    }

    /// <summary>
    /// Every brush leaves a stick of dynamite where it stops. If one has no way to go, the changer itself becomes dynamite and
    /// spares what it has painted.
    /// </summary>
    private void LeaveDynamite(Piece changer)
    {
        events.Begin(BoardStage.PlacePowerups);
        var changerIsDynamite = false;
        foreach (var line in diagonals)
        {
            // A goal that gives way is replaced by the dynamite in its own cell; one that holds
            // its cell pushes the dynamite back by one. If that is the changer's cell, the changer
            // takes the part.
            var cell = line.Goal is { } goal && !HoldsItsCell(goal) ? goal.Cell : line.CellBeforeGoal;
            if (line.Goal is null || cell == changer.Cell)
                changerIsDynamite = true;
            else
                PlaceDynamite(cell);
        }

        if (!changerIsDynamite)
        {
            swaps.BurnOut(changer);
            return;
        }

        swaps.BurnOut(changer, BubbleType.Dynamite);
        // The painted pieces must be registered as spared before the changer is triggered.
        dynamite.Spare(changer, painted);
        strikes.Trigger(changer);
    }

    private static bool HoldsItsCell(Piece goal) => goal.Type.IsPowerup || goal.Type == BubbleType.ClosedFlower || Stops(goal);

    private void PlaceDynamite(int cell)
    {
        if (board[cell] is { } piece)
        {
            // A powerup already in the cell stays as it is and isn't triggered from here.
            if (piece.Type.IsPowerup)
                return;

            swaps.TurnIntoPowerup(piece, BubbleType.Dynamite, BubbleColor.NoColor);
            strikes.Trigger(piece);
            return;
        }

        var added = board.Add(new(BubbleColor.NoColor, BubbleType.Dynamite), cell);
        events.Add(BoardEventKind.Appeared, added);
        strikes.Trigger(added);
    }
}
