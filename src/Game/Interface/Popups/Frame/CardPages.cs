namespace Pelorin.UI.Popups;

/// <summary>
/// The things on a card, from top to bottom. Where a popup has a second page, a wide window shows both side by side, like
/// an open book, since there is more room across than down. The card's head then stands on the first one.
/// </summary>
internal sealed class CardPages(CardHead head) : VerticalGroup, IUpdating
{
    private const float PageWidth = PopupFrame.Width - 2 * PopupFrame.Padding;
    private const float Fold = 72;

    private const float OpenWidth = PopupFrame.Width + Fold + PageWidth;

    /// <summary>Of the head on a page.</summary>
    private const float HeadScale = PageWidth / PopupFrame.Width;

    /// <summary>So much of who stands there still looks out over the card.</summary>
    private const float Peek = 70;

    private readonly HashSet<Node> turns = [];
    private readonly List<UiNode>[] pages = [[], []];

    public bool IsOpen => HasRoom && pages[1].Count > 0 && (pages[0].Count > 0 || HeadHeight > 0);

    /// <summary>How far it reaches over the card, with whoever looks over it.</summary>
    public float HeightAbove => IsOpen ? Math.Min(HeadHeight * HeadScale, Peek) : HeadHeight;

    /// <summary>Both pages begin below the head, so that rows of pictures go on across the fold.</summary>
    public bool AreLevel
    {
        get;
        set => Change(ref field, value);
    }

    private float HeadDepth => Math.Max(0, HeadHeight * HeadScale - Peek);

    private bool HasRoom
    {
        get;
        set => Change(ref field, value);
    }

    private float HeadHeight
    {
        get;
        set => Change(ref field, value);
    }

    /// <returns>While it is inactive, there is no turn.</returns>
    public UiNode Turn()
    {
        var turn = new UiNode("turn", Node);
        turn.Add(new LayoutElement { IsIgnored = true });
        turns.Add(turn);
        UiNode.Get<SizeFitter>()!.FitWidth = true;
        return turn;
    }

    /// <summary>0 for the first one, and for what lies loose on the card.</summary>
    public int PageOf(Node thing) => IsOpen && pages[1].Exists(thing.IsInside) ? 1 : 0;

    public void Update()
    {
        HasRoom = Runtime.Screen.Size.X - CardPlacement.RoomAround >= OpenWidth;
        HeadHeight = head.Height;
    }

    protected override void MeasureWidth()
    {
        SortIntoPages();
        SetWish(Axis.Horizontal, LayoutWish.Exactly(IsOpen ? OpenWidth : PopupFrame.Width));
    }

    protected override void PlaceHorizontally()
    {
        if (!IsOpen)
        {
            head.Stand(Vector2.Zero, 1);
            base.PlaceHorizontally();
            return;
        }

        head.Stand(new(-(Fold + PageWidth) / 2, -HeadDepth), HeadScale);
        for (var page = 0; page < pages.Length; page++)
        {
            foreach (var item in pages[page])
            {
                var wish = WishOf(item, Axis.Horizontal);
                var width = wish.Flexible > 0 ? PageWidth : Math.Min(PageWidth, wish.Preferred);
                Place(item, Axis.Horizontal, Margins.Left + page * (PageWidth + Fold) + (PageWidth - width) / 2, width);
            }
        }
    }

    protected override void MeasureHeight()
    {
        if (!IsOpen)
        {
            base.MeasureHeight();
            return;
        }

        SetWish(Axis.Vertical, LayoutWish.Exactly(Math.Max(TopOf(0) + HeightOf(0), TopOf(1) + HeightOf(1)) + Margins.Bottom));
    }

    protected override void PlaceVertically()
    {
        if (!IsOpen)
        {
            base.PlaceVertically();
            return;
        }

        for (var page = 0; page < pages.Length; page++)
        {
            var top = TopOf(page);
            top += AreLevel ? 0 : (UiNode.Height - top - HeightOf(page) - Margins.Bottom) / 2;
            foreach (var item in pages[page])
            {
                var height = WishOf(item, Axis.Vertical).Preferred;
                Place(item, Axis.Vertical, top, height);
                top += height + Spacing;
            }
        }
    }

    private void SortIntoPages()
    {
        Array.ForEach(pages, page => page.Clear());
        var current = 0;
        foreach (var child in Node.Children)
        {
            if (turns.Contains(child))
            {
                current = child.Active ? 1 - current : current;
            }
            else if (child is UiNode item && Items.Contains(item))
            {
                pages[current].Add(item);
            }
        }
    }

    private float TopOf(int page) => page == 0 || AreLevel ? HeadDepth + Margins.Top * HeadScale : PopupFrame.Padding;

    private float HeightOf(int page) =>
        pages[page].Sum(item => WishOf(item, Axis.Vertical).Preferred) + Spacing * Math.Max(0, pages[page].Count - 1);
}
