namespace Vostrel.Engine.Drawing;

/// <summary>
/// Its shape cuts those drawables of the same canvas or group that ask for it with <see cref="Drawable.Masking"/>.
/// Within a range, only those in front of the back order and not in front of the front order.
/// </summary>
public sealed class SpriteMask : Component
{
    private SortingRange? range;

    public Sprite? Sprite { get; set; }

    /// <summary>All of them where none is set.</summary>
    public SortingRange? Range
    {
        get => range;
        set
        {
            range = value;
            OrderVersion.Increase();
        }
    }

    internal int Look => HashCode.Combine(Sprite, Node.ToWorld, (Node as UiNode)?.Rectangle);

    internal void Draw(Painter painter)
    {
        if (Sprite == null)
        {
            return;
        }

        if (Node is UiNode sheet)
        {
            painter.Draw(Sprite, sheet.Rectangle, 1, Node.ToWorld, Color.White);
        }
        else
        {
            painter.Draw(Sprite, Matrix3x2.CreateScale(1 / Sprite.UnitsPerWorldUnit) * Node.ToWorld, Color.White);
        }
    }
}
