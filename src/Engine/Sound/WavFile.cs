using System.Runtime.InteropServices;

namespace Vostrel.Engine.Sound;

internal static class WavFile
{
    public static SoundClip Read(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path));
        var channels = 0;
        Expect(reader, "RIFF"u8, path);
        reader.ReadInt32();
        Expect(reader, "WAVE"u8, path);
        while (true)
        {
            var chunk = reader.ReadBytes(4).AsSpan();
            var length = chunk.Length == 4 ? reader.ReadInt32() : throw Unreadable(path, "it has no samples");
            var start = reader.BaseStream.Position;
            if (length < 0 || length > reader.BaseStream.Length - start)
            {
                throw Unreadable(path, "it is cut off");
            }

            if (chunk.SequenceEqual("fmt "u8))
            {
                channels = ReadFormat(reader, path);
            }
            else if (chunk.SequenceEqual("data"u8))
            {
                return channels == 0
                    ? throw Unreadable(path, "its format is missing")
                    : new SoundClip(Path.GetFileNameWithoutExtension(path), channels, ReadSamples(reader, length));
            }

            reader.BaseStream.Position = start + length + length % 2;
        }
    }

    private static int ReadFormat(BinaryReader reader, string path)
    {
        var encoding = reader.ReadInt16();
        var channels = reader.ReadInt16();
        var rate = reader.ReadInt32();
        reader.ReadInt32();
        reader.ReadInt16();
        var bits = reader.ReadInt16();
        return (encoding, rate, bits) == (1, Mixer.SampleRate, 16) && channels is 1 or 2
            ? channels
            : throw Unreadable(path, "it is not 16 bit PCM at 48 kHz in one or two channels");
    }

    private static short[] ReadSamples(BinaryReader reader, int length)
    {
        var samples = new short[length / sizeof(short)];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        return samples;
    }

    private static void Expect(BinaryReader reader, ReadOnlySpan<byte> mark, string path)
    {
        if (!reader.ReadBytes(4).AsSpan().SequenceEqual(mark))
        {
            throw Unreadable(path, "it is not a WAV file");
        }
    }

    private static InvalidDataException Unreadable(string path, string reason) => new($"Can't read the sound {path}: {reason}.");
}
