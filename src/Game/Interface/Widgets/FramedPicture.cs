namespace Pelorin.UI;

/// <summary>A picture from a server, of any shape, with the white edge of a photo.</summary>
public sealed class FramedPicture
{
    private const float Edge = 12;

    private readonly UiNode node;
    private readonly Image ground;
    private readonly Image picture;
    private readonly Vector2 largest;

    /// <param name="section">The part of a popup that it stands in.</param>
    /// <param name="largest">It fills one of the two.</param>
    public FramedPicture(PopupSection section, Vector2 largest)
    {
        this.largest = largest;
        node = new UiNode("photo", section.Card);
        ground = new UiNode("ground", node).Stretch(Edge).Add(new Image(Sprite.Solid));
        picture = new UiNode("picture", node).Stretch(Edge).Add(new Image());
        new UiNode("edge", node).Stretch().Add(new Image(Art.Find("interface/panels/photo")));
    }

    /// <param name="sprite">Nothing is left of the photo where there is none, and no colour either.</param>
    /// <param name="color">Seen where the picture is see-through.</param>
    public void Show(Sprite? sprite, Color? color = null)
    {
        node.Active = sprite != null || color != null;
        picture.Sprite = sprite;
        picture.Node.Active = sprite != null;
        ground.Color = color ?? Color.White;
        var shape = sprite?.Size ?? new(4, 3);
        node.Size = shape * Math.Min(largest.X / shape.X, largest.Y / shape.Y);
    }
}
