/*
 * Settles a number of columns and derives from it the rows, the lengths and each item's cell. The
 * wished width is a guess; once the node has its real width, the columns are counted from that,
 * and the vertical pass relies on the count. What the children wish for is not asked.
 */
namespace Vostrel.Engine.Interface;

/// <summary>Places its children in cells of one size, row by row from the top left.</summary>
public class GridGroup : LayoutGroup
{
    private int columns = 1;

    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    } = new(100);

    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Without a number of columns or rows, a row holds as many cells as fit into the width.</summary>
    public int? Columns
    {
        get;
        set => Change(ref field, value);
    }

    public int? Rows
    {
        get;
        set => Change(ref field, value);
    }

    protected override void MeasureWidth()
    {
        var least = FixedColumns ?? 1;
        // Aims at a square: 10 items ask for 4 columns.
        var preferred = FixedColumns ?? (int)Math.Ceiling(Math.Sqrt(Items.Count));
        SetWish(Axis.Horizontal, new(LengthOf(Axis.Horizontal, least), LengthOf(Axis.Horizontal, preferred)));
    }

    protected override void MeasureHeight()
    {
        columns = FixedColumns ?? CountThatFits();
        SetWish(Axis.Vertical, LayoutWish.Exactly(LengthOf(Axis.Vertical, CountRows())));
    }

    protected override void PlaceHorizontally()
    {
        columns = FixedColumns ?? CountThatFits();
        // Two items in five columns are aligned as two cells, not five.
        PlaceItems(Axis.Horizontal, Math.Min(columns, Items.Count));
    }

    protected override void PlaceVertically() => PlaceItems(Axis.Vertical, CountRows());

    /// <summary>
    /// Columns wins over Rows. Rows are turned into columns by rounding up: 7 items in 3 rows make
    /// 3.
    /// </summary>
    private int? FixedColumns => Columns ?? (Rows is { } rows ? (Items.Count + rows - 1) / rows : null);

    private int CountRows() => (Items.Count + columns - 1) / Math.Max(1, columns);

    private int CountThatFits()
    {
        // Cells have one gap fewer than their number, so one is added: 320 wide, with cells of 100
        // and gaps of 10, holds 330 / 110 = 3. The small extra keeps a rounding error from costing
        // a column.
        var room = UiNode.Size.X - Margins.Sum(Axis.Horizontal) + Spacing.X;
        return Math.Max(1, (int)((room + 0.001f) / (CellSize.X + Spacing.X)));
    }

    private float LengthOf(Axis axis, int cells) => Margins.Sum(axis) + LengthOfCells(axis, cells);

    private float LengthOfCells(Axis axis, int cells) =>
        Math.Max(0, cells * (CellSize[(int)axis] + Spacing[(int)axis]) - Spacing[(int)axis]);

    private void PlaceItems(Axis axis, int cells)
    {
        var start = StartOf(axis, LengthOfCells(axis, cells));
        var step = CellSize[(int)axis] + Spacing[(int)axis];
        for (var i = 0; i < Items.Count; i++)
        {
            var cell = axis == Axis.Horizontal ? i % columns : i / columns;
            Place(Items[i], axis, start + cell * step, CellSize[(int)axis]);
        }
    }
}
