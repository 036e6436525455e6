using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Draws a sprite in nine pieces: the corners keep their size, the rest is stretched between them.</summary>
internal static class NineSlice
{
    /// <summary>The canvas has units of the size of the texture's pixels, and its origin at the top left corner.</summary>
    public static void Draw(SKCanvas canvas, Sprite sprite, Vector2 size, SKPaint paint)
    {
        var pixelsPerUnit = sprite.Pixels.Size / sprite.Trimmed.Size;
        var (left, bottom, right, top) = (sprite.Border.X, sprite.Border.Y, sprite.Border.Z, sprite.Border.W);
        var cutAway = sprite.Size - sprite.Trimmed.Max;
        var columns = new Cuts(sprite.Pixels.Width, size.X, (left - sprite.Trimmed.Min.X) * pixelsPerUnit.X, (right - cutAway.X) * pixelsPerUnit.X);
        var rows = new Cuts(sprite.Pixels.Height, size.Y, (top - cutAway.Y) * pixelsPerUnit.Y, (bottom - sprite.Trimmed.Min.Y) * pixelsPerUnit.Y);
        var corner = sprite.Pixels.Min;
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                var (x, y) = (columns[column], rows[row]);
                if (x.TargetEnd > x.Target && y.TargetEnd > y.Target)
                {
                    var source = new SKRect(corner.X + x.Source, corner.Y + y.Source, corner.X + x.SourceEnd, corner.Y + y.SourceEnd);
                    var target = new SKRect(x.Target, y.Target, x.TargetEnd, y.TargetEnd);
                    canvas.DrawImage(sprite.Texture.Image, source, target, Painter.Sampling, paint);
                }
            }
        }
    }

    /// <summary>
    /// Three pieces of a length, in the texture and where they are drawn. The middle one has at least a pixel; it is read
    /// from the middles of its outer pixels, so that stretching does not smear the borders into it, and never pressed together,
    /// which would blend in what lies around it in the texture.
    /// </summary>
    private readonly struct Cuts(float source, float target, float startBorder, float endBorder)
    {
        private const float HalfPixel = 0.499f;

        private readonly float start = Math.Clamp(MathF.Round(startBorder), 0, source - 1);

        private float End => Math.Clamp(MathF.Round(endBorder), 0, source - start - 1);

        /// <summary>What the middle of the texture has too much, at each of its ends.</summary>
        private float Spare => Math.Clamp((source - target) / 2, 0, (source - start - End) / 2 - HalfPixel);

        public Piece this[int piece] => piece switch
        {
            0 => new(0, start, 0, start),
            1 => new(start + HalfPixel + Spare, source - End - HalfPixel - Spare, start, target - End),
            _ => new(source - End, source, target - End, target),
        };
    }

    private readonly record struct Piece(float Source, float SourceEnd, float Target, float TargetEnd);
}
