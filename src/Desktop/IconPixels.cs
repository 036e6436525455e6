/*
 * Cuts a sprite out of its texture and scales it to a bitmap in the caller's colour order, which
 * the caller has to dispose of.
 */
using SkiaSharp;
using Vostrel.Engine.Drawing;

namespace Pelorin.Desktop;

/// <summary>Pictures of the game as the system wants them.</summary>
internal static class IconPixels
{
    private const int Side = 128;

    public static SKBitmap Of(Sprite icon, SKColorType order)
    {
        var (min, size) = (icon.Pixels.Min, icon.Pixels.Size);
        using var picture = icon.Texture.Image.Subset(SKRectI.Create((int)min.X, (int)min.Y, (int)size.X, (int)size.Y));
        var pixels = new SKBitmap(new SKImageInfo(Side, Side, order, SKAlphaType.Unpremul));
        using var target = pixels.PeekPixels();
        // Fills the whole square, so a sprite of 256 x 128 is squeezed to half its width.
        picture.ScalePixels(target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return pixels;
    }
}
