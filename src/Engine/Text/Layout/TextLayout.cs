using System.Runtime.InteropServices;

namespace Vostrel.Engine.Text;

/// <summary>
/// Puts letters into lines. Everything is counted from the top left corner of the text, with y growing downwards. Capital
/// letters stand in the middle of their line, so that a centred text is level with the icon beside it.
/// </summary>
internal sealed class TextLayout
{
    public const float IconHeight = 1.1f;

    /// <summary>So that a text fits into the width that it asked for, whatever the rounding.</summary>
    private const float Tolerance = 0.05f;

    private const int BalancingSteps = 6;

    private readonly List<PlacedLetter> letters = [];
    private readonly List<TextLine> lines = [];

    public ReadOnlySpan<PlacedLetter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>Of the widest line, without the blanks at its end.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>The width that the text has where only its own line breaks count.</summary>
    public float NaturalWidth { get; private set; }

    /// <summary>A word was longer than a whole line.</summary>
    public bool HasPartedWord { get; private set; }

    /// <summary>The last line is so short that it looks like a mistake.</summary>
    public bool EndsShort => lines.Count > 1 && lines[^1].Width < Width / 3;

    /// <summary>Finds the glyph of each letter and how far it is to the next.</summary>
    public void Shape(MarkupReader text, TextStyle style, FontLibrary fonts)
    {
        letters.Clear();
        var looks = text.Looks;
        var face = fonts.Find(style.Family, style.Weight);
        var boldFace = style.Weight >= FontWeight.Bold ? face : fonts.Find(style.Family, FontWeight.Bold);
        foreach (var letter in text.Letters)
        {
            var look = looks[letter.Look];
            var placed = look.Icon == LetterLook.NoIcon
                ? ShapeGlyph(letter, look.IsBold ? boldFace : face, look.Size ?? style.Size, fonts)
                : ShapeIcon(letter, look.Icon, face, look.Size ?? style.Size, fonts);
            if (placed.Advance > 0)
            {
                placed.Advance += style.LetterSpacing * placed.Size;
            }

            letters.Add(placed);
        }

        NaturalWidth = 0;
        for (var first = 0; first < letters.Count;)
        {
            var end = FindLineEnd(first, float.PositiveInfinity);
            NaturalWidth = Math.Max(NaturalWidth, MeasureLine(first, end));
            first = end;
        }
    }

    /// <summary>Breaks the lines where they reach the limit, and places them.</summary>
    public void Arrange(TextStyle style, float limit, float alignment)
    {
        lines.Clear();
        (Width, Height, HasPartedWord) = (0, 0, false);
        for (var first = 0; first < letters.Count;)
        {
            var end = FindLineEnd(first, limit);
            var line = new TextLine(first, end, MeasureLine(first, end), Height, MeasureSize(first, end) * style.LineHeight);
            lines.Add(line);
            Width = Math.Max(Width, line.Width);
            Height = line.Bottom;
            first = end;
        }

        foreach (var line in lines)
        {
            PlaceLetters(line, (Width - line.Width) * alignment);
        }
    }

    /// <summary>Makes the lines about as long as each other where that takes no further line, so that no word ends up alone.</summary>
    public void Balance(TextStyle style, float alignment)
    {
        if (lines.Count < 2 || HasPartedWord)
        {
            return;
        }

        var count = lines.Count;
        var (tooNarrow, sufficient) = (Width / 2, Width);
        for (var step = 0; step < BalancingSteps; step++)
        {
            var middle = (tooNarrow + sufficient) / 2;
            Arrange(style, middle, alignment);
            (tooNarrow, sufficient) = lines.Count == count && !HasPartedWord ? (tooNarrow, middle) : (middle, sufficient);
        }

        Arrange(style, sufficient, alignment);
    }

    /// <summary>Lets the lines run along a circle whose top is in their middle.</summary>
    public void Bend(float radius)
    {
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters))
        {
            var half = letter.Advance / 2;
            letter.Angle = (letter.Start.X + half - Width / 2) / radius;
            var (sine, cosine) = MathF.SinCos(letter.Angle);
            letter.Start = new(
                Width / 2 + radius * sine - half * cosine,
                letter.Start.Y + radius - radius * cosine - half * sine);
        }
    }

    private static PlacedLetter ShapeIcon(Letter letter, int number, FontFace face, float size, FontLibrary fonts)
    {
        var icon = number < fonts.Icons.Count ? fonts.Icons[number] : null;
        return new()
        {
            Letter = letter,
            Face = face,
            Icon = icon,
            Size = size,
            Advance = icon == null ? 0 : size * IconHeight * icon.Size.X / icon.Size.Y,
        };
    }

    private static PlacedLetter ShapeGlyph(Letter letter, FontFace face, float size, FontLibrary fonts)
    {
        if (letter.IsLineBreak)
        {
            return new() { Letter = letter, Face = face, Size = size };
        }

        (face, var glyph) = fonts.FindGlyph(face, letter.Codepoint == '\t' ? ' ' : letter.Codepoint);
        return new() { Letter = letter, Face = face, Glyph = glyph, Size = size, Advance = face.ShapeOf(glyph).Advance * size };
    }

    private int FindLineEnd(int first, float limit)
    {
        var (width, behindBlank) = (0f, first);
        for (var i = first; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Letter.IsLineBreak)
            {
                return i + 1;
            }

            width += letter.Advance;
            if (letter.Letter.IsBlank)
            {
                behindBlank = i + 1;
            }
            else if (width > limit + Tolerance && i > first)
            {
                HasPartedWord |= behindBlank == first;
                return behindBlank == first ? i : behindBlank;
            }
        }

        return letters.Count;
    }

    private float MeasureLine(int first, int end)
    {
        var (width, seenWidth) = (0f, 0f);
        for (var i = first; i < end; i++)
        {
            width += letters[i].Advance;
            seenWidth = letters[i].Letter.IsBlank ? seenWidth : width;
        }

        return seenWidth;
    }

    private float MeasureSize(int first, int end)
    {
        var size = 0f;
        for (var i = first; i < end; i++)
        {
            size = Math.Max(size, letters[i].Size);
        }

        return size;
    }

    private void PlaceLetters(TextLine line, float left)
    {
        var placed = CollectionsMarshal.AsSpan(letters)[line.First..line.End];
        var capHeight = 0f;
        foreach (ref readonly var letter in placed)
        {
            capHeight = Math.Max(capHeight, letter.CapHeight);
        }

        var start = new Vector2(left, line.Top + (line.Height + capHeight) / 2);
        foreach (ref var letter in placed)
        {
            letter.Start = start;
            letter.Angle = 0;
            start.X += letter.Advance;
        }
    }
}
