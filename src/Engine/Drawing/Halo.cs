namespace Vostrel.Engine.Drawing;

/// <summary>Soft light around a picture, in its shape. It lies behind the picture and follows whatever that shows.</summary>
public sealed class Halo(Picture picture) : Drawable
{
    /// <summary>How far it shines, in units of the sprite.</summary>
    public float Width { get; set; } = 20;

    public override Rectangle Bounds => picture.HaloBounds(Width);

    protected internal override int Look => HashCode.Combine(base.Look, picture.Look, picture.IsActive, Width);

    public override void Draw(Painter painter)
    {
        if (picture.IsActive)
        {
            picture.DrawHalo(painter, Width, ShownColor);
        }
    }
}
