namespace Pelorin.UI;

/// <summary>A part of a popup that is only so high: what is longer scrolls, and fades at the edges.</summary>
public sealed class FadingWindow
{
    public const float Width = PopupFrame.Width - 112;

    /// <summary>So far from its end the content has faded in full.</summary>
    private const float GradientHeight = 30;

    private readonly float largestHeight;
    private readonly ScrollView view;
    private readonly Image topGradient;
    private readonly Image bottomGradient;

    public FadingWindow(PopupSection popup, float largestHeight)
    {
        this.largestHeight = largestHeight;
        Node = new("window", popup.Card) { Size = new(Width, 0) };
        Node.Add<ClipArea>();
        Node.Add<TapZone>();
        Content = new("content", Node) { Size = new(Width, 0), Pivot = new(0.5f, 1) };
        Content.AnchorTo(0.5f, 1);
        view = Node.Add(new ScrollView { Content = Content });
        view.Scrolled += _ => UpdateGradients();
        topGradient = AddGradient(edge: 1);
        bottomGradient = AddGradient(edge: 0);
    }

    /// <summary>What is seen.</summary>
    public UiNode Node { get; }

    public UiNode Content { get; }

    /// <summary>Shows a new content from its beginning.</summary>
    public void Show(float contentHeight)
    {
        Content.Height = contentHeight;
        Content.AnchoredPosition = Vector2.Zero;
        Node.Height = Math.Min(contentHeight, largestHeight);
        view.Vertical = contentHeight > largestHeight;
        UpdateGradients();
    }

    private void UpdateGradients()
    {
        var scrolled = Content.AnchoredPosition.Y;
        topGradient.Alpha = Math.Clamp(scrolled / GradientHeight, 0, 1);
        bottomGradient.Alpha = Math.Clamp((Content.Height - scrolled - Node.Height) / GradientHeight, 0, 1);
    }

    private Image AddGradient(float edge)
    {
        var node = new UiNode("gradient", Node) { Size = new(Width, 70), LocalScale = new(1, edge == 1 ? 1 : -1), Pivot = new(0.5f, 1) };
        node.AnchorTo(0.5f, edge).AnchoredPosition = Vector2.Zero;
        return node.Add(new Image(Art.Find("interface/panels/fade")));
    }
}
