namespace Pelorin.LevelEditor;

/// <summary>A picture, or a few words, that can be clicked. The chosen one wears the game's ring.</summary>
public sealed class Tile : Button
{
    private static readonly TextStyle Words = new() { Size = 30, Weight = FontWeight.Bold, Color = Looks.OnCream };
    private static readonly TextStyle Numbers = new() { Size = 30, Outline = Looks.OnCream };

    private Image picture = null!;
    private Label caption = null!;
    private Node ring = null!;
    private GroupAlpha alpha = null!;

    public bool IsChosen
    {
        get => ring.Active;
        set => ring.Active = value;
    }

    /// <summary>Pale ones are left out of the level.</summary>
    public bool IsPale
    {
        set => alpha.Alpha = value ? 0.35f : 1;
    }

    public Sprite? Picture
    {
        get => picture.Sprite;
        set => picture.Sprite = value;
    }

    public string Text
    {
        set => caption.Text = value;
    }

    /// <summary>Lays another one over the picture.</summary>
    public void AddPicture(string name) => new UiNode("over", picture.Node).Stretch().Add(new Image(Art.Find(name)) { KeepsAspect = true });

    public void AlignLeft() => caption.Alignment = new(0, 0.5f);

    /// <param name="parent">What it lies on.</param>
    /// <param name="name">The name of its node.</param>
    /// <param name="place">Its upper left corner, counted from that of the parent.</param>
    /// <param name="size">Width and height.</param>
    /// <param name="picture">None for words.</param>
    /// <param name="clicked">What a click does.</param>
    public static Tile Build(Node parent, string name, Vector2 place, Vector2 size, Sprite? picture, Action clicked)
    {
        var node = EditorLook.Place(parent, name, place, size);
        node.Add(new Image(Art.Find("interface/panels/inset")));
        var face = new UiNode("face", node).Stretch(12, picture == null ? 6 : 12, 12, picture == null ? 6 : 12);
        var ring = new UiNode("ring", node).Stretch(-12);
        ring.Add(new Image(Art.Find("interface/focus")));
        ring.Active = false;
        var tile = new Tile
        {
            Colors = new() { Highlighted = Color.FromHex("#FFE9B0"), Pressed = Color.FromHex("#E9C98A") },
            picture = face.Add(new Image(picture) { KeepsAspect = true }),
            caption = new UiNode("text", face).Stretch().Add(new Label { Style = picture == null ? Words : Numbers, SmallestSize = 13, Wraps = false }),
            ring = ring,
            alpha = face.Add<GroupAlpha>(),
        };
        if (picture != null)
        {
            tile.caption.Alignment = new(1, 0);
        }

        tile.Clicked += clicked;
        return node.Add(tile);
    }
}
