/*
 * Builds the fixed parts of the shop: awning, ribbon, banner, tab headers and the window onto the
 * shelves. The fields it sets are used by the opening code and by the tab code, which fills the
 * headers and the strip, so the layout must exist before either runs. ShopSize is added last, as
 * it needs the finished awning, banner, headers and shelves.
 */
namespace Pelorin.UI.Popups;

/// <summary>A counter below an awning, with shelves behind it.</summary>
public sealed partial class PremiumShopPopup
{
    private Label headerText = null!;
    private UiNode firstPaymentBanner = null!;
    private Label firstPaymentText = null!;
    private StampCard stampCard = null!;
    private UiNode tabHeaders = null!;
    private UiNode tabBodies = null!;
    private UiNode tabChangeBlocker = null!;
    private Image topGradient = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        var awning = frame.AddLoose("awning", null, new(0.5f, 1), new(0, 22));
        // The awning hangs loose, so this empty figure keeps 92 of height free for it.
        frame.AddFigure(new UiNode("room for the awning"), Vector2.Zero, height: 92);
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);

        var counter = new UiNode("counter", frame.Card);
        // Stamp card and first payment banner share this place, and OnBeforeOpen shows one or the
        // other.
        var banner = new UiNode("banner", counter);
        stampCard = StampCard.Build(new UiNode("stamps", banner).Stretch(), frame.AddLoose("box goal", null, new(0.5f, 1), new(0, 400)));
        firstPaymentBanner = new UiNode("first payment", banner).Stretch();
        BuildFirstPaymentBanner();
        tabHeaders = new UiNode("headers", counter);
        tabHeaders.Add(new HorizontalGroup { Spacing = 12, FillAcross = true });

        var shelves = new UiNode("shelves", frame.Card);
        shelves.Add(new Image(Art.Find("interface/panels/inset")));
        BuildShelves(shelves);
        frame.Card.Add(new ShopSize(frame.Card, awning, banner, tabHeaders, shelves));
    }

    /// <summary>Who has never bought anything sees what the first time brings.</summary>
    private void BuildFirstPaymentBanner()
    {
        firstPaymentBanner.Add(new Image(Art.Find("interface/shop/stamp-card")));
        var parrot = new UiNode("parrot", firstPaymentBanner) { Size = new(170, 186) };
        parrot.AnchorTo(0, 0).AnchoredPosition = new(100, 98);
        // The picture is loaded in the background and fades in when it has arrived.
        GoodsPicture.Build(parrot).Show("Shop/parrot");
        firstPaymentText = new UiNode("text", firstPaymentBanner).Stretch(190, 16, 40, 8).Add(new Label
        {
            Style = new() { Size = 44, Color = Looks.OnCream, LineHeight = 1.15f },
            SmallestSize = 26,
        });
    }

    private void BuildShelves(UiNode shelves)
    {
        var window = new UiNode("window", shelves).Stretch(6);
        // With several tabs the strip is wider than the window, and the clip area cuts off the
        // shelves beside the selected one.
        window.Add<ClipArea>();
        tabBodies = new UiNode("strip", window).Stretch();
        var gradient = new UiNode("shade", window) { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1) };
        (gradient.SizeDelta, gradient.AnchoredPosition) = (new(0, 44), Vector2.Zero);
        topGradient = gradient.Add(new Image(Art.Find("interface/panels/fade")) { Color = Color.FromHex("#F6DDB4") });
        // Stretched over the window after strip and shade, to catch taps while the strip slides.
        // SetupTabs switches it off at first.
        tabChangeBlocker = new UiNode("blocker", window).Stretch();
        tabChangeBlocker.Add<TapZone>();
    }
}
