namespace Vostrel.Engine.Animations;

/// <summary>What clips move besides the values that tweens move as well.</summary>
internal static class ClipProperties
{
    /// <summary>Seen from the anchors where there are any, so that it holds when the parent changes its size.</summary>
    public static readonly Property<Node, float> PlaceX = new(
        n => ReadPlace(n).X, (n, value) => WritePlace(n, ReadPlace(n) with { X = value }));

    public static readonly Property<Node, float> PlaceY = new(
        n => ReadPlace(n).Y, (n, value) => WritePlace(n, ReadPlace(n) with { Y = value }));

    public static readonly Property<Node, bool> Active = new(n => n.Active, (n, value) => n.Active = value);

    public static readonly Property<Picture, Sprite?> Sprite = new(p => p.Sprite, (p, value) => p.Sprite = value);

    private static Vector2 ReadPlace(Node node) => node is UiNode ui ? ui.AnchoredPosition : node.LocalPosition;

    private static void WritePlace(Node node, Vector2 place)
    {
        if (node is UiNode ui)
        {
            ui.AnchoredPosition = place;
        }
        else
        {
            node.LocalPosition = place;
        }
    }
}
