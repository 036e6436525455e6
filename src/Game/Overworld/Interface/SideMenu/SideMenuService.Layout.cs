namespace Assets.Scripts.UI;

/// <summary>Badges that find no room scroll, and arrows say so.</summary>
public sealed partial class SideMenuService
{
    private const float Width = 208;

    /// <summary>Before the first badge, and behind the last one.</summary>
    private const float Margin = 16;

    /// <summary>Closer to an end than this, as a part of the way, it counts as reached.</summary>
    private const float EndTolerance = 0.05f;

    private UiNode content = null!;
    private UiNode topIndicator = null!;
    private UiNode bottomIndicator = null!;
    private ScrollView view = null!;
    private bool isBuilt;

    /// <param name="container">The side of the clinic, which can slide away.</param>
    /// <param name="above">Room that is taken at the upper edge of the screen.</param>
    /// <param name="below">Room that is taken in the middle of the lower edge.</param>
    public static void Build(UiNode container, float above, Vector2 below) =>
        container.Add(new SideMenuService()).BuildParts(container, above, below);

    /// <summary>There are more badges than can be seen at once.</summary>
    public bool IsOverflowing() => content.Height > view.Viewport.Height;

    /// <summary>Brings a badge to the top, as far as there is something below it.</summary>
    public void SnapTo(UiNode target) => content.AnchoredPosition = new(
        0, Math.Clamp(-target.LocalPosition.Y - target.Height / 2 - Margin, 0, Math.Max(0, content.Height - view.Viewport.Height)));

    private void BuildParts(UiNode container, float above, Vector2 below)
    {
        isBuilt = true;
        var column = new UiNode("badges", container) { Pivot = Vector2.One, Size = new(Width, 1000) };
        column.AnchorTo(1, 1);
        column.Add(new SideMenuRoom(above, below));
        var window = new UiNode("window", column).Stretch();
        window.Add<ClipArea>();
        content = new UiNode("list", window) { Pivot = new(0.5f, 1), Size = new(Width, 0) };
        content.AnchorTo(0.5f, 1).AnchoredPosition = Vector2.Zero;
        content.Add(new VerticalGroup { Alignment = new(0.5f, 1), Margins = new(0, Margin, 0, Margin), Spacing = 10 });
        content.Add(new SizeFitter { FitHeight = true });
        content.Add<TapZone>();
        view = column.Add(new ScrollView { Content = content });
        view.Scrolled += _ => UpdateScrollBehaviour();
        topIndicator = AddIndicator(column, edge: 1, "arrow-up");
        bottomIndicator = AddIndicator(column, edge: 0, "arrow-down");
    }

    /// <summary>Beside the badges, where it covers nobody's time.</summary>
    private static UiNode AddIndicator(UiNode column, float edge, string icon)
    {
        var dot = new UiNode(icon, column) { Size = new(48), Pivot = new(0.5f, edge), Active = false };
        dot.AnchorTo(0, edge).AnchoredPosition = Vector2.Zero;
        dot.Add(new Image(Art.Find("interface/badges/teal")));
        Icon.AddTo(dot, icon, inset: 6);
        return dot;
    }

    private void UpdateScrollBehaviour()
    {
        if (!isBuilt)
        {
            return;
        }

        var position = view.NormalizedPosition.Y;
        view.Vertical = IsOverflowing();
        if (!view.Vertical)
        {
            // Nobody could scroll back what was out of sight when the last badge found room.
            content.AnchoredPosition = Vector2.Zero;
        }

        topIndicator.Active = view.Vertical && position < 1 - EndTolerance;
        bottomIndicator.Active = view.Vertical && position > EndTolerance;
    }
}
