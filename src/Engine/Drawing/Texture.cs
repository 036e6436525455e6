using System.Diagnostics;
using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>A picture in memory, usually a sheet that many sprites are cut from.</summary>
public sealed class Texture : IDisposable
{
    private const int LongestSide = 4096;

    /// <summary>Enough for all that a room shows. Skia itself keeps an eighth of it, and then shrinks the same sheets again in each frame.</summary>
    private const long MostBytesOfSmallerCopies = 256 << 20;

    private readonly Lazy<SKImage> image;

    /// <summary>The sheet that another thread unpacks into it.</summary>
    private string? unpacking;

    private SKPixmap? pixels;
    private long weight;

    static Texture()
    {
        DroppedPictures.GiveTheirMemoryBack();
        SKGraphics.SetResourceCacheTotalByteLimit(MostBytesOfSmallerCopies);
    }

    public Texture(SKImage image) => this.image = new(Weigh(image));

    /// <param name="draw">Called when the picture is first seen.</param>
    public Texture(Func<SKImage> draw) => image = new(() => Weigh(draw()));

    ~Texture() => ReportGone();

    /// <summary>Whoever needs it before it is unpacked waits for that.</summary>
    public SKImage Image
    {
        get
        {
            WarnOfWait();
            return image.Value;
        }
    }

    public int Width => Image.Width;

    public int Height => Image.Height;

    public Vector2 Size => new(Width, Height);

    /// <summary>
    /// From the bytes of a PNG or JPEG file, on any thread; none if they hold no picture, only a part of it, or one that is larger
    /// than any graphics chip takes. A small file can unpack to gigabytes, so its size is read first.
    /// </summary>
    public static Texture? Decode(ReadOnlySpan<byte> file) => Unpack(file) is { } image ? new(image) : null;

    internal static SKImage? Unpack(ReadOnlySpan<byte> file)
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
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>Begins to unpack a picture on another thread.</summary>
    internal static Texture Begin(string name, Func<SKImage> unpack)
    {
        var texture = new Texture(unpack) { unpacking = name };
        Task.Run(() => texture.image.Value);
        return texture;
    }

    internal static Texture Fill(Color color) => new(Plain(4, 4, color));

    internal static SKImage Plain(int width, int height, Color color)
    {
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(color.ToSkia());
        return SKImage.FromBitmap(bitmap);
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>Counted from the top left corner.</summary>
    public Color ColorAt(int x, int y)
    {
        pixels ??= Image.PeekPixels() ?? throw new InvalidOperationException("The picture lies on the graphics chip and can't be read.");
        return pixels.GetPixelColor(x, y).ToColor();
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var data = Image.Encode(format, quality);
        return data.ToArray();
    }

    public void Dispose()
    {
        pixels?.Dispose();
        if (image.IsValueCreated)
        {
            image.Value.Dispose();
        }

        ReportGone();
        GC.SuppressFinalize(this);
    }

    // The collector sees only the small object, and would let gigabytes of dropped sheets pile up behind it.
    private SKImage Weigh(SKImage unpacked)
    {
        weight = unpacked.Info.BytesSize64;
        GC.AddMemoryPressure(weight);
        return unpacked;
    }

    [Conditional("DEBUG")]
    private void WarnOfWait()
    {
        if (unpacking != null && !image.IsValueCreated && Runtime.CurrentOrNone is { Clock.Frame: > 1, Renderer.Target: not null })
        {
            Log.Warning($"The game stands still until {unpacking} is unpacked.");
        }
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
