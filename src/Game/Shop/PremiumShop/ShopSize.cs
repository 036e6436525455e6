/*
 * Lays the shop out anew when the window crosses the width limit. Created fits it once and Update
 * asks again each frame, but Fit returns early while the shape kept in isWide still holds. On a
 * change the card, banner, headers, shelves and awning are set together, so they agree on one
 * shape.
 */
namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>Gives the shop the shape of the window: tall, or wide with less to scroll.</summary>
internal sealed class ShopSize(UiNode card, UiNode awning, UiNode banner, UiNode headers, UiNode shelves) : Component, IUpdating
{
    /// <summary>From here on the wide shop fits.</summary>
    private const float WideScreen = 1800;

    private const float BannerHeight = 136;
    private const float HeaderHeight = 112;
    private const float Gap = 16;
    private const float StripeWidth = 94;

    /// <summary>
    /// Null until the first Fit, so it equals neither shape and the first call does the whole
    /// layout.
    /// </summary>
    private bool? isWide;

    public void Update() => Fit();

    protected override void Created() => Fit();

    private void Fit()
    {
        var wide = Runtime.Screen.Size.X >= WideScreen;
        if (wide == isWide)
        {
            return;
        }

        isWide = wide;
        card.Width = wide ? 1330 : 1000;
        card.Get<VerticalGroup>()!.Margins = new(34, 40, 34, 150);
        card.Get<VerticalGroup>()!.Spacing = Gap;
        Grow(banner.Parent!, wide ? BannerHeight : BannerHeight + Gap + HeaderHeight);
        Grow(shelves, wide ? 796 : 1096);
        Place(banner, 0, wide ? 0.47f : 1, top: 0, BannerHeight);
        // When wide, the headers stand beside the banner, 136 - 112 = 24 down, so both end at 136.
        // Otherwise they start at 152 and end at 264, the height given to the parent above.
        Place(headers, wide ? 0.485f : 0, 1, wide ? BannerHeight - HeaderHeight : BannerHeight + Gap, HeaderHeight);
        banner.GetInChildren<StampCard>(includeInactive: true)!.IsNarrow = wide;
        BuildAwning(wide ? 15 : 11);
    }

    private static void Grow(Node part, float height)
    {
        var element = part.GetOrAdd<LayoutElement>();
        (element.FlexibleWidth, element.PreferredHeight) = (1, height);
    }

    private static void Place(UiNode part, float left, float right, float top, float height)
    {
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (new(left, 1), new(right, 1), new(0.5f, 1));
        (part.SizeDelta, part.AnchoredPosition) = (new(0, height), new(0, -top));
    }

    private void BuildAwning(int stripes)
    {
        awning.DestroyChildren();
        for (var i = 0; i < stripes; i++)
        {
            var stripe = new UiNode("stripe", awning) { Size = new(StripeWidth + 4, 140) };
            // Counted from the middle: 15 stripes lie from -658 to 658. Each is 4 wider than its
            // step, so neighbours overlap.
            stripe.AnchoredPosition = new((i - (stripes - 1) / 2f) * StripeWidth, 0);
            stripe.Add(new Image(Art.Find("interface/shop/awning-" + (i % 2 == 0 ? "coral" : "cream"))));
        }
    }
}
