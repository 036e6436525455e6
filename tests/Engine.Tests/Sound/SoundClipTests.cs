/*
 * Writes wave files into a temporary folder and compares what SoundClip.Load makes of them with
 * the samples that went in. Wav lays out the bytes, Write stores them and returns the path, and
 * Dispose removes the folder after each test.
 */
using System.Runtime.InteropServices;
using Vostrel.Engine.Sound;

namespace Vostrel.Engine.Tests.Sound;

public sealed class SoundClipTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(1, 0.5)]
    [InlineData(2, 0.5)]
    [InlineData(2, 20)]
    public void AWrittenFileIsReadBackSampleBySample(short channels, double seconds)
    {
        // The cast wraps round, so negative samples are covered too: 1057 gives 32767 and 1058
        // gives -32738.
        var samples = Enumerable.Range(0, (int)(seconds * 48_000) * channels).Select(i => (short)(i * 31)).ToArray();

        var clip = SoundClip.Load(Write("Bark", Wav(channels, 48_000, samples)));

        Assert.Equal("Bark", clip.Name);
        Assert.Equal(channels, clip.Channels);
        Assert.Equal(seconds, clip.LengthSeconds, 3);
        Assert.True(clip.SamplesUntil(clip.FrameCount).SequenceEqual(samples));
    }

    [Fact]
    public void WhatIsNoSoundOfOursIsRefusedWithItsPath()
    {
        var good = Wav(1, 48_000, new short[100]);
        // Cut at 20, the file ends after the header of the note chunk; at 40, inside the format
        // fields; at ^1, one byte short of its samples. The last is well formed but has another
        // rate.
        byte[][] unreadable = [[], [.. "not a sound at all"u8], good[..20], good[..^1], good[..40], Wav(1, 44_100, new short[100])];

        foreach (var bytes in unreadable)
        {
            var path = Write("Broken", bytes);
            Assert.Contains(path, Assert.Throws<InvalidDataException>(() => SoundClip.Load(path)).Message);
        }
    }

    private string Write(string name, byte[] bytes)
    {
        var path = Path.Combine(folder, name + ".wav");
        File.WriteAllBytes(path, bytes);
        return path;
    }

    private static byte[] Wav(short channels, int rate, short[] samples)
    {
        var bytes = MemoryMarshal.AsBytes(samples.AsSpan());
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write("RIFF"u8);
        // This size counts what follows it: 4 for WAVE, 10 for the note chunk, 24 for the format
        // chunk and 8 for the data header make 46.
        writer.Write(bytes.Length + 46);
        writer.Write("WAVEnote"u8);
        // One byte of content and one of padding: a reader has to skip both to find the format
        // chunk.
        writer.Write(1);
        writer.Write((short)0);
        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write(channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes.Length);
        writer.Write(bytes);
        return stream.ToArray();
    }
}
