namespace Vostrel.Ui.Lists;

/// <summary>Cells in a row, with a gap between pages: turns places counted in cells into units and back.</summary>
internal readonly record struct SwipeTrack(float CellWidth, float PagePadding, int ItemsPerPage)
{
    private float PageWidth => ItemsPerPage * CellWidth + PagePadding;

    /// <summary>Units from the first cell's beginning. The gap belongs to the last cell of its page.</summary>
    public float WayTo(float item)
    {
        var page = MathF.Floor(item / ItemsPerPage);
        var inPage = item - page * ItemsPerPage;
        return page * PageWidth + inPage * CellWidth + Math.Max(0, inPage - (ItemsPerPage - 1)) * PagePadding;
    }

    public float ItemAt(float way)
    {
        var page = MathF.Floor(way / PageWidth);
        var inPage = way - page * PageWidth;
        var beyondLast = inPage - (ItemsPerPage - 1) * CellWidth;
        return page * ItemsPerPage + (beyondLast > 0 ? ItemsPerPage - 1 + beyondLast / (CellWidth + PagePadding) : inPage / CellWidth);
    }
}
