/*
 * Gives the editor panels one way to place nodes and one look for texts, fields and buttons. Text,
 * Field and Button each make their own node through Place, so all of them take coordinates that
 * grow to the right and downwards. Heights are fixed here for fields and buttons; callers choose
 * the widths.
 */
namespace Pelorin.LevelEditor;

/// <summary>What the parts of the editor are made of.</summary>
internal static class EditorLook
{
    public const float TileSize = 114;
    public const float Gap = 14;
    public const float Margin = 32;

    private static readonly TextStyle Heading = new() { Size = 28, Weight = FontWeight.ExtraBold, Color = Looks.Accent };
    private static readonly TextStyle Plain = new() { Size = 30, Weight = FontWeight.SemiBold, Color = Looks.OnCream };

    /// <summary>By its upper left corner, counted from that of the parent.</summary>
    public static UiNode Place(Node parent, string name, Vector2 place, Vector2 size)
    {
        var node = new UiNode(name, parent) { Pivot = new(0, 1), Size = size };
        // Anchored positions grow upwards, so y is negated: a place of (10, 20) becomes (10, -20).
        // GridService.Update counts on this sign when it lines up the camera.
        node.AnchorTo(0, 1).AnchoredPosition = new(place.X, -place.Y);
        return node;
    }

    /// <summary>
    /// The label starts with the plain style and then has it replaced by the heading.
    /// </summary>
    public static void Title(Node parent, string text, float x, float y) => Text(parent, text, x, y, 500).Style = Heading;

    public static Label Text(Node parent, string text, float x, float y, float width, float height = 40) =>
        Place(parent, "text", new(x, y), new(width, height)).Add(new Label { Text = text, Style = Plain, Alignment = new(0, 0.5f), SmallestSize = 20, Wraps = false });

    /// <summary>Tells when the writing is over.</summary>
    public static InputField Field(Node parent, string name, float x, float y, float width, Action<string> written, bool digitsOnly = false)
    {
        var look = new Looks(Runtime.Current.Platform.Assets).Field;
        // Narrow fields get smaller text, thinner edges and centred writing, so that a short
        // number still fits.
        look = width < 120
            ? look with { Text = look.Text with { Size = 28 }, Edges = new(8, 4, 8, 4), Alignment = 0.5f }
            : look with { Text = look.Text with { Size = 32 }, Edges = new(18, 4, 18, 4) };
        var field = look.Build(Place(parent, name, new(x, y), new(width, 66)), "field", new(width, 66));
        // One flag sets both: a field for digits also begins anew.
        field.DigitsOnly = field.BeginsAnew = digitsOnly;
        field.EditingEnded += written;
        return field;
    }

    public static Button Button(Node parent, string text, float x, float y, float width, ButtonColor color, Action clicked)
    {
        var size = new Vector2(width, 92);
        var button = new Looks(Runtime.Current.Platform.Assets).Button(color).Build(Place(parent, text, new(x, y), size), "button", size, text);
        button.Clicked += clicked;
        return button;
    }
}
