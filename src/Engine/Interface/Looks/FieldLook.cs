/*
 * Builds an input field out of nodes: a box picture, a clipped window inside its edges, and in
 * that window the placeholder and the written text, one over the other. Both labels share style
 * and alignment, so that hint and text begin in the same place. The InputField comes last, because
 * it is handed the label, placeholder and caret made before it.
 */
namespace Vostrel.Engine.Interface;

/// <summary>How a field to write in looks; makes such fields.</summary>
public sealed record FieldLook
{
    private const float CaretWidth = 4;

    public Sprite? Box { get; init; }

    public StateSprites? Sprites { get; init; }

    public StateColors? Colors { get; init; }

    public TextStyle Text { get; init; } = TextStyle.Plain;

    public float PlaceholderAlpha { get; init; } = 0.45f;

    public Margins Edges { get; init; }

    /// <summary>0 writes from the left, 0.5 in the middle.</summary>
    public float Alignment { get; init; }

    public InputField Build(Node parent, string name, Vector2 size, string placeholder = "")
    {
        var node = new UiNode(name, parent) { Size = size };
        node.Add(new Image(Box));
        var window = new UiNode("window", node).Stretch(Edges.Left, Edges.Bottom, Edges.Right, Edges.Top);
        window.Add<ClipArea>();
        var hint = new UiNode("placeholder", window).Stretch().Add(new Label { Text = placeholder, Style = Text, Wraps = false });
        var label = new UiNode("text", window).Stretch().Add(new Label { Style = Text });
        // A child of the label's node, so it is placed relative to the text; text of size 40 gives
        // a height of 44.
        var caret = new UiNode("caret", label.Node) { Size = new(CaretWidth, Text.Size * 1.1f) };
        hint.Alpha = PlaceholderAlpha;
        hint.Alignment = label.Alignment = new(Alignment, 0.5f);
        return node.Add(new InputField
        {
            Label = label,
            Placeholder = hint,
            Caret = caret.Add(new Image(Sprite.Solid) { Color = Text.Color }),
            Sprites = Sprites,
            Colors = Colors,
        });
    }
}
