/*
 * Writes one drawing as a Windows icon and as a Mac icon and reads the results back. Both tests
 * use the same Write, where only the file's ending differs.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Pelorin.ArtBaker.Tests;

public sealed class ProgramIconTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("icon");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void WindowsFindsAnImageForEachSize()
    {
        var file = Write("ball.ico");

        using var codec = SKCodec.Create(new MemoryStream(file));
        using var largest = SKBitmap.Decode(file);
        Assert.Equal(SKEncodedImageFormat.Ico, codec.EncodedFormat);
        // The drawing is red from its middle down. At 256 pixels that begins at row 128, so row
        // 200 is red and row 40 is transparent.
        Assert.Equal((256, 256, SKColors.Red), (largest.Width, largest.Height, largest.GetPixel(128, 200)));
        Assert.Equal(SKColors.Empty, largest.GetPixel(128, 40));
    }

    [Fact]
    public void MacsFindAnImageForEachSize()
    {
        var file = Write("ball.icns").AsSpan();

        // The file starts with eight bytes, of which the last four are its whole length,
        // big-endian.
        Assert.Equal(file.Length, BinaryPrimitives.ReadInt32BigEndian(file[4..]));
        var sides = new List<int>();
        // Each entry has a type of four bytes and a length of four that counts these eight too.
        // Adding the length thus leads to the next entry, and the image begins eight bytes in.
        for (var place = 8; place < file.Length; place += BinaryPrimitives.ReadInt32BigEndian(file[(place + 4)..]))
        {
            using var image = SKBitmap.Decode(file[(place + 8)..]);
            sides.Add(image.Width);
        }

        Assert.Equal([32, 64, 128, 256, 512, 1024], sides);
    }

    private byte[] Write(string name)
    {
        var drawing = Path.Combine(folder.FullName, "ball.svg");
        File.WriteAllText(drawing, """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40"><rect y="20" width="40" height="20" fill="#F00"/></svg>""");
        var file = Path.Combine(folder.FullName, name);
        ProgramIcon.Write(drawing, file);
        return File.ReadAllBytes(file);
    }
}
