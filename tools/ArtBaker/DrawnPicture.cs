using System.Runtime.InteropServices;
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

    public bool IsOpaque => !Colors(Pixels).ContainsAnyInRange(0u, WithAlpha(byte.MaxValue) - 1);

    private static SKRectI FindVisible(SKBitmap bitmap)
    {
        var pixels = Colors(bitmap);
        int left = bitmap.Width, top = bitmap.Height, right = 0, bottom = 0;
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.Width, bitmap.Width);
            var first = row.IndexOfAnyExceptInRange(0u, WithAlpha(FaintestAlpha) - 1);
            if (first < 0)
            {
                continue;
            }

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExceptInRange(0u, WithAlpha(FaintestAlpha) - 1) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }

        return right == 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }

    /// <summary>One number for each pixel, with alpha on top, so that a picture is searched many pixels at once.</summary>
    private static ReadOnlySpan<uint> Colors(SKBitmap bitmap) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());

    private static uint WithAlpha(byte alpha) => (uint)alpha << 24;
}
