namespace Pelorin.UI;

/// <summary>A grid whose cells grow with the room that it has.</summary>
public sealed class DynamicGridLayoutGroup : GridGroup
{
    public enum PrimaryAxisMode
    {
        /// <summary>Always as many columns, or rows, as the grid is set to.</summary>
        Static = 0,

        /// <summary>No more than there are things to show.</summary>
        Expand = 1,
    }

    /// <summary>How long cells are along the other axis.</summary>
    public enum SecondaryAxisMode
    {
        /// <summary>As along the first.</summary>
        Uniform = 0,

        /// <summary>As set.</summary>
        Static = 1,

        /// <summary>All together fill the room.</summary>
        Expand = 2,
    }

    public PrimaryAxisMode PrimaryAxis { get; init; }

    public SecondaryAxisMode SecondaryAxis { get; init; }

    protected override void MeasureWidth()
    {
        FitCells();
        base.MeasureWidth();
    }

    protected override void MeasureHeight()
    {
        FitCells();
        base.MeasureHeight();
    }

    private void FitCells()
    {
        if (Items.Count == 0 || (Columns ?? Rows) is not { } count)
        {
            return;
        }

        var along = Columns != null ? 0 : 1;
        var across = 1 - along;
        var cells = PrimaryAxis == PrimaryAxisMode.Expand ? Math.Min(count, Items.Count) : count;
        var lines = (Items.Count + cells - 1) / cells;
        var room = UiNode.Size - new Vector2(Margins.Sum(Axis.Horizontal), Margins.Sum(Axis.Vertical));
        var size = CellSize;
        size[along] = (room[along] - (cells - 1) * Spacing[along]) / cells;
        size[across] = SecondaryAxis switch
        {
            SecondaryAxisMode.Uniform => size[along],
            SecondaryAxisMode.Expand => (room[across] - (lines - 1) * Spacing[across]) / lines,
            _ => size[across],
        };
        CellSize = Vector2.Min(size, room);
    }
}
