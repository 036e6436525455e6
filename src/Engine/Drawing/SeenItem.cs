using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Something that lies within the picture.</summary>
/// <param name="item">Its entry in the sorted list.</param>
/// <param name="view">How its canvas lies on the screen.</param>
internal struct SeenItem(in DrawnItem item, View view)
{
    public DrawnItem Item { get; } = item;

    public readonly Drawable Drawable => Item.Drawable;

    /// <summary>From the world to the picture that it is drawn in.</summary>
    public Matrix3x2 ToPixels { get; private set; }

    /// <summary>Another number for each look, also for what its clips, masks and groups make of it.</summary>
    public int Look { get; private set; }

    /// <summary>Where in the picture there is anything of it to see.</summary>
    public SKRectI Pixels { get; private set; }

    private readonly float Opacity => Drawable.Alpha * Drawable.Tint.A * (Item.Group?.Total ?? 1);

    public void Measure(int pictureHeight, ReadOnlySpan<SpriteMask> masks)
    {
        ToPixels = view.ToPixels(pictureHeight);
        try
        {
            Look = HashCode.Combine(ToPixels, Drawable.Look, Drawable.Masking, Item.Group?.Total, Item.Clip?.Look);
            foreach (var mask in masks)
            {
                Look = HashCode.Combine(Look, mask.Look);
            }

            Pixels = Opacity > 0 ? PixelsOf(Drawable.SeenBounds.TransformedBounds(ToPixels)) : default;
        }
        catch (Exception exception)
        {
            Drawable.ReportFault(exception);
            Pixels = default;
        }
    }

    /// <summary>One more on each side, for soft edges.</summary>
    private static SKRectI PixelsOf(Rectangle area) => area.Width <= 0 || area.Height <= 0
        ? default
        : new((int)MathF.Floor(area.Min.X) - 1, (int)MathF.Floor(area.Min.Y) - 1, (int)MathF.Ceiling(area.Max.X) + 1, (int)MathF.Ceiling(area.Max.Y) + 1);
}
