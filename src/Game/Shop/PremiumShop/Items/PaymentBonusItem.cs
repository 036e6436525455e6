/*
 * Draws one reward as a picture with its amount, in one of two arrangements. BuildInLine and Build
 * make the nodes and hand image and label to the component, and Setup then fills both from a
 * reward. A new item shows no reward until Setup has run.
 */
namespace Pelorin.UI.Popups;

/// <summary>Something that comes with a package, as a small picture with its amount.</summary>
public sealed class PaymentBonusItem : Component
{
    private Image image = null!;
    private Label text = null!;

    /// <summary>With its amount behind it, as large as its picture.</summary>
    public static PaymentBonusItem BuildInLine(Node parent, float size)
    {
        var node = new UiNode("extra", parent);
        node.Add(new HorizontalGroup { Spacing = 2, Alignment = new(0.5f) });
        return node.Add(new PaymentBonusItem
        {
            image = new UiNode("picture", node) { Size = new(size) }.Add(new Image { KeepsAspect = true }),
            text = new UiNode("amount", node).Add(new Label
            {
                Style = new() { Size = size * 0.72f, Outline = Looks.OnCream, LineHeight = 1.1f },
                Wraps = false,
            }),
        });
    }

    /// <summary>With its amount below it.</summary>
    public static PaymentBonusItem Build(Node parent, float size)
    {
        // For a size of 66 the node is 73.92 wide and 95.04 high. The picture takes 66 from the
        // top and the amount 34.32 from the bottom, so the two overlap by 0.08 of the size, here
        // 5.28.
        var node = new UiNode("extra", parent) { Size = new(size * 1.12f, size * 1.44f) };
        var picture = new UiNode("picture", node) { Size = new(size) };
        picture.AnchorTo(0.5f, 1).AnchoredPosition = new(0, -size / 2);
        var amount = new UiNode("amount", node) { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 0) };
        (amount.SizeDelta, amount.AnchoredPosition) = (new(0, size * 0.52f), Vector2.Zero);
        return node.Add(new PaymentBonusItem
        {
            image = picture.Add(new Image { KeepsAspect = true }),
            text = amount.Add(new Label
            {
                Style = new() { Size = size * 0.46f, Outline = Looks.OnCream, OutlineWidth = 0.2f, LineHeight = 1.1f },
                SmallestSize = size * 0.26f,
                Wraps = false,
            }),
        });
    }

    /// <summary>What lasts a while has its time on it.</summary>
    public void Setup(Reward reward)
    {
        // The two currencies show their bare number, as in "500x"; other rewards word their amount
        // themselves.
        text.Text = reward.Identifier is RewardType.SoftCurrency or RewardType.PremiumCurrency ? $"{reward.Value}x" : reward.GetAmountString();
        // The switch binds tighter than the plus, so it picks the file name alone. Kinds not
        // listed use their enum name, so renaming such a member needs a sprite of the new name.
        image.Sprite = Art.Find("Sprites/" + reward.Identifier switch
        {
            RewardType.StartDynamite => "NoColorDynamite",
            RewardType.StartColorBang => "RandomColorBomb",
            RewardType.StartCrossColorChangerAndColorBomb => "RandomCrossColorChanger",
            var kind => kind.ToString(),
        });
    }
}
