namespace Pelorin.UI.Popups;

/// <summary>The stories that the player follows. Where there are many they scroll, and fade at the edges.</summary>
internal sealed class StorylineList
{
    private const float Width = PopupFrame.Width - 112;
    private const float LargestHeight = 1040;
    private const float Spacing = 20;

    /// <summary>So far from its end the list has faded in full.</summary>
    private const float GradientHeight = 30;

    private readonly UiNode content;
    private readonly ScrollView view;
    private readonly Image topGradient;
    private readonly Image bottomGradient;

    public StorylineList(PopupSection popup)
    {
        Window = new("storylines", popup.Card) { Size = new(Width, 0) };
        Window.Add<ClipArea>();
        Window.Add<TapZone>();
        content = new("list", Window) { Size = new(Width, 0), Pivot = new(0.5f, 1) };
        content.AnchorTo(0.5f, 1);
        view = Window.Add(new ScrollView { Content = content });
        view.Scrolled += _ => UpdateGradients();
        topGradient = AddGradient(edge: 1);
        bottomGradient = AddGradient(edge: 0);
    }

    /// <summary>What is seen of the list.</summary>
    public UiNode Window { get; }

    public bool IsEmpty => content.Children.Count == 0;

    public void Show(IEnumerable<(StorylinesTemplate Storyline, int Progress)> begun)
    {
        content.DestroyChildren();
        var height = 0f;
        foreach (var (storyline, progress) in begun)
        {
            var banner = StorylineBanner.Build(content, storyline, Width);
            banner.UpdateDisplay(progress);
            var place = (UiNode)banner.Node;
            place.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -height - place.Height / 2);
            height += place.Height + Spacing;
        }

        content.Height = Math.Max(0, height - Spacing);
        content.AnchoredPosition = Vector2.Zero;
        Window.Height = Math.Min(content.Height, LargestHeight);
        view.Vertical = content.Height > Window.Height;
        UpdateGradients();
    }

    private void UpdateGradients()
    {
        var scrolled = content.AnchoredPosition.Y;
        topGradient.Alpha = Math.Clamp(scrolled / GradientHeight, 0, 1);
        bottomGradient.Alpha = Math.Clamp((content.Height - scrolled - Window.Height) / GradientHeight, 0, 1);
    }

    private Image AddGradient(float edge)
    {
        var node = new UiNode("gradient", Window) { Size = new(Width, 70), LocalScale = new(1, edge == 1 ? 1 : -1), Pivot = new(0.5f, 1) };
        node.AnchorTo(0.5f, edge).AnchoredPosition = Vector2.Zero;
        return node.Add(new Image(Art.Find("interface/panels/fade")));
    }
}
