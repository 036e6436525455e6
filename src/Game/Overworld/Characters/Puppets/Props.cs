using Vostrel.Engine.Drawing;

namespace Pelorin.Overworld;

/// <summary>Things to be carried, such as "watering-can". They are drawn as large as people are, and held at their pivots.</summary>
public static class Props
{
    public const string Folder = "props";

    /// <summary>For a bone of a character. In hands things stay upright; what hangs at the chest is held with both arms.</summary>
    public static Node Build(string name)
    {
        var prop = new Node(name);
        prop.Add(new SpriteView { Sprite = Art.Find(Folder + "/" + name) });
        return prop;
    }
}
