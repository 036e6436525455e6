namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>A shelf that can be scrolled.</summary>
public sealed class PremiumShopTabBody : Component, ITabBody, ILateUpdating
{
    private IFocusable? focused;

    public event Action<PremiumShopTabBody>? OnScrollRectMoved;

    public PremiumShopScrollRect ScrollRect { get; private init; } = null!;

    /// <summary>What the goods are put on.</summary>
    public UiNode Container => ScrollRect.Content;

    public UiNode RectTransform => (UiNode)Node;

    public static PremiumShopTabBody Build(Node strip, string name)
    {
        var node = new UiNode(name, strip);
        node.Add<TapZone>();
        var viewport = new UiNode("viewport", node).Stretch();
        var container = new UiNode("items", viewport) { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1) };
        container.AnchoredPosition = container.SizeDelta = Vector2.Zero;
        container.Add(new ShelfLayout { Margins = new(14, 14, 14, 24) });
        container.Add(new SizeFitter { FitHeight = true });
        var body = new PremiumShopTabBody { ScrollRect = node.Add(new PremiumShopScrollRect { Content = container }) };
        body.ScrollRect.Scrolled += _ => body.OnScrollRectMoved?.Invoke(body);
        return node.Add(body);
    }

    public void ResetScroll()
    {
        ScrollRect.Velocity = Vector2.Zero;
        Container.AnchoredPosition = Vector2.Zero;
        Shift(0);
    }

    /// <summary>The next shelf comes into view, and this one leaves with what lies on it.</summary>
    /// <param name="offset">In widths of a shelf.</param>
    public void Shift(float offset)
    {
        ScrollRect.Viewport.AnchorMin = new(-offset, 0);
        ScrollRect.Viewport.AnchorMax = new(1 - offset, 1);
    }

    /// <summary>It is never hidden, for it may be seen as long as it slides away.</summary>
    public void SetActive(bool isActive)
    {
        if (!isActive)
        {
            ResetScroll();
        }
    }

    /// <summary>Who goes from item to item with the keys sees them all.</summary>
    public void LateUpdate()
    {
        if (Runtime.Focus.Owner != focused)
        {
            focused = Runtime.Focus.Owner;
            if (focused is Control control && control.Node.GetInAncestors<PremiumShopItem>() is { } item && item.Node.Parent == Container)
            {
                ScrollTo((UiNode)item.Node);
            }
        }
    }

    private void ScrollTo(UiNode item)
    {
        var view = ScrollRect.Viewport.WorldBounds;
        var bounds = item.WorldBounds;
        var way = bounds.Max.Y > view.Max.Y ? view.Max.Y - bounds.Max.Y : Math.Max(0, view.Min.Y - bounds.Min.Y);
        Container.AnchoredPosition += new Vector2(0, way / Container.WorldScale.Y);
    }
}
