using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A picture in memory, usually a sheet that many sprites are cut from.</summary>
public sealed class Texture : IDisposable
{
    private const int LongestSide = 4096;

    private readonly SKImage image;
    private SKPixmap? pixels;
    private long weight;

    static Texture() => DroppedPictures.GiveTheirMemoryBack();

    public Texture(SKImage image)
    {
        this.image = image;

        // The collector sees only the small object, and would let gigabytes of dropped sheets pile up behind it.
        weight = image.Info.BytesSize64;
        GC.AddMemoryPressure(weight);
    }

    ~Texture() => ReportGone();

    public SKImage Image => image;

    public int Width => image.Width;

    public int Height => image.Height;

    public Vector2 Size => new(Width, Height);

    /// <summary>
    /// From the bytes of a PNG or JPEG file, on any thread; none if they hold no picture, only a part of it, or one that is larger
    /// than any graphics chip takes. A small file can unpack to gigabytes, so its size is read first.
    /// </summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide)
        {
            return null;
        }

        using var bitmap = new SKBitmap(codec.Info.IsOpaque ? codec.Info : codec.Info.WithAlphaType(SKAlphaType.Premul));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
        {
            return null;
        }

        bitmap.SetImmutable();
        return new Texture(SKImage.FromBitmap(bitmap));
    }

    internal static Texture Fill(Color color)
    {
        using var bitmap = new SKBitmap(4, 4);
        bitmap.Erase(color.ToSkia());
        return new Texture(SKImage.FromBitmap(bitmap));
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Counted from the top left corner.</summary>
    public Color ColorAt(int x, int y)
    {
        pixels ??= image.PeekPixels() ?? throw new InvalidOperationException("The picture lies on the graphics chip and can't be read.");
        return pixels.GetPixelColor(x, y).ToColor();
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var data = image.Encode(format, quality);
        return data.ToArray();
    }

    public void Dispose()
    {
        pixels?.Dispose();
        image.Dispose();
        ReportGone();
        GC.SuppressFinalize(this);
    }

    private void ReportGone()
    {
        if (weight > 0)
        {
            GC.RemoveMemoryPressure(weight);
        }

        weight = 0;
    }
}
