namespace Pelorin.UI.Popups;

/// <summary>One kind of good in the basket, with its amount on a badge before it.</summary>
internal sealed class HotDealsItem
{
    private const float BoosterHeight = 28;

    private readonly UiNode thing;
    private readonly Image image;
    private readonly Label text;

    /// <param name="inside">Behind the front of the basket.</param>
    /// <param name="front">Before it.</param>
    /// <param name="x">From the middle.</param>
    /// <param name="size">Of the thing.</param>
    /// <param name="tilt">How it lies, in degrees.</param>
    public HotDealsItem(Node inside, Node front, float x, float size, float tilt)
    {
        thing = new UiNode("thing", inside) { Size = new(size), AnchoredPosition = new(x, 0), LocalRotation = tilt };
        image = thing.Add(new Image { KeepsAspect = true });
        var badge = new UiNode("badge", front) { Size = new(60), LocalScale = new(1.55f), AnchoredPosition = new(x, -98 + x * x / 1200) };
        badge.Add(new Image(Art.Find("interface/badges/coral")));
        text = new UiNode("amount", badge).Stretch(4).Add(new Label
        {
            Style = new() { Size = 32, Outline = Looks.OutlineOf(ButtonColor.Coral) },
            SmallestSize = 18,
            Wraps = false,
        });
    }

    /// <summary>Boosters stand deep in the basket. Others have a sign in their lower corner, which the rim would cover.</summary>
    public void Setup(Reward reward)
    {
        image.Sprite = reward.GetIcon();
        thing.AnchoredPosition = thing.AnchoredPosition with { Y = reward.IsBooster() ? BoosterHeight : BoosterHeight + thing.Size.Y * 0.17f };
        text.Text = reward.GetAmountString();
    }
}
