using SkiaSharp;

namespace Vostrel.Engine.Text;

/// <summary>One weight of a font family, with the shapes of its glyphs.</summary>
public sealed class FontFace
{
    private readonly SKTypeface typeface;
    private readonly SKFont font;
    private readonly Dictionary<ushort, GlyphShape> shapes = [];
    private readonly float unitsPerEm;

    internal FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        unitsPerEm = typeface.UnitsPerEm;
        font = new SKFont(typeface, unitsPerEm)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
        var metrics = font.Metrics;
        CapHeight = metrics.CapHeight / unitsPerEm;
        UnderlineTop = (metrics.UnderlinePosition ?? unitsPerEm * 0.08f) / unitsPerEm;
        UnderlineThickness = (metrics.UnderlineThickness ?? unitsPerEm * 0.07f) / unitsPerEm;
    }

    public string Family => typeface.FamilyName;

    public int Weight => typeface.FontWeight;

    /// <summary>Height of a capital letter, as a fraction of the size like all measures here.</summary>
    internal float CapHeight { get; }

    internal float UnderlineTop { get; }

    internal float UnderlineThickness { get; }

    /// <summary>0 if the face lacks that character.</summary>
    internal ushort FindGlyph(int codepoint) => font.GetGlyph(codepoint);

    internal GlyphShape ShapeOf(ushort glyph)
    {
        if (!shapes.TryGetValue(glyph, out var shape))
        {
            font.Size = unitsPerEm;
            var width = font.MeasureText([glyph], out var ink);
            shape = new(width / unitsPerEm, Rectangle.Between(
                new Vector2(ink.Left, ink.Top) / unitsPerEm,
                new Vector2(ink.Right, ink.Bottom) / unitsPerEm));
            shapes.Add(glyph, shape);
        }

        return shape;
    }

    /// <summary>The same object every time, good until the next call.</summary>
    internal SKFont WithSize(float size)
    {
        font.Size = size;
        return font;
    }
}
