using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>
/// Blurred copies of sprites, made once for each step of strength: to blur a whole background anew in each frame would
/// cost more than all the rest. What is smeared needs few pixels, so that a copy takes no longer than a frame may.
/// </summary>
internal sealed class BlurredSprites
{
    private const float StepsPerUnit = 2;
    private const float PixelsOfBlur = 1.5f;
    private const float MostPixels = 500_000;
    private const int MostCopies = 16;

    /// <summary>Makes the shape white, and stronger than the blur has left it at its edge.</summary>
    private static readonly SKColorFilter Light = SKColorFilter.CreateColorMatrix(
    [
        0, 0, 0, 0, 1,
        0, 0, 0, 0, 1,
        0, 0, 0, 0, 1,
        0, 0, 0, 1.8f, 0,
    ]);

    private readonly List<Copy> copies = [];

    /// <summary>The weakest blur, in units, that a copy of few pixels can show.</summary>
    public static float Weakest(Sprite sprite)
    {
        var density = sprite.Pixels.Width / sprite.Trimmed.Width;
        var affordable = MathF.Sqrt(MostPixels / (sprite.Trimmed.Width * sprite.Trimmed.Height));
        return PixelsOfBlur / Math.Min(density, affordable);
    }

    public Sprite Find(Sprite original, float blur, bool asLight = false)
    {
        var step = Math.Max(1, (int)MathF.Round(blur * StepsPerUnit));
        for (var i = copies.Count - 1; i >= 0; i--)
        {
            if (copies[i].Original == original && copies[i].Step == step && copies[i].IsLight == asLight)
            {
                return copies[i].Blurred;
            }
        }

        if (copies.Count == MostCopies)
        {
            copies[0].Blurred.Texture.Dispose();
            copies.RemoveAt(0);
        }

        var blurred = Make(original, step / StepsPerUnit, asLight);
        copies.Add(new(original, step, asLight, blurred));
        return blurred;
    }

    private static Sprite Make(Sprite original, float blur, bool asLight)
    {
        var isOpaque = original.Texture.Image.AlphaType == SKAlphaType.Opaque;
        var seen = isOpaque ? original.Trimmed : original.Trimmed.Expand(3 * blur);
        var pixelsPerUnit = PixelsOfBlur / Math.Max(blur, Weakest(original));
        var width = Math.Max(1, (int)MathF.Ceiling(seen.Width * pixelsPerUnit));
        var height = Math.Max(1, (int)MathF.Ceiling(seen.Height * pixelsPerUnit));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var filter = SKImageFilter.CreateBlur(blur * pixelsPerUnit, blur * pixelsPerUnit, isOpaque ? SKShaderTileMode.Clamp : SKShaderTileMode.Decal, null);
        using var paint = new SKPaint { ImageFilter = asLight ? SKImageFilter.CreateColorFilter(Light, filter) : filter };
        var scale = new Vector2(width, height) / seen.Size;
        var place = (original.Trimmed.Min - seen.Min) * scale;
        var size = original.Trimmed.Size * scale;
        surface.Canvas.DrawImage(
            original.Texture.Image, original.Source, SKRect.Create(place.X, place.Y, size.X, size.Y), Painter.Sampling, paint);
        return new Sprite
        {
            Name = original.Name,
            Texture = new Texture(surface.Snapshot()),
            Pixels = new(0, 0, width, height),
            Size = original.Size,
            Trimmed = seen,
            Pivot = original.Pivot,
            Border = original.Border,
        };
    }

    private readonly record struct Copy(Sprite Original, int Step, bool IsLight, Sprite Blurred);
}
