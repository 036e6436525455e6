/*
 * Stacks a banner for each storyline in a fading window, from the top down, and builds them anew
 * at each Show.
 */
namespace Pelorin.UI.Popups;

/// <summary>The stories that the player follows.</summary>
internal sealed class StorylineList(PopupSection popup)
{
    private const float LargestHeight = 1040;
    private const float Spacing = 20;

    private readonly FadingWindow window = new(popup, LargestHeight);

    /// <summary>What is seen of the list.</summary>
    public UiNode Window => window.Node;

    public bool IsEmpty => window.Content.Children.Count == 0;

    public void Show(IEnumerable<(StorylinesTemplate Storyline, int Progress)> begun)
    {
        window.Content.DestroyChildren();
        var height = 0f;
        foreach (var (storyline, progress) in begun)
        {
            var banner = StorylineBanner.Build(window.Content, storyline, FadingWindow.Width);
            banner.UpdateDisplay(progress);
            var place = (UiNode)banner.Node;
            // The position is that of the banner's middle: two banners 200 high sit at -100 and
            // -320.
            place.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -height - place.Height / 2);
            height += place.Height + Spacing;
        }

        // There is no gap after the last banner; an empty list would give -20 without the limit.
        window.Show(Math.Max(0, height - Spacing));
    }
}
