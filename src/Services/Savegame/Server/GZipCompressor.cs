using System.IO.Compression;
using System.Text;

namespace Vostrel.Services.Savegame;

/// <summary>Packs texts for files and servers.</summary>
public static class GZipCompressor
{
    private static ReadOnlySpan<byte> Mark => [0x1F, 0x8B];

    public static byte[] Compress(string text) => Compress(Encoding.UTF8.GetBytes(text));

    public static byte[] Compress(ReadOnlySpan<byte> utf8)
    {
        using var packed = new MemoryStream(utf8.Length / 2);
        using (var packer = new GZipStream(packed, CompressionLevel.Fastest))
        {
            packer.Write(utf8);
        }

        return packed.ToArray();
    }

    /// <summary>Bytes that were never packed are taken as the text itself.</summary>
    public static string Decompress(byte[] bytes)
    {
        if (!bytes.AsSpan().StartsWith(Mark))
        {
            return Encoding.UTF8.GetString(bytes);
        }

        using var reader = new StreamReader(new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress), Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
