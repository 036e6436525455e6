namespace Pelorin.UI.Popups;

/// <summary>One kind of good in the basket, with its amount on the cloth before it.</summary>
internal sealed class HotDealsItem
{
    private readonly Image image;
    private readonly Label text;

    /// <param name="inside">Behind the front of the basket.</param>
    /// <param name="front">Before it.</param>
    /// <param name="x">From the middle.</param>
    /// <param name="size">Of the thing.</param>
    /// <param name="tilt">How it lies, in degrees.</param>
    public HotDealsItem(Node inside, Node front, float x, float size, float tilt)
    {
        var thing = new UiNode("thing", inside) { Size = new(size), AnchoredPosition = new(x, 28), LocalRotation = tilt };
        image = thing.Add(new Image { KeepsAspect = true });
        var amount = new UiNode("amount", front) { Size = new(size * 0.72f, 92), AnchoredPosition = new(x, -100 + x * x / 1200) };
        text = amount.Add(new Label
        {
            Style = new() { Size = 66, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OutlineOf(ButtonColor.Coral) },
            SmallestSize = 40,
            Wraps = false,
        });
    }

    public void Setup(Reward reward)
    {
        image.Sprite = reward.GetIcon();
        text.Text = reward.GetAmountString();
    }
}
