namespace Vostrel.Engine.Drawing;

/// <summary>
/// A component that shows something. All active ones are sorted into one list: layer, order, place in the tree.
/// On a <see cref="Interface.UiNode"/> below a canvas, layer and order come from the canvas.
/// </summary>
[Tracked]
public abstract class Drawable : Component
{
    public Layer Layer { get; set; }

    public int Order { get; set; }

    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }
}
