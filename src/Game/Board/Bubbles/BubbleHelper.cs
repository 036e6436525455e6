/*
 * Maps the board's slanted cells to world positions; columns 0 to 8 centre on x 0.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Where the cells of the board lie in the world.</summary>
public static class BubbleHelper
{
    public const float ColumnPitch = 1.1f;
    public const float RowPitch = 1.18f;

    /// <summary>
    /// Row 0 climbs about half a RowPitch per column: y is -5.73, -5.13, then -4.55.
    /// </summary>
    public static Vector2 CalculateWorldPositionFromColumnAndRow(int column, int row) => new(
        column * ColumnPitch - 4.4f,
        (row + (column + 1) / 2) * RowPitch - (column % 2 == 0 ? 5.73f : 6.31f));

    public static Vector2 ToWorld(this BubblePosition position) =>
        CalculateWorldPositionFromColumnAndRow(position.Column, position.Row);
}
