using SkiaSharp;

namespace Vostrel.Engine.Text;

/// <summary>All fonts that are shipped with the game, and the icons that stand in texts between the letters.</summary>
public sealed class FontLibrary
{
    public const string DefaultFamily = "Open Sans";

    private readonly List<FontFace> faces = [];
    private readonly Dictionary<(string Family, FontWeight Weight), FontFace> chosen = [];
    private readonly Dictionary<(int Codepoint, int Weight), FontFace?> substitutes = [];

    public FontLibrary(string folder)
    {
        if (Directory.Exists(folder))
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*.ttf").Order(StringComparer.Ordinal))
            {
                if (SKTypeface.FromFile(file) is { } typeface)
                {
                    faces.Add(new(typeface));
                }
            }
        }

        if (faces.Count == 0)
        {
            Log.Error($"No fonts in {folder}: texts are shown in a font of the system, if at all.");
            faces.Add(new(SKTypeface.Default));
        }
    }

    /// <summary>What <c>&lt;sprite index=n&gt;</c> shows.</summary>
    public IReadOnlyList<Sprite?> Icons { get; set; } = [];

    public static FontLibrary BesideProgram() => new(Path.Combine(AppContext.BaseDirectory, "content", "fonts"));

    /// <summary>The closest weight of the family, or of any family if there is no such one.</summary>
    public FontFace Find(string family, FontWeight weight)
    {
        if (!chosen.TryGetValue((family, weight), out var face))
        {
            face = faces
                .OrderBy(candidate => candidate.Family != family)
                .ThenBy(candidate => Math.Abs(candidate.Weight - (int)weight))
                .First();
            chosen.Add((family, weight), face);
        }

        return face;
    }

    /// <summary>The wanted face if it has the character, else another one that does. A box is shown if none does.</summary>
    internal (FontFace Face, ushort Glyph) FindGlyph(FontFace wanted, int codepoint)
    {
        var glyph = wanted.FindGlyph(codepoint);
        if (glyph != 0)
        {
            return (wanted, glyph);
        }

        if (!substitutes.TryGetValue((codepoint, wanted.Weight), out var substitute))
        {
            substitute = faces
                .Where(face => face.FindGlyph(codepoint) != 0)
                .MinBy(face => Math.Abs(face.Weight - wanted.Weight)) ?? FindInSystem(codepoint);
            substitutes.Add((codepoint, wanted.Weight), substitute);
        }

        return substitute == null ? (wanted, glyph) : (substitute, substitute.FindGlyph(codepoint));
    }

    private static FontFace? FindInSystem(int codepoint) =>
        SKFontManager.Default.MatchCharacter(codepoint) is { } typeface
        && new FontFace(typeface) is var face
        && face.FindGlyph(codepoint) != 0
            ? face
            : null;
}
