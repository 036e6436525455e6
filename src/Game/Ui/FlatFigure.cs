using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Interface;

namespace Pelorin.UI;

/// <summary>Puts a figure together from its parts, which share one frame and turn about their joints.</summary>
public static class FlatFigure
{
    /// <summary>Each part becomes a child with the name of its picture, such as "tail"; later ones lie in front.</summary>
    public static UiNode Build(AssetLibrary assets, Node parent, string folder, params ReadOnlySpan<string> parts)
    {
        var frame = new UiNode(folder, parent);
        foreach (var part in parts)
        {
            if (assets.Get<Sprite>(folder, part) is { } sprite)
            {
                frame.Size = sprite.Size;
                var node = new UiNode(part, frame) { Pivot = sprite.Pivot, Size = sprite.Size };
                node.AnchorTo(sprite.Pivot.X, sprite.Pivot.Y).AnchoredPosition = Vector2.Zero;
                node.Add(new Image(sprite));
            }
        }

        return frame;
    }
}
