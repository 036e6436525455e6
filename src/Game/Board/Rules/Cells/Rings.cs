namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// The cells around a cell, nearest ring first. Every ring is walked the same way: from straight above, anticlockwise.
/// </summary>
internal static class Rings
{
    /// <summary>Each is made when it is first asked for: all at once would be felt in the first tap.</summary>
    private static readonly short[]?[] around = new short[]?[Grid.Size];

    /// <summary>Every cell that a board may have, beginning with the given one.</summary>
    public static ReadOnlySpan<short> Around(int cell) => around[cell] ??= Walk(Grid.PositionOf(cell));

    /// <summary>The cells of a ring, on the board or not, in the order of the walk.</summary>
    public static IEnumerable<BubblePosition> RingFromDistance(int distance, BubblePosition center)
    {
        var (c, r) = center;
        var n = distance;
        for (var i = 0; i < n; i++)
            yield return new(c - i, r + n);
        for (var i = 0; i < n; i++)
            yield return new(c - n, r + n - i);
        for (var i = 0; i < n; i++)
            yield return new(c - n + i, r - i);
        for (var i = 0; i < n; i++)
            yield return new(c + i, r - n);
        for (var i = 0; i < n; i++)
            yield return new(c + n, r - n + i);
        for (var i = 0; i < n; i++)
            yield return new(c + n - i, r + i);
    }

    private static short[] Walk(BubblePosition center)
    {
        const int FurthestRing = Grid.Columns + Grid.HighestRow - Grid.LowestRow;

        if (!Grid.Contains(center))
            return [];

        return [.. Enumerable.Range(1, FurthestRing)
            .SelectMany(distance => RingFromDistance(distance, center))
            .Where(Grid.Contains)
            .Prepend(center)
            .Select(position => (short)Grid.CellAt(position))];
    }
}
