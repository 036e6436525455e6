/*
 * Packs the items into rows while the width is measured; the height and both placement steps then
 * read the rows and the column count kept from that pass, so MeasureWidth has to run before them.
 * Rows all have the same height, while an item's width follows from its span.
 */
namespace Pelorin.UI;

/// <summary>
/// Fills rows with things of different widths: each spans as many columns as its flexible width says, and what no longer
/// fits begins a new row.
/// </summary>
public sealed class FlexLayoutGroup : LayoutGroup
{
    private readonly List<List<UiNode>> rows = [];
    private int columns = 1;

    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    public float CellHeight
    {
        get;
        set => Change(ref field, value);
    } = 100;

    /// <summary>There are at least so many columns.</summary>
    public int Width
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>A row with few things spreads over the whole width.</summary>
    public bool Expand
    {
        get;
        set => Change(ref field, value);
    }

    protected override void MeasureWidth()
    {
        rows.Clear();
        // No item spans more columns than this, so each fits into a row. The appended Width also
        // keeps Max from failing without items.
        columns = Items.Select(SpanOf).Append(Width).Max();
        // Starting full makes the first item open a row, so rows[^1] exists. With 3 columns, spans
        // of 2, 2 and 1 give the rows 2 and 2+1.
        var filled = columns;
        foreach (var item in Items)
        {
            filled += SpanOf(item);
            if (filled > columns)
            {
                rows.Add([]);
                filled = SpanOf(item);
            }

            rows[^1].Add(item);
        }

        SetWish(Axis.Horizontal, new(0, UiNode.Size.X));
    }

    /// <summary>
    /// The gap below the last row is taken off again: two rows of 100 with a spacing of 10 need 210
    /// plus margins.
    /// </summary>
    protected override void MeasureHeight() => SetWish(
        Axis.Vertical, LayoutWish.Exactly(Margins.Sum(Axis.Vertical) + rows.Count * (CellHeight + Spacing.Y) - (rows.Count > 0 ? Spacing.Y : 0)));

    protected override void PlaceHorizontally()
    {
        foreach (var row in rows)
        {
            var shares = Expand ? row.Sum(SpanOf) : columns;
            // A room of 320 with 3 shares and a spacing of 10 gives units of 100; an item spanning
            // 2 is then 210 wide, as it covers the gap inside it.
            var unit = (UiNode.Size.X - Margins.Sum(Axis.Horizontal) - Spacing.X * (shares - 1)) / shares;
            var left = Margins.Left;
            foreach (var item in row)
            {
                var width = unit * SpanOf(item) + Spacing.X * (SpanOf(item) - 1);
                Place(item, Axis.Horizontal, left, width);
                left += width + Spacing.X;
            }
        }
    }

    protected override void PlaceVertically()
    {
        for (var i = 0; i < rows.Count; i++)
        {
            foreach (var item in rows[i])
            {
                Place(item, Axis.Vertical, Margins.Top + i * (CellHeight + Spacing.Y), CellHeight);
            }
        }
    }

    /// <summary>
    /// Fractions are cut off, so 2.9 spans 2, and anything below 1 spans 1.
    /// </summary>
    private static int SpanOf(UiNode item) => Math.Max(1, (int)(item.Get<LayoutElement>()?.FlexibleWidth ?? 1));
}
