namespace Pelorin.UI;

/// <summary>A picture that hides all of its parent, whatever the shape of the window, and keeps its own.</summary>
public static class FullPicture
{
    public static Image Build(Node parent, string name, Sprite? sprite)
    {
        var node = new UiNode(name, parent);
        node.Add(new AspectFitter { Mode = AspectMode.AroundParent, Ratio = sprite == null ? 1 : sprite.Size.X / sprite.Size.Y });
        return node.Add(new Image(sprite));
    }
}
