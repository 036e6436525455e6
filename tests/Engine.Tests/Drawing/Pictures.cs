/*
 * Paints sprites into memory bitmaps and offers a drawable that shows one of them. Patch scales by
 * a hundredth both in its bounds and when it draws, so the default sprite of 100 by 100 pixels
 * covers one world unit before its node's transform applies.
 */
using SkiaSharp;
using Vostrel.Engine.Drawing;

namespace Vostrel.Engine.Tests.Drawing;

/// <summary>Sprites made in code, so that tests need no files.</summary>
internal static class Pictures
{
    /// <summary>One colour on the left half, another on the right.</summary>
    public static Sprite Halves(SKColor left, SKColor right, int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        using (var canvas = new SKCanvas(bitmap))
        using (var paint = new SKPaint { Color = right })
        {
            // Clear floods the whole bitmap with the left colour, then the rectangle covers the
            // right half: with a width of 300 it starts at 150.
            canvas.Clear(left);
            canvas.DrawRect(width / 2f, 0, width / 2f, height, paint);
        }

        return new Sprite
        {
            Name = "halves",
            Texture = new Texture(SKImage.FromBitmap(bitmap)),
            Pixels = new(0, 0, width, height),
            Size = new(width, height),
            Trimmed = new(0, 0, width, height),
        };
    }

    public static Sprite Plain(int width = 100, int height = 100) => Halves(SKColors.White, SKColors.White, width, height);
}

internal sealed class Patch(Sprite sprite) : Drawable
{
    /// <summary>
    /// Must keep the same scale as Draw, or the bounds no longer match what is painted.
    /// </summary>
    public override Rectangle Bounds => Rectangle.Around(Vector2.Zero, sprite.Size / 100).TransformedBounds(Node.ToWorld);

    public override void Draw(Painter painter) => painter.Draw(sprite, Matrix3x2.CreateScale(0.01f) * Node.ToWorld, Color);
}
