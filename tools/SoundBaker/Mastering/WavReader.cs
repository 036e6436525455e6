/*
 * Turns a 16 bit WAV file into a Sound, relying on the fixed 44 byte header of WavWriter instead
 * of searching for chunks.
 */
using System.Runtime.InteropServices;

namespace Pelorin.SoundBaker.Mastering;

/// <summary>Reads back what <see cref="WavWriter"/> wrote.</summary>
internal static class WavReader
{
    private const int HeaderBytes = 44;

    public static Sound Read(string path)
    {
        var bytes = File.ReadAllBytes(path);
        var channels = BitConverter.ToInt16(bytes, 22);
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(HeaderBytes));
        var (left, right) = (new float[samples.Length / channels], new float[samples.Length / channels]);
        for (var i = 0; i < left.Length; i++)
        {
            left[i] = samples[i * channels] / (float)short.MaxValue;
            // The last channel of the frame: the second in stereo, the same sample again in mono.
            right[i] = samples[i * channels + channels - 1] / (float)short.MaxValue;
        }

        return new(left, right);
    }
}
