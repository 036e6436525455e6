namespace Vostrel.Engine.Interface;

/// <summary>How one kind of button looks; makes such buttons.</summary>
public sealed record ButtonLook
{
    public Sprite? Sprite { get; init; }

    public StateSprites? Sprites { get; init; }

    public StateColors? Colors { get; init; }

    public TextStyle Text { get; init; } = TextStyle.Plain;

    /// <summary>Size of the text as a part of the button's height.</summary>
    public float TextShare { get; init; } = 0.5f;

    public TextStyle? DisabledText { get; init; }

    /// <summary>How clearly icons are seen on a button that is switched off.</summary>
    public float DisabledAlpha { get; init; } = 1;

    /// <summary>From the edges of the sprite to the face that carries text and icons.</summary>
    public Margins Edges { get; init; }

    /// <summary>How far the face gives way while the button is pressed.</summary>
    public float PressDepth { get; init; }

    /// <param name="parent">What it lies on.</param>
    /// <param name="name">The name of its node.</param>
    /// <param name="size">With its edges.</param>
    /// <param name="text">Without one it has no <see cref="Button.Caption"/>, but room for an icon.</param>
    public Button Build(Node parent, string name, Vector2 size, string? text = null)
    {
        var node = new UiNode(name, parent) { Size = size };
        node.Add(new Image(Sprite));
        var face = new UiNode("face", node).Stretch(Edges.Left, Edges.Bottom, Edges.Right, Edges.Top);
        var button = new Button { Sprites = Sprites, Colors = Colors, Face = face, PressDepth = PressDepth };
        if (text != null)
        {
            AddText(button, face, text, size.Y * TextShare);
        }

        if (DisabledAlpha < 1)
        {
            var alpha = face.Add<GroupAlpha>();
            button.StateChanged += (state, _) => alpha.Alpha = state == ControlState.Disabled ? DisabledAlpha : 1;
        }

        return node.Add(button);
    }

    private void AddText(Button button, UiNode face, string text, float size)
    {
        var style = Text with { Size = size };
        var label = new UiNode("text", face).Stretch(size / 4, 0, size / 4, 0).Add(new Label { Text = text, Style = style, SmallestSize = size * 0.45f, Wraps = false });
        button.Caption = label;
        if (DisabledText != null)
        {
            var disabledStyle = DisabledText with { Size = size };
            button.StateChanged += (state, _) => label.Style = state == ControlState.Disabled ? disabledStyle : style;
        }
    }
}
