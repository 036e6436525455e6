/*
 * Builds a vertical scroll view from a clipped window, a content node and a bar at the right edge.
 * The content takes its width from the window through its anchors, while its group and fitter work
 * out its height from the rows. The view is added last and connects content and bar.
 */
namespace Vostrel.Engine.Interface;

/// <summary>How the bars of scroll views look; makes such views.</summary>
public sealed record ScrollLook
{
    public Sprite? Track { get; init; }

    public Sprite? Thumb { get; init; }

    public StateColors? ThumbColors { get; init; }

    public float Width { get; init; } = 24;

    /// <summary>Between the bar and what is scrolled.</summary>
    public float Gap { get; init; } = 12;

    /// <summary>A list that grows downwards: put its rows into <see cref="ScrollView.Content"/>.</summary>
    public ScrollView BuildList(Node parent, string name, Vector2 size, float spacing = 0)
    {
        var node = new UiNode(name, parent) { Size = size };
        // Leaves the right side free for the bar, 36 units with the default width and gap.
        var window = new UiNode("window", node).Stretch(0, 0, Width + Gap, 0);
        window.Add<ClipArea>();
        window.Add<TapZone>();
        // Anchors and pivot lie at the window's top edge, so a greater height reaches further
        // down.
        var content = new UiNode("content", window) { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0, 1) };
        content.AnchoredPosition = content.SizeDelta = Vector2.Zero;
        content.Add(new VerticalGroup { Spacing = spacing, FillAcross = true });
        content.Add(new SizeFitter { FitHeight = true });
        return node.Add(new ScrollView { Content = content, VerticalBar = BuildBar(node) });
    }

    private Scrollbar BuildBar(UiNode view)
    {
        var node = new UiNode("bar", view) { AnchorMin = new(1, 0), AnchorMax = Vector2.One, Pivot = new(1, 0.5f) };
        node.SizeDelta = new(Width, 0);
        node.AnchoredPosition = Vector2.Zero;
        node.Add(new Image(Track)).CatchesTaps = true;
        // The bar's node is its parent, and so becomes the track that the Scrollbar measures
        // against.
        var thumb = new UiNode("thumb", node).Stretch();
        var picture = thumb.Add(new Image(Thumb));
        return node.Add(new Scrollbar { Handle = thumb, Graphic = picture, Colors = ThumbColors });
    }
}
