/*
 * Stores each drawn picture in a file named after its ContentKey, so a changed picture counts as
 * missing and equal ones share a file. Draw makes the file, Load needs it to exist, and DropAllBut
 * deletes those that no picture names any more.
 */
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>Keeps drawn pictures from build to build, so that only changed ones are drawn again.</summary>
internal sealed class PictureCache(string folder)
{
    public bool Has(Picture picture) => File.Exists(PathOf(picture));

    public void Draw(Picture picture)
    {
        var drawn = DrawnPicture.Draw(picture, picture.Settings.Scale!.Value);
        Directory.CreateDirectory(folder);
        // Has only asks whether the file exists, so it gets its final name once it is complete.
        // Pictures with the same key share this draft and must not be drawn at the same time.
        var draft = PathOf(picture) + ".new";
        using (var writer = new BinaryWriter(File.Create(draft)))
        {
            writer.Write(drawn.Left);
            writer.Write(drawn.Top);
            writer.Write(SheetImage.ToPng(drawn.Pixels, effort: 1));
        }
        drawn.Pixels.Dispose();
        File.Move(draft, PathOf(picture), overwrite: true);
    }

    public DrawnPicture Load(Picture picture)
    {
        var data = File.ReadAllBytes(PathOf(picture)).AsSpan();
        // Undoes the layout of Draw: Left in bytes 0 to 3, Top in 4 to 7, then the PNG.
        return new(SKBitmap.Decode(data[8..]), BitConverter.ToInt32(data), BitConverter.ToInt32(data[4..]));
    }

    public void DropAllBut(IEnumerable<Picture> pictures)
    {
        var kept = pictures.Select(PathOf).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder, "*.picture").Where(file => !kept.Contains(file)))
        {
            File.Delete(file);
        }
    }

    private string PathOf(Picture picture) => Path.Combine(folder, picture.ContentKey + ".picture");
}
