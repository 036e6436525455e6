namespace Vostrel.Engine.Drawing;

/// <summary>Shows a sprite. To have none is normal: then there is nothing to see.</summary>
public abstract class Picture : Drawable
{
    public Sprite? Sprite { get; set; }

    /// <summary>Shown instead while there is one, such as another look of the same thing.</summary>
    public Sprite? OverrideSprite { get; set; }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    /// <summary>1 shows all colours, 0 only greys.</summary>
    public float Saturation { get; set; } = 1;

    /// <summary>How far each point is smeared, in units of the sprite.</summary>
    public float Blur { get; set; }

    /// <summary>A control's own, for the state that it is in.</summary>
    internal Sprite? StateSprite { get; set; }

    protected Sprite? ShownSprite => StateSprite ?? OverrideSprite ?? Sprite;

    public override Rectangle Bounds => ShownSprite is { } sprite
        ? Area.Expand((sprite.Overhang + 3 * Blur) * UnitScale).TransformedBounds(Mirrored)
        : new(Node.Position, Vector2.Zero);

    protected internal override int Look => ShownSprite == null
        ? base.Look
        : HashCode.Combine(base.Look, ShownSprite, FlipX, FlipY, Saturation, Blur, Area);

    internal override Rectangle SeenBounds
    {
        get
        {
            if (ShownSprite is not { HasBorder: false } sprite || Blur > 0)
            {
                return Bounds;
            }

            var (area, unit) = (Area, Area.Size / sprite.Size);
            return new Rectangle(area.Min + sprite.Trimmed.Min * unit, sprite.Trimmed.Size * unit).TransformedBounds(Mirrored);
        }
    }

    internal override Texture? Texture => ShownSprite?.Texture;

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
        if (ShownSprite is not { } sprite || !Matrix3x2.Invert(Mirrored, out var toLocal))
        {
            return Color.Clear;
        }

        var area = Area;
        return sprite.ColorAt((Vector2.Transform(worldPoint, toLocal) - area.Min) / area.Size * sprite.Size);
    }

    internal Rectangle HaloBounds(float width) => ShownSprite == null ? Bounds : Area.Expand(3 * width * UnitScale).TransformedBounds(Mirrored);

    internal void DrawHalo(Painter painter, float width, Color color)
    {
        if (ShownSprite is { } sprite)
        {
            painter.DrawHalo(sprite, width, Area, UnitScale, Mirrored, color);
        }
    }

    public override void Draw(Painter painter)
    {
        if (ShownSprite is not { } sprite)
        {
            return;
        }

        if (Blur > 0)
        {
            painter.DrawBlurred(sprite, Blur, Area, UnitScale, Mirrored, ShownColor, Saturation);
        }
        else
        {
            painter.Draw(sprite, Area, UnitScale, Mirrored, ShownColor, Saturation);
        }
    }
}
