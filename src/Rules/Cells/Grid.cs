namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// Numbers all cells that a board may have, column by column from the bottom up, with an empty rim around them: so every
/// neighbour is a fixed step away and nothing has to be checked at the edges.
/// </summary>
internal static class Grid
{
    public const int Columns = 9;
    public const int LowestRow = -5;
    public const int HighestRow = 9;
    public const int Size = (Columns + 2) * Stride;

    private const int Stride = HighestRow - LowestRow + 3;
    private const int Up = 1;
    private const int Down = -1;
    private const int LowerLeft = -Stride;
    private const int UpperLeft = -Stride + 1;
    private const int LowerRight = Stride - 1;
    private const int UpperRight = Stride;

    /// <summary>The steps to the six neighbours, in the order of <see cref="BubblePosition.GetNeighbors"/>.</summary>
    public static readonly int[] Neighbors = [LowerLeft, UpperLeft, Down, Up, LowerRight, UpperRight];

    /// <summary>The steps to the six neighbours, in the order of <see cref="Direction"/>.</summary>
    public static readonly int[] Directions = [Up, UpperRight, LowerRight, Down, LowerLeft, UpperLeft];

    private static readonly BubblePosition[] Positions =
        [.. Enumerable.Range(0, Size).Select(cell => new BubblePosition(cell / Stride - 1, cell % Stride + LowestRow - 1))];

    public static bool Contains(BubblePosition position) =>
        position.Column is >= 0 and < Columns && position.Row is >= LowestRow and <= HighestRow;

    public static int CellAt(BubblePosition position) => CellAt(position.Column, position.Row);

    public static int CellAt(int column, int row) => (column + 1) * Stride + row - LowestRow + 1;

    public static BubblePosition PositionOf(int cell) => Positions[cell];

    public static int ColumnOf(int cell) => Positions[cell].Column;

    public static int Distance(int from, int to) => Positions[from].DistanceTo(Positions[to]);
}
