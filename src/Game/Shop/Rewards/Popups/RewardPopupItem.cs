/*
 * Shows a reward as a glowing picture with its amount below, for both the reward popup and the
 * opened box. Every measure is a share of the width, so one number scales the whole. Setup fills
 * in text and icon; Appear is called only where the item has to jump in by itself, for the box
 * moves and scales the parent instead.
 */
namespace Assets.Scripts.UI.Popups;

/// <summary>One kind of good with its amount.</summary>
public sealed class RewardPopupItem
{
    private readonly UiNode node;
    private readonly UiNode picture;
    private readonly Image image;
    private readonly Label amountText;

    public RewardPopupItem(Node parent, float width)
    {
        node = new UiNode("reward", parent) { Size = new(width, width * 1.2f) };
        picture = new UiNode("picture", node) { Size = new(width * 0.86f) };
        // For a width of 300 the picture reaches from 6 to 264 below the top, and there the amount
        // begins.
        picture.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -width * 0.45f);
        var glow = Art.Find("light/glow");
        new UiNode("glow", picture).Stretch(-width * 0.1f).Add(new Image(glow) { Color = Color.FromHex("#FFE27A") });
        image = new UiNode("icon", picture).Stretch().Add(new Image { KeepsAspect = true });

        var text = new UiNode("amount", node) { Size = new(width, width * 0.3f) };
        text.AnchorTo(0.5f, 0).AnchoredPosition = new(0, width * 0.17f);
        amountText = text.Add(new Label
        {
            Style = new() { Size = width * 0.27f, BottomColor = Color.FromHex("#FFF0C8"), Outline = Looks.OnCream, OutlineWidth = 0.16f },
            SmallestSize = width * 0.12f,
            Wraps = false,
        });
    }

    /// <param name="reward">What it shows.</param>
    /// <param name="customAmountText">Written in place of the reward's own value; -1 for none.</param>
    public void Setup(Reward reward, int customAmountText = -1)
    {
        amountText.Text = reward.GetAmountString(customAmountText);
        image.Sprite = reward.GetIcon();
    }

    /// <summary>Jumps into view.</summary>
    public void Appear(float delay)
    {
        // Both are shrunk at once and not when the sequence gets to them, or they would be seen
        // during the delay. The node keeps its size, and with it its place in the row.
        picture.LocalScale = amountText.Node.LocalScale = Vector2.Zero;
        new Sequence(node)
            .AppendInterval(delay)
            .Append(picture.ScaleTo(1, 0.4f).SetEase(Ease.OutBack))
            .Insert(delay + 0.16f, amountText.Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack));
    }
}
