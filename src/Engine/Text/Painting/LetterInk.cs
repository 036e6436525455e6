/*
 * Paints placed letters onto a Skia canvas in layers: underlay, outline, then the letters with
 * their icons. AreaOf measures the room this takes, and CutOut can clear the back where the
 * letters will lie. Text is painted in runs of letters that share face, look, baseline and angle,
 * so that one call serves several; DrawBack, CutOut and DrawFront all end in DrawRun. They share
 * two paints: stroke is set up before each use, while fill is put back to white without a shader
 * after each run.
 */
using SkiaSharp;

namespace Vostrel.Engine.Text;

/// <summary>Draws letters with Skia: what lies behind them, and the letters themselves.</summary>
internal sealed class LetterInk(TextStyle style) : IDisposable
{
    /// <summary>
    /// Room below the baseline as a share of the letter size. It is only used for measuring; the
    /// line itself is placed by the measures of the face.
    /// </summary>
    private const float UnderlineRoom = 0.25f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly SKPaint fill = new() { IsAntialias = true };
    private readonly SKPaint stroke = new()
    {
        IsAntialias = true,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>Whether anything lies behind the letters.</summary>
    public bool HasBack => style.Outline != null || style.ShownUnderlay != null;

    /// <summary>All that may be coloured when these letters are drawn, with or without what lies behind them.</summary>
    public Rectangle AreaOf(ReadOnlySpan<LetterLook> looks, ReadOnlySpan<PlacedLetter> letters, bool withBack)
    {
        // Starting inside out lets the first visible letter set both corners; if there is none,
        // min stays above max and the area is empty.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var letter in letters)
        {
            if (!letter.IsVisible)
            {
                continue;
            }

            var ink = looks[letter.Letter.Look].IsUnderlined ? WithUnderline(letter) : letter.Ink;
            // A stroke lies half inside and half outside the edge, so only half its width is
            // added: size 40 with a width of 0.1 gives a stroke of 4 and a margin of 2.
            var outline = new Vector2(!withBack || style.Outline == null ? 0 : letter.Size * style.OutlineWidth / 2);
            var drop = !withBack || style.ShownUnderlay == null ? 0 : letter.Size * style.UnderlayDrop;
            // The underlay is moved down only, and y grows downwards, so the drop widens the area
            // at its bottom alone.
            min = Vector2.Min(min, ink.Min - outline);
            max = Vector2.Max(max, ink.Max + new Vector2(0, drop) + outline);
        }

        return min.X > max.X ? default : Rectangle.Between(min, max);
    }

    public void DrawBack(SKCanvas canvas, ReadOnlySpan<LetterLook> looks, ReadOnlySpan<PlacedLetter> letters)
    {
        // The underlay goes first because the outline has to cover it where they overlap.
        if (style.ShownUnderlay is { } underlay)
        {
            DrawAll(canvas, looks, letters, underlay, style.UnderlayDrop);
        }

        if (style.Outline is { } outline)
        {
            DrawAll(canvas, looks, letters, outline, 0);
        }
    }

    /// <summary>
    /// Takes away what the letters will cover, all but a rim, so that nothing shines through them when they fade.
    /// </summary>
    public void CutOut(SKCanvas canvas, ReadOnlySpan<LetterLook> looks, ReadOnlySpan<PlacedLetter> letters, float rim)
    {
        // DstOut keeps of the canvas only what the letters' alpha leaves over; the color of the
        // eraser does not show.
        using var eraser = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
        DrawRun(canvas, letters, looks[letters[0].Letter.Look], eraser);
        // Paints the rim back along the edges just cut, half of it inside the letters, so that no
        // gap appears between them and their outline.
        stroke.Color = (style.Outline ?? style.ShownUnderlay ?? Color.Clear).ToSkia();
        stroke.Style = SKPaintStyle.Stroke;
        stroke.StrokeWidth = rim;
        DrawRun(canvas, letters, looks[letters[0].Letter.Look], stroke);
    }

    public void DrawFront(SKCanvas canvas, ReadOnlySpan<LetterLook> looks, ReadOnlySpan<PlacedLetter> letters)
    {
        while (!letters.IsEmpty)
        {
            var run = TakeRun(ref letters);
            var first = run[0];
            if (first.Icon is { } icon)
            {
                // An icon is always a run of its own, so nothing is lost by drawing only the first
                // letter.
                canvas.DrawImage(icon.Texture.Image, icon.Source, Fit(icon, first.IconArea), Smooth, fill);
                continue;
            }

            var look = looks[first.Letter.Look];
            var top = look.Color ?? style.Color;
            // A color from a tag wins over both colors of the style, which makes top and bottom
            // equal and leaves out the gradient.
            var bottom = look.Color ?? style.BottomColor ?? top;
            // Runs from the top of the capitals to the baseline; Clamp continues the end colors
            // above and below, as for descenders.
            using var gradient = top == bottom ? null : SKShader.CreateLinearGradient(
                new(0, first.Start.Y - first.CapHeight),
                new(0, first.Start.Y),
                [top.ToSkia(), bottom.ToSkia()],
                SKShaderTileMode.Clamp);
            fill.Shader = gradient;
            // With a shader only the alpha of the paint's color counts, so white leaves the
            // gradient at full strength.
            fill.Color = gradient == null ? top.ToSkia() : SKColors.White;
            DrawRun(canvas, run, look, fill);
            // The gradient is disposed at the end of this round, so the shared paint must let go
            // of it first.
            fill.Shader = null;
            fill.Color = SKColors.White;
        }
    }

    public void Dispose()
    {
        fill.Dispose();
        stroke.Dispose();
    }

    /// <summary>
    /// The line spans the whole advance, which can be wider than the ink of the letter.
    /// </summary>
    private static Rectangle WithUnderline(in PlacedLetter letter) => Rectangle.Between(
        Vector2.Min(letter.Ink.Min, letter.Start),
        Vector2.Max(letter.Ink.Max, letter.Start + new Vector2(letter.Advance, letter.Size * UnderlineRoom)));

    private static SKRect Fit(Sprite icon, Rectangle area)
    {
        // The area has the proportions of the untrimmed icon, so one scale serves both directions.
        // Trimmed counts from the bottom up and the canvas from the top down: at a scale of 0.5, a
        // Trimmed.Max.Y of 60 puts the top 30 above the bottom of the area.
        var scale = area.Height / icon.Size.Y;
        var left = area.Min.X + icon.Trimmed.Min.X * scale;
        var top = area.Max.Y - icon.Trimmed.Max.Y * scale;
        return SKRect.Create(left, top, icon.Trimmed.Width * scale, icon.Trimmed.Height * scale);
    }

    /// <summary>Letters that follow each other in one line and look the same.</summary>
    private static ReadOnlySpan<PlacedLetter> TakeRun(ref ReadOnlySpan<PlacedLetter> letters)
    {
        var first = letters[0];
        var length = 1;
        // Size needs no test, as letters with the same look index have the same size. The face
        // does, since a glyph may come from another font, and so does the angle, which differs
        // along a bent line.
        while (first.Icon == null && length < letters.Length && letters[length] is var next
            && next.Face == first.Face && next.Letter.Look == first.Letter.Look
            && next.Start.Y == first.Start.Y && next.Angle == first.Angle)
        {
            length++;
        }

        var run = letters[..length];
        letters = letters[length..];
        return run;
    }

    private static void DrawRun(SKCanvas canvas, ReadOnlySpan<PlacedLetter> run, LetterLook look, SKPaint paint)
    {
        var first = run[0];
        // Turns the canvas about the start of the first letter, so that the run can be drawn as if
        // level, and turns it back afterwards for the next one.
        canvas.RotateRadians(first.Angle, first.Start.X, first.Start.Y);
        DrawUpright(canvas, run, look, paint);
        canvas.RotateRadians(-first.Angle, first.Start.X, first.Start.Y);
    }

    private static void DrawUpright(SKCanvas canvas, ReadOnlySpan<PlacedLetter> run, LetterLook look, SKPaint paint)
    {
        var first = run[0];
        if (look.IsUnderlined)
        {
            var last = run[^1];
            var top = first.Start.Y + first.Face.UnderlineTop * first.Size;
            var thickness = first.Face.UnderlineThickness * first.Size;
            // One bar covers the run from its first start to its last advance, blanks included, so
            // it is drawn even if no glyph follows.
            canvas.DrawRect(SKRect.Create(first.Start.X, top, last.Start.X + last.Advance - first.Start.X, thickness), paint);
        }

        var count = 0;
        foreach (ref readonly var letter in run)
        {
            count += letter.IsVisible ? 1 : 0;
        }

        if (count == 0)
        {
            return;
        }

        using var builder = new SKTextBlobBuilder();
        // The buffer needs the exact number of glyphs beforehand, hence the counting above; blanks
        // and icon characters take no slot.
        var buffer = builder.AllocatePositionedRun(first.Face.WithSize(first.Size), count);
        var glyphs = buffer.Glyphs;
        var positions = buffer.Positions;
        foreach (ref readonly var letter in run)
        {
            if (letter.IsVisible)
            {
                // Filled from the end, so that count serves as the index and reaches 0: for "a b"
                // it is 2, a goes to slot 1 and b to slot 0.
                count--;
                glyphs[count] = letter.Glyph;
                positions[count] = new(letter.Start.X, letter.Start.Y);
            }
        }

        using var blob = builder.Build();
        canvas.DrawText(blob, 0, 0, paint);
    }

    private void DrawAll(SKCanvas canvas, ReadOnlySpan<LetterLook> looks, ReadOnlySpan<PlacedLetter> letters, Color color, float drop)
    {
        stroke.Color = color.ToSkia();
        // With an outline the underlay is stroked as well, so that it has the shape of the
        // outlined letter; with Fill the stroke width has no effect.
        stroke.Style = style.Outline == null ? SKPaintStyle.Fill : SKPaintStyle.StrokeAndFill;
        while (!letters.IsEmpty)
        {
            var run = TakeRun(ref letters);
            // Icons get neither outline nor underlay.
            if (run[0].Icon == null)
            {
                var size = run[0].Size;
                stroke.StrokeWidth = size * style.OutlineWidth;
                // The drop grows with the letter size, so it is applied for each run and taken
                // back before the next.
                canvas.Translate(0, drop * size);
                DrawRun(canvas, run, looks[run[0].Letter.Look], stroke);
                canvas.Translate(0, -drop * size);
            }
        }
    }
}
