/*
 * Draws the pictures of a folder tree and writes them as one PNG, laid out in rows. A first pass
 * only finds a place for each picture, because the size of the bitmap is not known before; a
 * second one draws pictures and names there. The two are matched by position, so the first pass
 * must add exactly one place for each picture, in the same order.
 */
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>All pictures of a folder side by side, each with its name, to be looked at by people.</summary>
internal static class ContactSheet
{
    private const int Width = 1600;
    private const int Gap = 24;
    private const int CaptionHeight = 26;

    public static void Write(string folder, string file, string? scaleText, string? background)
    {
        var scale = scaleText is null ? 1 : ToolArgument.Number<float>(scaleText);
        // This one scale goes for all pictures; the Scale of their folder settings is not used.
        var pictures = ArtFolder.Read(folder).AsParallel().AsOrdered()
            .Select(picture => (Picture: picture, Drawn: DrawnPicture.Draw(picture, scale)))
            .ToList();

        using var typeface = SKTypeface.FromStream(typeof(ContactSheet).Assembly.GetManifestResourceStream("caption.ttf")!);
        using var font = new SKFont(typeface, 17);
        var places = new List<SKPointI>();
        var (x, y, rowHeight) = (Gap, Gap, 0);
        foreach (var (picture, drawn) in pictures)
        {
            // Takes the wider of picture and name, so that a long name doesn't run into its
            // neighbour.
            var width = Math.Max(drawn.Pixels.Width, (int)font.MeasureText(picture.Name));
            // At x = 1200 a width of 400 would need 1624, so a new row starts. A picture too wide
            // for any row stays where it is if it comes first, instead of leaving an empty row
            // above it.
            if (x > Gap && x + width + Gap > Width)
            {
                (x, y, rowHeight) = (Gap, y + rowHeight + CaptionHeight + Gap, 0);
            }

            places.Add(new(x, y));
            x += width + Gap;
            rowHeight = Math.Max(rowHeight, drawn.Pixels.Height);
        }

        // A picture too wide for a row widens the whole bitmap. The appended Width is the least it
        // can be, and spares Max an empty sequence when there are no pictures.
        var widest = pictures.Zip(places, (entry, place) => place.X + entry.Drawn.Pixels.Width + Gap).Append(Width).Max();
        using var bitmap = new SKBitmap(widest, y + rowHeight + CaptionHeight + Gap);
        using var canvas = new SKCanvas(bitmap);
        var ground = background is null ? new SKColor(0xFFE8DCC6)
            : SKColor.TryParse(background, out var color) ? color
            : ToolArgument.Refuse<SKColor>($"\"{background}\" is no color.");
        // Green stands in for brightness: the default ground has 220 and gets the dark caption.
        using var caption = new SKPaint { Color = ground.Green < 128 ? SKColors.White : new(0xFF5A3218), IsAntialias = true };
        canvas.Clear(ground);
        foreach (var ((picture, drawn), place) in pictures.Zip(places))
        {
            canvas.DrawBitmap(drawn.Pixels, place.X, place.Y, SKSamplingOptions.Default);
            // The height given is that of the baseline, 20 below the picture and so within
            // CaptionHeight.
            canvas.DrawText(picture.Name, place.X, place.Y + drawn.Pixels.Height + 20, SKTextAlign.Left, font, caption);
        }
        File.WriteAllBytes(file, SheetImage.ToPng(bitmap));
    }
}
