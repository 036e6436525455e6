/*
 * Packs pictures into one image, or into more where one page can't hold them, and tells where each
 * ended up. The constructor sorts the pictures and computes the key by which SheetRecords
 * recognises an unchanged sheet. Write loads the drawn pixels, lets a new SkylinePacker place as
 * many as fit on each page, draws those on a SheetImage and carries the rest over to the next
 * page.
 */
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>The pictures that share one image, or several pages when they are too many.</summary>
internal sealed class Sheet
{
    /// <summary>What every graphics chip of the last fifteen years takes.</summary>
    private const int MaxSide = 4096;

    public Sheet(string name, IEnumerable<Picture> pictures)
    {
        Name = name;
        Pictures = [.. pictures.OrderBy(picture => picture.Name, StringComparer.Ordinal)];
        // Pivot, UnitsPerWorldUnit and JpegQuality belong to the key because they change the
        // sprites or the file. As the pictures are sorted, the order in which they came doesn't
        // matter.
        ContentKey = Picture.Hash(string.Join('\n', Pictures.Select(picture =>
            $"{picture.Name} {picture.ContentKey} {picture.Pivot} {picture.Settings.UnitsPerWorldUnit} {picture.Settings.JpegQuality}")));
    }

    public string Name { get; }
    public IReadOnlyList<Picture> Pictures { get; }
    public string ContentKey { get; }

    /// <summary>Writes the image or images; returns the sprites by name.</summary>
    public SortedDictionary<string, Sprite> Write(PictureCache cache, string folder)
    {
        var sprites = new SortedDictionary<string, Sprite>(StringComparer.Ordinal);
        var waiting = Pictures.Select(picture => (Picture: picture, Drawn: cache.Load(picture)))
            .OrderByDescending(entry => entry.Drawn.Pixels.Height)
            .ThenBy(entry => entry.Picture.Name, StringComparer.Ordinal)
            .ToList();
        var padding = waiting.Count == 1 ? 0 : SheetImage.Padding;

        for (var page = 1; waiting.Count > 0; page++)
        {
            var packer = new SkylinePacker(ChooseWidth(waiting.Select(entry => entry.Drawn.Pixels), padding), MaxSide);
            var placed = new List<(Picture Picture, DrawnPicture Drawn, SKPointI Place)>();
            foreach (var (picture, drawn) in waiting)
            {
                if (packer.Place(new(drawn.Pixels.Width + 2 * padding, drawn.Pixels.Height + 2 * padding)) is { } place)
                {
                    placed.Add((picture, drawn, new(place.X + padding, place.Y + padding)));
                }
            }

            // The first in the list finds an empty page, so if nothing was placed it fits on none.
            // Without this fault the loop would never end.
            if (placed.Count == 0)
            {
                throw new Fault(waiting[0].Picture.File, 1, $"the picture is larger than {MaxSide} pixels");
            }

            // Has to happen before the next page: the pixels of the placed ones are disposed
            // below, and ChooseWidth reads the sizes of all that still wait.
            waiting.RemoveAll(entry => placed.Exists(done => done.Picture == entry.Picture));

            var quality = Pictures[0].Settings.JpegQuality;
            var file = (page == 1 ? Name : $"{Name}-{page}") + (quality is null ? ".png" : ".jpg");
            // The packer's width was only an estimate; the image ends behind the rightmost picture
            // and its padding.
            var width = placed.Max(entry => entry.Place.X + entry.Drawn.Pixels.Width + padding);
            using var image = new SheetImage(width, packer.UsedHeight);
            foreach (var (picture, drawn, place) in placed)
            {
                if (quality is not null && !drawn.IsOpaque)
                {
                    throw new Fault(picture.File, 1, "the picture has see-through parts, which a JPEG cannot hold");
                }

                image.Draw(drawn, picture, place);
                sprites.Add(picture.Name, Describe(picture, drawn, place, file));
                drawn.Pixels.Dispose();
            }
            image.Save(Path.Combine(folder, file), quality);
        }
        return sprites;
    }

    /// <summary>
    /// Aims at a square with a tenth more room than the padded pictures take, but no narrower than
    /// the widest. Two of 92 by 92 with a padding of 4 take 20000 pixels, and the root of 22000
    /// gives 148.
    /// </summary>
    private static int ChooseWidth(IEnumerable<SKBitmap> pictures, int padding)
    {
        var (area, widest) = (0L, 0);
        foreach (var picture in pictures)
        {
            area += (picture.Width + 2L * padding) * (picture.Height + 2 * padding);
            widest = Math.Max(widest, picture.Width + 2 * padding);
        }
        return Math.Min(MaxSide, Math.Max(widest, (int)Math.Sqrt(area * 1.1)));
    }

    private static Sprite Describe(Picture picture, DrawnPicture drawn, SKPointI place, string file)
    {
        // Left and Top are pixels; divided by the scale they become units of the picture, so 6 at
        // a scale of 2 gives 3.
        var scale = picture.Settings.Scale!.Value;
        return new(
            file,
            [place.X, place.Y, drawn.Pixels.Width, drawn.Pixels.Height],
            scale,
            picture.Settings.UnitsPerWorldUnit!.Value,
            [picture.Size.Width, picture.Size.Height],
            [drawn.Left / scale, drawn.Top / scale],
            [picture.Pivot.X, picture.Pivot.Y],
            picture.Border);
    }
}
