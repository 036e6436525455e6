using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Interface;

/// <summary>The part of a drawable that takes taps. Whether it is drawn there, and how opaque, does not matter.</summary>
public abstract class TapArea
{
    /// <summary>All of a node's rectangle, or of what a sprite in the world covers.</summary>
    public static readonly TapArea Whole = new WholeArea();

    /// <summary>Only where the sprite is at least half opaque.</summary>
    public static readonly TapArea Pixels = new PixelArea();

    internal abstract bool Contains(Drawable drawable, Vector2 world);

    private sealed class PixelArea : TapArea
    {
        internal override bool Contains(Drawable drawable, Vector2 world) =>
            drawable is Picture picture && picture.ColorAt(world).A >= 0.5f;
    }

    private sealed class WholeArea : TapArea
    {
        internal override bool Contains(Drawable drawable, Vector2 world) =>
            drawable.Node is UiNode node ? node.Contains(world) : drawable.Bounds.Contains(world);
    }
}
