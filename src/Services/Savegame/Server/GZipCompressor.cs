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

    /// <summary>The text of a reply, which may be packed. Empty where it makes no sense.</summary>
    public static string Decompress(WebReply reply)
    {
        try
        {
            return Decompress(reply.Body, reply.LargestSize);
        }
        catch (InvalidDataException exception)
        {
            Log.Warning($"A reply of {reply.Body.Length} bytes can't be unpacked: {exception.Message}");
            return "";
        }
    }

    /// <summary>Bytes that were never packed are taken as the text itself.</summary>
    /// <param name="bytes">They make no sense where they can't be unpacked.</param>
    /// <param name="largestSize">Of what is packed: a few bytes from outside can unpack to gigabytes.</param>
    public static string Decompress(byte[] bytes, int largestSize = int.MaxValue)
    {
        if (!bytes.AsSpan().StartsWith(Mark))
        {
            return Encoding.UTF8.GetString(bytes);
        }

        using var packed = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var text = new MemoryStream();
        var block = new byte[1 << 16];
        while (packed.Read(block) is > 0 and var length)
        {
            if (text.Length + length > largestSize)
            {
                throw new InvalidDataException($"More than {largestSize} bytes are packed in there.");
            }

            text.Write(block, 0, length);
        }

        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length).TrimStart('\uFEFF');
    }
}
