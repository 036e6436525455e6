namespace Pelorin.BubbleMinigame;

/// <summary>A booster while it is at work over the board.</summary>
internal static class BoosterPicture
{
    /// <summary>In front of everything else, and hidden until it is used.</summary>
    public static Node Build(Node parent, string name)
    {
        var node = new Node(name, parent) { Active = false };
        node.Add(new SpriteView { Layer = Layer.FlyingObjective, Order = 10, Sprite = Art.Find("level/boosters/" + name) });
        return node;
    }

    public static void ShowAt(this Node picture, Vector2 place, float size)
    {
        picture.Position = place;
        picture.LocalScale = new(size);
        picture.LocalRotation = 0;
        picture.Active = true;
    }
}
