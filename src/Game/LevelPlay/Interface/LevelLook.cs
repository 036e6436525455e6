namespace Pelorin.BubbleMinigame;

/// <summary>What the parts of the level's interface have in common: where they stand, and how their numbers look.</summary>
internal static class LevelLook
{
    private const float BadgeSize = 60;

    /// <summary>Numbers on cream.</summary>
    public static readonly TextStyle Counter = new()
    {
        Size = 56,
        BottomColor = Color.FromHex("#FFF0C8"),
        Outline = Looks.OnCream,
        OutlineWidth = 0.16f,
    };

    /// <summary>Small words and numbers on a pill.</summary>
    public static readonly TextStyle Pill = new() { Size = 34, Color = Looks.OnCream };

    /// <summary>A part of the header or footer, by its middle counted from the upper left corner of its parent.</summary>
    public static UiNode Place(Node parent, string name, float x, float y, float width, float height)
    {
        var node = new UiNode(name, parent) { Size = new(width, height) };
        node.AnchorTo(0, 1).AnchoredPosition = new(x, -y);
        return node;
    }

    public static Image PlaceImage(Node parent, string picture, float x, float y, float width, float height) =>
        Place(parent, picture[(picture.LastIndexOf('/') + 1)..], x, y, width, height).Add(new Image(Art.Find(picture)));

    public static Label PlacePill(Node parent, float x, float y, float width, float height = 46)
    {
        var pill = PlaceImage(parent, "interface/panels/pill", x, y, width, height);
        return new UiNode("text", pill.Node).Stretch(14, 0, 14, 0).Add(new Label { Style = Pill, SmallestSize = 18, Wraps = false });
    }

    /// <summary>A coloured dot for a number or an icon, on the corner of something larger.</summary>
    public static UiNode PlaceBadge(Node parent, ButtonColor color, float x, float y, float diameter)
    {
        var badge = PlaceImage(parent, $"interface/badges/{color.ToString().ToLowerInvariant()}", x, y, BadgeSize, BadgeSize).Node;
        badge.LocalScale = new(diameter / BadgeSize);
        return (UiNode)badge;
    }

    public static Label AddNumber(UiNode badge, ButtonColor color)
    {
        var style = Counter with { Size = 33, BottomColor = null, Outline = Looks.OutlineOf(color) };
        return new UiNode("number", badge).Stretch(8, 3, 8, 3).Add(new Label { Style = style, SmallestSize = 18, Wraps = false });
    }
}
