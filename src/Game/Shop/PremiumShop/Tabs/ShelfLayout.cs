namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>
/// Puts goods into rows, three or four together, and spreads those of a row over the whole width. Large ones stand alone
/// where the shelf is narrow.
/// </summary>
internal sealed class ShelfLayout : LayoutGroup
{
    private const float Gap = 18;

    /// <summary>From here on there is room for four side by side.</summary>
    private const float WideShelf = 1100;

    private readonly List<List<UiNode>> rows = [];

    /// <summary>By which each row is higher than it has to be, so that nothing is empty below them.</summary>
    private float spare;

    protected override void MeasureWidth()
    {
        rows.Clear();
        var isWide = UiNode.Size.X >= WideShelf;
        foreach (var sizes in Items.GroupBy(item => isWide ? ItemDisplaySize.Small : item.Get<PremiumShopItem>()!.Size))
        {
            FillRows([.. sizes], isWide ? 4 : sizes.Key == ItemDisplaySize.Big ? 1 : 3);
        }

        SetWish(Axis.Horizontal, new(0, UiNode.Size.X));
    }

    protected override void MeasureHeight()
    {
        var needed = rows.Sum(HeightOf) + Gap * Math.Max(0, rows.Count - 1) + Margins.Sum(Axis.Vertical);
        var room = ((UiNode)Node.Parent!).Height;
        spare = Math.Max(0, room - needed) / Math.Max(1, rows.Count);
        SetWish(Axis.Vertical, LayoutWish.Exactly(Math.Max(room, needed)));
    }

    protected override void PlaceHorizontally()
    {
        foreach (var row in rows)
        {
            var share = (UiNode.Size.X - Margins.Sum(Axis.Horizontal) + Gap) / row.Sum(SpanOf);
            var left = Margins.Left;
            foreach (var item in row)
            {
                Place(item, Axis.Horizontal, left, share * SpanOf(item) - Gap);
                left += share * SpanOf(item);
            }
        }
    }

    protected override void PlaceVertically()
    {
        var top = Margins.Top;
        foreach (var row in rows)
        {
            foreach (var item in row)
            {
                Place(item, Axis.Vertical, top, HeightOf(row) + spare);
            }

            top += HeightOf(row) + spare + Gap;
        }
    }

    /// <summary>As few rows as will do, all about equally full, and the fuller ones below.</summary>
    private void FillRows(List<UiNode> items, int room)
    {
        var left = items.Sum(SpanOf);
        for (var next = 0; next < items.Count;)
        {
            var rowsLeft = (left + room - 1) / room;
            var row = new List<UiNode>();
            for (var free = left / rowsLeft; next < items.Count && (row.Count == 0 || free >= SpanOf(items[next])); next++)
            {
                free -= SpanOf(items[next]);
                left -= SpanOf(items[next]);
                row.Add(items[next]);
            }

            rows.Add(row);
        }
    }

    private static int SpanOf(UiNode item) => item.Get<PremiumShopItem>()!.Size == ItemDisplaySize.Big ? 2 : 1;

    private static float HeightOf(List<UiNode> row) => row.Max(item => PremiumShopItem.HeightOf(item.Get<PremiumShopItem>()!.Size));
}
