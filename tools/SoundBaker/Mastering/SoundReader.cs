/*
 * Loads a baked effect or piece of music by its enum name and turns its 16 bit samples into a
 * Sound; the file's extension decides between plain WAV and packed music.
 */
using System.Runtime.InteropServices;
using Vostrel.Engine.Sound;

namespace Pelorin.SoundBaker.Mastering;

/// <summary>Reads back what was baked, as players hear it.</summary>
internal static class SoundReader
{
    private const int WavHeaderBytes = 44;

    /// <param name="name">From <see cref="SoundEnum"/>.</param>
    public static Sound Read(string folder, string name)
    {
        var path = Bake.FileOf(folder, Enum.Parse<SoundEnum>(name));
        var bytes = File.ReadAllBytes(path);
        if (Path.GetExtension(path) == ".wav")
        {
            // The header holds the channel count at byte 22.
            return Read(MemoryMarshal.Cast<byte, short>(bytes.AsSpan(WavHeaderBytes)), BitConverter.ToInt16(bytes, 22));
        }

        var music = new PackedMusic(bytes);
        // Unpacks the whole piece before its samples are read.
        music.UnpackUntil(music.Samples.Length);
        return Read(music.Samples.Span, PackedMusic.Channels);
    }

    /// <summary>
    /// With one channel both indices meet on the same sample, so left and right become equal.
    /// </summary>
    private static Sound Read(ReadOnlySpan<short> samples, int channels)
    {
        var (left, right) = (new float[samples.Length / channels], new float[samples.Length / channels]);
        for (var i = 0; i < left.Length; i++)
        {
            left[i] = samples[i * channels] / (float)short.MaxValue;
            right[i] = samples[i * channels + channels - 1] / (float)short.MaxValue;
        }

        return new(left, right);
    }
}
