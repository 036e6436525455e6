namespace Pelorin.BubbleMinigame.Rules;

public static class DirectionExtension
{
    /// <summary>The cell that lies so many steps away in a straight line.</summary>
    public static BubblePosition From(this Direction direction, BubblePosition start, int steps = 1)
    {
        var (columns, rows) = direction switch
        {
            Direction.Top => (0, 1),
            Direction.TopRight => (1, 0),
            Direction.BottomRight => (1, -1),
            Direction.Bottom => (0, -1),
            Direction.BottomLeft => (-1, 0),
            _ => (-1, 1),
        };
        return new(start.Column + columns * steps, start.Row + rows * steps);
    }
}
