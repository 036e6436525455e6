using SkiaSharp;

namespace Vostrel.Engine.Text;

/// <summary>A text drawn once, as sharp as it is shown, so that a frame needs no more than one sprite for it.</summary>
internal sealed class TextImage : IDisposable
{
    /// <summary>In pixels; taller texts are cut between their lines, for graphics chips have limits.</summary>
    private const float GreatestHeight = 2000;

    private const float GreatestWidth = 8000;

    /// <summary>Each has its pivot at the top left corner of the text.</summary>
    private readonly List<Sprite> parts = [];

    private TextImage(float scale) => Scale = scale;

    /// <summary>Pixels for each unit of the text.</summary>
    public float Scale { get; }

    public static float FinestScaleOf(TextLayout layout) => GreatestWidth / Math.Max(1, layout.Width);

    public static TextImage Paint(TextLayout layout, MarkupReader text, TextStyle style, float scale)
    {
        var image = new TextImage(scale);
        using var ink = new LetterInk(style);
        var lines = layout.Lines;
        for (var first = 0; first < lines.Length;)
        {
            var end = first + 1;
            while (end < lines.Length && (lines[end].Bottom - lines[first].Top) * scale < GreatestHeight)
            {
                end++;
            }

            image.Add(layout.Letters[lines[first].First..lines[end - 1].End], text.Looks, ink);
            first = end;
        }

        return image;
    }

    /// <summary>The matrix leads from the text, with y growing upwards, to the world.</summary>
    public void Draw(Painter painter, in Matrix3x2 toWorld, Color tint)
    {
        foreach (var sprite in parts)
        {
            painter.Draw(sprite, toWorld, tint);
        }
    }

    public void Dispose()
    {
        foreach (var sprite in parts)
        {
            sprite.Texture.Dispose();
        }
    }

    private void Add(ReadOnlySpan<PlacedLetter> letters, ReadOnlySpan<LetterLook> looks, LetterInk ink)
    {
        var area = PixelArea.Around(ink.AreaOf(looks, letters, ink.HasBack), Scale);
        if (area.IsEmpty)
        {
            return;
        }

        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var canvas = surface.Canvas;
        canvas.Translate(-area.Left, -area.Top);
        canvas.Scale(Scale);
        ink.DrawBack(canvas, looks, letters);
        ink.DrawFront(canvas, looks, letters);
        parts.Add(area.ToSprite(new Texture(surface.Snapshot()), 0, 0, Scale));
    }
}
