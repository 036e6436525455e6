namespace Vostrel.Engine.Drawing;

/// <summary>A sprite in the world, held at its pivot by the node.</summary>
public sealed class SpriteView : Picture
{
    /// <summary>In units of the world; the sprite's own size where none is set. Borders keep their width.</summary>
    public Vector2? Size { get; set; }

    protected override Rectangle Area
    {
        get
        {
            var size = Size ?? ShownSprite!.Size / Sprite.UnitsPerWorldUnit;
            return new(-ShownSprite!.Pivot * size, size);
        }
    }

    protected override float UnitScale => 1 / Sprite.UnitsPerWorldUnit;

    protected override Vector2 FlipCenter => Vector2.Zero;
}
