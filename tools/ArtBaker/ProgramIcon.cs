/*
 * Draws one picture at several sizes and packs the PNG images into a single icon file. Write reads
 * the picture once, has Draw render it anew for each side that the format lists, and passes the
 * results to ForMac where the extension is .icns, to ForWindows otherwise. Both build the whole
 * file in memory before it is written.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Pelorin.ArtBaker;

/// <summary>A picture as Windows (.ico) and macOS (.icns) want it for a program: one file with an image for each size.</summary>
internal static class ProgramIcon
{
    private static readonly int[] WindowsSides = [16, 24, 32, 48, 64, 256];

    private static readonly (string Kind, int Side)[] MacSides =
        [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static void Write(string pictureFile, string file)
    {
        var picture = Picture.Read("icon", pictureFile, FolderSettings.Default);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Path.GetExtension(file) == ".icns"
            ? ForMac([.. MacSides.Select(image => (image.Kind, Draw(picture, image.Side)))])
            : ForWindows([.. WindowsSides.Select(side => (side, Draw(picture, side)))]));
    }

    private static byte[] Draw(Picture picture, int side)
    {
        // The scale follows from the width: a picture 64 wide is drawn at 4 for a side of 256.
        var drawn = DrawnPicture.Draw(picture, side / picture.Size.Width);
        using var pixels = drawn.Pixels;
        using var image = new SKBitmap(pixels.Info.WithSize(side, side));
        using var canvas = new SKCanvas(image);
        canvas.Clear();
        canvas.DrawBitmap(pixels, drawn.Left, drawn.Top, SKSamplingOptions.Default);
        return SheetImage.ToPng(image);
    }

    private static byte[] ForWindows((int Side, byte[] Png)[] images)
    {
        const int headLength = 6;
        const int entryLength = 16;
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        writer.Write([0, 0, 1, 0, (byte)images.Length, 0]);
        // Places count from the start of the file: with 6 images the first lies at 6 + 16 * 6 =
        // 102, right behind the entries. The images have to follow in the order of their entries.
        var place = headLength + entryLength * images.Length;
        foreach (var (side, png) in images)
        {
            // 256 is written as 0; one plane of 32 bits.
            writer.Write([(byte)side, (byte)side, 0, 0, 1, 0, 32, 0]);
            writer.Write(png.Length);
            writer.Write(place);
            place += png.Length;
        }

        Array.ForEach(images, image => writer.Write(image.Png));
        return stream.ToArray();
    }

    private static byte[] ForMac((string Kind, byte[] Png)[] images)
    {
        const int headLength = 8;
        static byte[] Chunk(string kind, byte[] data)
        {
            var length = new byte[sizeof(int)];
            // The length counts its own head too: 100 bytes of data give 108.
            BinaryPrimitives.WriteInt32BigEndian(length, headLength + data.Length);
            return [.. System.Text.Encoding.ASCII.GetBytes(kind), .. length, .. data];
        }

        return Chunk("icns", [.. images.SelectMany(image => Chunk(image.Kind, image.Png))]);
    }
}
