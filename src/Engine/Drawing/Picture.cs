namespace Vostrel.Engine.Drawing;

/// <summary>Shows a sprite. To have none is normal: then there is nothing to see.</summary>
public abstract class Picture : Drawable
{
    public Sprite? Sprite { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>1 shows all colours, 0 only greys.</summary>
    public float Saturation { get; set; } = 1;

    /// <summary>How far each point is smeared, in units of the sprite.</summary>
    public float Blur { get; set; }

    public override Rectangle Bounds => Sprite is { } sprite
        ? Area.Expand((sprite.Overhang + 2 * Blur) * UnitScale).TransformedBounds(Mirrored)
        : new(Node.Position, Vector2.Zero);

    /// <summary>What the sprite fills, in the node's own space.</summary>
    protected abstract Rectangle Area { get; }

    /// <summary>Size of a unit of the sprite in the node's own space.</summary>
    protected abstract float UnitScale { get; }

    /// <summary>The point that stays in place when the picture is mirrored.</summary>
    protected abstract Vector2 FlipCenter { get; }

    private Matrix3x2 Mirrored => FlipX || FlipY
        ? Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, FlipCenter) * Node.ToWorld
        : Node.ToWorld;

    /// <summary>What is seen at a point of the world, without the tint.</summary>
    public Color ColorAt(Vector2 worldPoint)
    {
        var area = Area;
        return Sprite != null && Matrix3x2.Invert(Mirrored, out var toLocal)
            ? Sprite.ColorAt((Vector2.Transform(worldPoint, toLocal) - area.Min) / area.Size * Sprite.Size)
            : Color.Clear;
    }

    public override void Draw(Painter painter)
    {
        if (Sprite == null)
        {
            return;
        }

        var sprite = Blur > 0 ? painter.Blurred(Sprite, Blur) : Sprite;
        painter.Draw(sprite, Area, UnitScale, Mirrored, Color, Saturation);
    }
}
