using System.Buffers.Binary;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>
/// The frame around the bytes of a savegame file: a binary serialization stream that holds one byte array, which older
/// versions of the game wrote too. It is read by hand, since general readers of such streams make any object they name.
/// </summary>
internal static class ByteArrayRecord
{
    private const int LengthOffset = 22;
    private const byte End = 11;

    private static ReadOnlySpan<byte> Start =>
        [0, 1, 0, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 1, 0, 0, 0, 0, 0, 0, 0, 15, 1, 0, 0, 0, 0, 0, 0, 0, 2];

    public static byte[] Wrap(ReadOnlySpan<byte> content)
    {
        var record = new byte[Start.Length + content.Length + 1];
        Start.CopyTo(record);
        BinaryPrimitives.WriteInt32LittleEndian(record.AsSpan(LengthOffset), content.Length);
        content.CopyTo(record.AsSpan(Start.Length));
        record[^1] = End;
        return record;
    }

    /// <summary>Older versions left bytes of a longer file behind the end; they mean nothing.</summary>
    public static byte[] Unwrap(ReadOnlySpan<byte> record)
    {
        if (record.Length <= Start.Length
            || !record.StartsWith(Start[..LengthOffset])
            || record[Start.Length - 1] != Start[^1])
        {
            throw new InvalidDataException("This is no savegame.");
        }

        var length = BinaryPrimitives.ReadInt32LittleEndian(record[LengthOffset..]);
        var content = record[Start.Length..];
        return length >= 0 && length < content.Length && content[length] == End
            ? content[..length].ToArray()
            : throw new InvalidDataException("The savegame breaks off.");
    }
}
