namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// The cells around a cell, nearest ring first. Every ring is walked the same way: from straight above, anticlockwise.
/// </summary>
internal static class Rings
{
    private const int Cells = Grid.Columns * (Grid.HighestRow - Grid.LowestRow + 1);

    private static readonly short[][] Walks = [.. Enumerable.Range(0, Grid.Size).Select(cell => Walk(Grid.PositionOf(cell)))];

    /// <summary>Every cell that a board may have, beginning with the given one.</summary>
    public static ReadOnlySpan<short> Around(int cell) => Walks[cell];

    /// <summary>The cells of a ring, on the board or not, in the order of the walk.</summary>
    public static IEnumerable<BubblePosition> RingFromDistance(int distance, BubblePosition center)
    {
        var (c, r) = center;
        var n = distance;
        for (var i = 0; i < n; i++)
        {
            yield return new(c - i, r + n);
        }

        for (var i = 0; i < n; i++)
        {
            yield return new(c - n, r + n - i);
        }

        for (var i = 0; i < n; i++)
        {
            yield return new(c - n + i, r - i);
        }

        for (var i = 0; i < n; i++)
        {
            yield return new(c + i, r - n);
        }

        for (var i = 0; i < n; i++)
        {
            yield return new(c + n, r - n + i);
        }

        for (var i = 0; i < n; i++)
        {
            yield return new(c + n - i, r + i);
        }
    }

    private static short[] Walk(BubblePosition center)
    {
        if (!Grid.Contains(center))
        {
            return [];
        }

        var cells = new List<short>(Cells) { (short)Grid.CellAt(center) };
        for (var distance = 1; cells.Count < Cells; distance++)
        {
            foreach (var position in RingFromDistance(distance, center))
            {
                if (Grid.Contains(position))
                {
                    cells.Add((short)Grid.CellAt(position));
                }
            }
        }

        return [.. cells];
    }
}
