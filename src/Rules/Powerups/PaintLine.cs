namespace Pelorin.BubbleMinigame.Rules;

/// <summary>One straight line of a colour changer, on its way outwards.</summary>
/// <param name="rowsAside">How many rows above the changer it begins.</param>
internal sealed class PaintLine(Direction direction, int rowsAside = 0)
{
    public Direction Direction => direction;

    /// <summary>Whether the line runs beside another that begins at the changer itself.</summary>
    public bool IsAside => rowsAside != 0;

    public bool IsOpen { get; set; }

    /// <summary>The last piece that the line has reached, where its brush comes to rest.</summary>
    public Piece? Goal { get; private set; }

    /// <summary>The cell of the piece reached before that, or of the changer.</summary>
    public int CellBeforeGoal { get; private set; }

    public void Begin(int root)
    {
        IsOpen = true;
        Goal = null;
        CellBeforeGoal = root;
    }

    public BubblePosition At(int root, int step)
    {
        var position = direction.From(Grid.PositionOf(root), step);
        return position with { Row = position.Row + rowsAside };
    }

    public void Reach(Piece piece)
    {
        CellBeforeGoal = Goal?.Cell ?? CellBeforeGoal;
        Goal = piece;
    }
}
