using SkiaSharp;

namespace Vostrel.Engine.Drawing;

/// <summary>Paints for pictures that are not shown as they are. They are kept, so that a steady picture makes no garbage.</summary>
internal sealed class Effects
{
    private const int Shades = 32;
    private const int MostTints = 256;

    private readonly SKPaint[] paintsBySaturation = new SKPaint[Shades + 1];
    private readonly Dictionary<(uint Tint, int Shade), SKColorFilter> tints = [];
    private readonly SKPaint tinted = new();

    /// <summary>For sprites that bring their tints with them.</summary>
    public SKPaint For(float saturation)
    {
        var shade = ShadeOf(saturation);
        return paintsBySaturation[shade] ??= new SKPaint { ColorFilter = shade == Shades ? null : GreyFilter(shade) };
    }

    /// <summary>For other calls, which take the opacity from a paint but no colour. Good until the next call.</summary>
    public SKPaint For(Color tint, float saturation)
    {
        var color = tint.ToSkia();
        tinted.Color = SKColors.White.WithAlpha(color.Alpha);
        tinted.ColorFilter = FindFilter(color.WithAlpha(byte.MaxValue), ShadeOf(saturation));
        return tinted;
    }

    private SKColorFilter? FindFilter(SKColor tint, int shade)
    {
        if (tint == SKColors.White && shade == Shades)
        {
            return null;
        }

        var key = ((uint)tint, shade);
        if (tints.TryGetValue(key, out var filter))
        {
            return filter;
        }

        if (tints.Count == MostTints)
        {
            ForgetTints();
        }

        filter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
        if (shade < Shades)
        {
            filter = SKColorFilter.CreateCompose(GreyFilter(shade), filter);
        }

        return tints[key] = filter;
    }

    private static int ShadeOf(float saturation) => (int)(Math.Clamp(saturation, 0, 1) * Shades + 0.5f);

    /// <summary>Blends each colour with a grey of the same brightness.</summary>
    private static SKColorFilter GreyFilter(int shade)
    {
        var keep = shade / (float)Shades;
        var (r, g, b) = (0.2126f * (1 - keep), 0.7152f * (1 - keep), 0.0722f * (1 - keep));
        return SKColorFilter.CreateColorMatrix(
        [
            r + keep, g, b, 0, 0,
            r, g + keep, b, 0, 0,
            r, g, b + keep, 0, 0,
            0, 0, 0, 1, 0,
        ]);
    }

    private void ForgetTints()
    {
        tinted.ColorFilter = null;
        foreach (var filter in tints.Values)
        {
            filter.Dispose();
        }

        tints.Clear();
    }
}
