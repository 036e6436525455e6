namespace Vostrel.Engine.Interface;

/// <summary>The part of a drawable that takes taps. Whether it is drawn there, and how opaque, does not matter.</summary>
public abstract class TapArea
{
    /// <summary>All of a node's rectangle, or of what a sprite in the world covers.</summary>
    public static readonly TapArea Whole = new WholeArea();

    internal abstract bool Contains(Drawable drawable, Vector2 world);

    private sealed class WholeArea : TapArea
    {
        internal override bool Contains(Drawable drawable, Vector2 world) =>
            drawable.Node is UiNode node ? node.Contains(world) : drawable.Bounds.Contains(world);
    }
}
