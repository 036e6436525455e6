using SkiaSharp;

namespace Vostrel.Engine.Text;

/// <summary>
/// The letters of one text as pictures of their own: for texts that count, are typed, or whose letters dance. New letters
/// are added as they come up.
/// </summary>
internal sealed class LetterSheet(TextStyle style, float scale) : IDisposable
{
    /// <summary>
    /// Finer than shown, for the letters come to lie anywhere between the pixels, but not so fine that a smaller copy of the
    /// sheet would be read.
    /// </summary>
    private const float Fineness = 1.4f;

    private const int Width = 1024;
    private const int MostCells = 150;

    private readonly Dictionary<Key, LetterCell> cells = [];
    private readonly List<LetterCell?> cellOfLetter = [];
    private readonly float pixelsPerUnit = scale * Fineness;
    private Texture? texture;

    public float Scale => scale;

    /// <summary>Finds the picture of every letter and makes those that are missing.</summary>
    public void Prepare(TextLayout layout, MarkupReader text)
    {
        if (cells.Count > MostCells)
        {
            cells.Clear();
        }

        var known = cells.Count;
        cellOfLetter.Clear();
        foreach (ref readonly var letter in layout.Letters)
        {
            cellOfLetter.Add(letter.IsVisible ? FindCell(letter, text.Looks[letter.Letter.Look]) : null);
        }

        if (cells.Count != known)
        {
            Paint();
        }
    }

    /// <summary>The matrix leads from the text, with y growing upwards, to the world.</summary>
    public void Draw(Painter painter, ReadOnlySpan<PlacedLetter> letters, ReadOnlySpan<LetterPose> poses, in Matrix3x2 toWorld, Color tint)
    {
        for (var i = 0; i < letters.Length; i++)
        {
            if (cellOfLetter[i]?.Back is { } back)
            {
                DrawLetter(painter, back, letters[i], i < poses.Length ? poses[i] : null, toWorld, tint);
            }
        }

        for (var i = 0; i < letters.Length; i++)
        {
            if (cellOfLetter[i]?.Front is { } front)
            {
                DrawLetter(painter, front, letters[i], i < poses.Length ? poses[i] : null, toWorld, tint);
            }
        }
    }

    public void Dispose() => texture?.Dispose();

    private static void DrawLetter(
        Painter painter, Sprite sprite, in PlacedLetter letter, LetterPose? pose, in Matrix3x2 toWorld, Color tint)
    {
        var placement = Matrix3x2.CreateRotation(-letter.Angle);
        placement.Translation = new(letter.Start.X, -letter.Start.Y);
        if (pose is { IsStill: false })
        {
            var center = new Vector2(letter.Advance, letter.CapHeight) / 2;
            placement.Translation += pose.Offset;
            placement = Matrix3x2.CreateScale(pose.Scale, center)
                * Matrix3x2.CreateRotation(pose.Rotation * (MathF.PI / 180), center)
                * placement;
            tint *= pose.Color;
        }

        painter.Draw(sprite, placement * toWorld, tint);
    }

    /// <summary>With one digit come all ten: where one is counted the others will follow.</summary>
    private LetterCell FindCell(in PlacedLetter letter, in LetterLook look)
    {
        if (letter.Letter.Codepoint is >= '0' and <= '9' && !cells.ContainsKey(Key.Of(letter, look)))
        {
            for (var digit = '0'; digit <= '9'; digit++)
            {
                AddCell(letter with { Letter = new(digit, 0), Glyph = letter.Face.FindGlyph(digit) }, look);
            }
        }

        return AddCell(letter, look);
    }

    private LetterCell AddCell(in PlacedLetter letter, in LetterLook look)
    {
        var key = Key.Of(letter, look);
        if (!cells.TryGetValue(key, out var cell))
        {
            cell = new(letter, look);
            cells.Add(key, cell);
        }

        return cell;
    }

    /// <summary>All cells anew, in rows.</summary>
    private void Paint()
    {
        using var ink = new LetterInk(style);
        var slots = new List<Slot>();
        var (x, y, rowHeight) = (0, 0, 0);
        foreach (var cell in cells.Values)
        {
            if (ink.HasBack && cell.Letter.Icon == null)
            {
                Reserve(cell, isBack: true);
            }

            Reserve(cell, isBack: false);
        }

        using var surface = SKSurface.Create(new SKImageInfo(Width, y + rowHeight + 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        foreach (var slot in slots)
        {
            Paint(surface.Canvas, ink, slot);
        }

        texture?.Dispose();
        texture = new Texture(surface.Snapshot());
        foreach (var slot in slots)
        {
            var sprite = slot.Area.ToSprite(texture, slot.X, slot.Y, pixelsPerUnit);
            if (slot.IsBack)
            {
                slot.Cell.Back = sprite;
            }
            else
            {
                slot.Cell.Front = sprite;
            }
        }

        void Reserve(LetterCell cell, bool isBack)
        {
            var area = PixelArea.Around(ink.AreaOf([cell.Look], [cell.Letter], isBack), pixelsPerUnit);
            if (area.IsEmpty || area.Width > Width)
            {
                return;
            }

            if (x + area.Width > Width)
            {
                (x, y, rowHeight) = (0, y + rowHeight, 0);
            }

            slots.Add(new(cell, isBack, area, x, y));
            x += area.Width;
            rowHeight = Math.Max(rowHeight, area.Height);
        }
    }

    private void Paint(SKCanvas canvas, LetterInk ink, in Slot slot)
    {
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(
            pixelsPerUnit, pixelsPerUnit, slot.X - slot.Area.Left, slot.Y - slot.Area.Top));
        if (slot.IsBack)
        {
            ink.DrawBack(canvas, [slot.Cell.Look], [slot.Cell.Letter]);
            ink.CutOut(canvas, [slot.Cell.Look], [slot.Cell.Letter], 2 / pixelsPerUnit);
        }
        else
        {
            ink.DrawFront(canvas, [slot.Cell.Look], [slot.Cell.Letter]);
        }
    }

    /// <summary>Where in the sheet a picture of a letter lies.</summary>
    private readonly record struct Slot(LetterCell Cell, bool IsBack, PixelArea Area, int X, int Y);

    /// <summary>All that makes a letter look different.</summary>
    private readonly record struct Key(FontFace Face, ushort Glyph, Sprite? Icon, float Size, Color? Color, bool IsUnderlined)
    {
        public static Key Of(in PlacedLetter letter, in LetterLook look) =>
            new(letter.Face, letter.Glyph, letter.Icon, letter.Size, look.Color, look.IsUnderlined);
    }
}
