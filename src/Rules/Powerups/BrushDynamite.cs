namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// A colour changer that has swallowed dynamite leaves a stick wherever one of its brushes stops. If a brush has no way to go,
/// the changer itself becomes dynamite and spares what it has painted.
/// </summary>
internal sealed class BrushDynamite(Board board, BoardEvents events, Strikes strikes, Swaps swaps, DynamiteBlast blast)
{
    public void Leave(Piece changer, PaintLine[] lines, IReadOnlyCollection<Piece> painted)
    {
        events.Begin(BoardStage.PlacePowerups);
        var changerIsDynamite = false;
        foreach (var line in lines)
        {
            var cell = line.Goal is { } goal && !HoldsItsCell(goal) ? goal.Cell : line.CellBeforeGoal;
            if (line.Goal is null || cell == changer.Cell)
            {
                changerIsDynamite = true;
            }
            else
            {
                Place(cell);
            }
        }

        if (!changerIsDynamite)
        {
            swaps.BurnOut(changer);
            return;
        }

        swaps.BurnOut(changer, BubbleType.Dynamite);
        blast.Spare(changer, painted);
        strikes.Trigger(changer);
    }

    /// <summary>Even if the brush has removed the piece, the stick goes to the cell before it.</summary>
    private static bool HoldsItsCell(Piece goal) =>
        goal.Type.IsPowerup || goal.Type == BubbleType.ClosedFlower || LineWalk.Stops(goal);

    private void Place(int cell)
    {
        var piece = board[cell];
        if (piece is { Type.IsPowerup: true })
        {
            return;
        }

        if (piece is null)
        {
            piece = board.Add(new(BubbleColor.NoColor, BubbleType.Dynamite), cell);
            events.Add(BoardEventKind.Appeared, piece);
        }
        else
        {
            swaps.TurnIntoPowerup(piece, BubbleType.Dynamite, BubbleColor.NoColor);
        }

        strikes.Trigger(piece);
    }
}
