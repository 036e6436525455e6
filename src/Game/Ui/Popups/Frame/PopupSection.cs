using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

/// <summary>A part of a popup that takes texts, pictures and buttons, one after the other.</summary>
public class PopupSection
{
    private const float ButtonHeight = 150;

    protected internal PopupSection(UiNode card) => Card = card;

    public UiNode Card { get; }

    public Looks Looks { get; } = new(Runtime.Current.Platform.Assets);

    /// <summary>Runs over as many lines as it needs.</summary>
    public Label AddText(float size = 44, FontWeight weight = FontWeight.Bold)
    {
        var node = new UiNode("text", Card);
        node.Add(new LayoutElement { FlexibleWidth = 1 });
        return node.Add(new Label { Style = new() { Size = size, Weight = weight, Color = Looks.OnCream } });
    }

    /// <summary>One of the family of buttons. It is as wide as its share of the row, or as the width that is given.</summary>
    public PLButton AddButton(ButtonColor color, Action clicked, float? width = null)
    {
        var button = Looks.Button(color).Build(Card, color.ToString().ToLowerInvariant(), new(width ?? 480, ButtonHeight), "");
        button.Clicked += clicked;
        return PLButton.AddTo(button);
    }

    public Image AddPicture(Sprite? sprite, Vector2 size)
    {
        var node = new UiNode("picture", Card) { Size = size };
        return node.Add(new Image(sprite) { KeepsAspect = true });
    }

    /// <summary>Things side by side.</summary>
    public PopupSection AddRow(float spacing = 32)
    {
        var row = new UiNode("row", Card);
        row.Add(new HorizontalGroup { Spacing = spacing, Alignment = new(0.5f) });
        return new(row);
    }

    /// <summary>A tray sunk into the card.</summary>
    public PopupSection AddInset(float spacing = 24)
    {
        var inset = new UiNode("inset", Card);
        inset.Add(new Image(Find("panels/inset")));
        inset.Add(new LayoutElement { FlexibleWidth = 1 });
        inset.Add(new VerticalGroup { Spacing = spacing, Margins = new(36), Alignment = new(0.5f, 1) });
        return new(inset);
    }

    protected static Sprite? Find(string name) => Runtime.Current.Platform.Assets.Get<Sprite>("interface", name);
}
