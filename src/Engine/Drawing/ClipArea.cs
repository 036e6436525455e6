namespace Vostrel.Engine.Drawing;

/// <summary>Shows what lies on its node and below only within the node's rectangle, as a list that scrolls needs it.</summary>
public sealed class ClipArea : Component
{
    /// <summary>The next one further up, which cuts as well.</summary>
    internal ClipArea? Outer { get; set; }

    internal Rectangle Rectangle => ((UiNode)Node).Rectangle;

    internal int Look => HashCode.Combine(Rectangle, Node.ToWorld, Outer?.Look);

    /// <summary>Whether a point of the world is left by this and all outer ones.</summary>
    public bool Shows(Vector2 worldPoint) =>
        ((UiNode)Node).Contains(worldPoint) && (Outer == null || Outer.Shows(worldPoint));

    /// <summary>False for what surely lies outside and need not be drawn.</summary>
    internal bool MayShow(Rectangle bounds) =>
        ((UiNode)Node).WorldBounds.Overlaps(bounds) && (Outer == null || Outer.MayShow(bounds));
}
