namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// A cell of the hexagonal board. Rows grow upwards and every column sits half a row higher than the one to its left,
/// so the six neighbours have the same offsets everywhere.
/// </summary>
public readonly record struct BubblePosition(int Column, int Row) : IComparable<BubblePosition>
{
    public List<BubblePosition> GetNeighbors() =>
    [
        new(Column - 1, Row),
        new(Column - 1, Row + 1),
        new(Column, Row - 1),
        new(Column, Row + 1),
        new(Column + 1, Row - 1),
        new(Column + 1, Row),
    ];

    /// <summary>The number of steps from cell to cell.</summary>
    public int DistanceTo(BubblePosition other)
    {
        var columns = other.Column - Column;
        var rows = other.Row - Row;
        return (Math.Abs(columns) + Math.Abs(rows) + Math.Abs(columns + rows)) / 2;
    }

    public int CompareTo(BubblePosition other) =>
        Column != other.Column ? (Column < other.Column ? -1 : 1)
        : Row != other.Row ? (Row < other.Row ? -1 : 1)
        : 0;

    public override string ToString() => $"BubblePos C: {Column} R: {Row}";
}
