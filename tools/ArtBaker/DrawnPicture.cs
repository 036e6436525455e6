using SkiaSharp;
using Svg.Skia;

namespace Pelorin.ArtBaker;

/// <summary>The visible pixels of a picture and where they lie within it.</summary>
/// <param name="Pixels">Cut down to what can be seen.</param>
/// <param name="Left">Pixels from the picture's left edge; negative where something hangs over.</param>
/// <param name="Top">Pixels from the picture's top edge.</param>
internal sealed record DrawnPicture(SKBitmap Pixels, int Left, int Top)
{
    /// <summary>Weaker traces, such as the far ends of a blur, cannot be seen and are cut off.</summary>
    private const byte FaintestAlpha = 2;

    public static DrawnPicture Draw(Picture picture, float scale)
    {
        using var svg = new SKSvg();
        var drawing = svg.FromSvg(picture.ToSvg())
            ?? throw new Fault(picture.File, 1, "nothing could be drawn");

        var margin = (int)MathF.Ceiling(picture.Margin * scale);
        var width = (int)MathF.Ceiling(picture.Size.Width * scale) + 2 * margin;
        var height = (int)MathF.Ceiling(picture.Size.Height * scale) + 2 * margin;
        using var all = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(all))
        {
            canvas.Clear();
            canvas.Translate(margin - picture.Margin * scale, margin - picture.Margin * scale);
            canvas.Scale(scale);
            using var paint = (picture.Settings.Cutout ?? Cutout.None).MakePaint(scale);
            canvas.DrawPicture(drawing, paint);
        }

        var seen = FindVisible(all);
        if (seen.IsEmpty)
        {
            throw new Fault(picture.File, 1, "the picture is empty");
        }

        if (margin > 0 && (seen.Left == 0 || seen.Top == 0 || seen.Right == width || seen.Bottom == height))
        {
            throw new Fault(picture.File, 1, $"the picture hangs over by more than {picture.Margin} units");
        }

        var cut = new SKBitmap(all.Info.WithSize(seen.Width, seen.Height));
        using (var canvas = new SKCanvas(cut))
        {
            canvas.DrawBitmap(all, -seen.Left, -seen.Top, SKSamplingOptions.Default);
        }

        return new(cut, seen.Left - margin, seen.Top - margin);
    }

    public bool IsOpaque
    {
        get
        {
            var pixels = Pixels.GetPixelSpan();
            for (var alpha = 3; alpha < pixels.Length; alpha += 4)
            {
                if (pixels[alpha] < byte.MaxValue)
                {
                    return false;
                }
            }

            return true;
        }
    }

    private static SKRectI FindVisible(SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        int left = bitmap.Width, top = bitmap.Height, right = 0, bottom = 0;
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width * 4);
            for (var x = 0; x < bitmap.Width; x++)
            {
                if (row[x * 4 + 3] < FaintestAlpha)
                {
                    continue;
                }

                left = Math.Min(left, x);
                right = Math.Max(right, x + 1);
                top = Math.Min(top, y);
                bottom = y + 1;
            }
        }
        return right == 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }
}
