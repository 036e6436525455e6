namespace Vostrel.Engine.Interface;

/// <summary>Something that catches taps and lies under a point.</summary>
public readonly record struct Hit(Drawable Drawable, Canvas? Canvas)
{
    public Node Node => Drawable.Node;

    /// <summary>Part of the interface, not an object of the scene.</summary>
    public bool IsInterface => Node is UiNode;

    internal View? View => Canvas?.View ?? Camera.Main?.View;
}
