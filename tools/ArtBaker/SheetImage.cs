using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>Pictures drawn onto one image, apart far enough that none bleeds into its neighbour.</summary>
internal sealed class SheetImage : IDisposable
{
    /// <summary>Free pixels around each picture; smooth and reduced drawing reads a little beyond the edge.</summary>
    public const int Padding = 4;

    private readonly SKBitmap bitmap;
    private readonly SKCanvas canvas;

    public SheetImage(int width, int height)
    {
        bitmap = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        canvas = new(bitmap);
        canvas.Clear();
    }

    /// <summary>Draws a picture; an edge at which it was cut off goes on into the padding, so that tiles meet without a seam.</summary>
    public void Draw(DrawnPicture drawn, Picture picture, SKPointI place)
    {
        var pixels = drawn.Pixels;
        var scale = picture.Settings.Scale!.Value;
        var right = drawn.Left + pixels.Width >= (int)MathF.Ceiling(picture.Size.Width * scale);
        var bottom = drawn.Top + pixels.Height >= (int)MathF.Ceiling(picture.Size.Height * scale);
        var left = drawn.Left == 0;
        var top = drawn.Top == 0;
        if (picture.Margin == 0 && (left || top || right || bottom))
        {
            using var shader = pixels.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKMatrix.CreateTranslation(place.X, place.Y));
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Src };
            canvas.DrawRect(new SKRect(
                place.X - (left ? Padding / 2 : 0),
                place.Y - (top ? Padding / 2 : 0),
                place.X + pixels.Width + (right ? Padding / 2 : 0),
                place.Y + pixels.Height + (bottom ? Padding / 2 : 0)), paint);
        }
        else
        {
            canvas.DrawBitmap(pixels, place.X, place.Y, SKSamplingOptions.Default);
        }
    }

    public void Save(string file, int? jpegQuality)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var draft = file + ".new";
        File.WriteAllBytes(draft, jpegQuality is { } quality ? ToJpeg(bitmap, quality) : ToPng(bitmap));
        File.Move(draft, file, overwrite: true);
    }

    /// <param name="bitmap">What to store.</param>
    /// <param name="effort">From 0 to 9: how long to look for a smaller file.</param>
    public static byte[] ToPng(SKBitmap bitmap, int effort = 6)
    {
        using var pixels = bitmap.PeekPixels()!;
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, effort))!;
        return data.ToArray();
    }

    private static byte[] ToJpeg(SKBitmap bitmap, int quality)
    {
        using var pixels = bitmap.PeekPixels()!;
        using var data = pixels.Encode(new SKJpegEncoderOptions(quality, SKJpegEncoderDownsample.Downsample444, SKJpegEncoderAlphaOption.Ignore))!;
        return data.ToArray();
    }

    public void Dispose()
    {
        canvas.Dispose();
        bitmap.Dispose();
    }
}
