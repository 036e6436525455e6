/*
 * Stores a Sound as a WAV file with a 44 byte header, whose layout the readers rely on, and offers
 * the rounding to 16 bits that MusicWriter uses too.
 */
using System.Runtime.InteropServices;

namespace Pelorin.SoundBaker.Mastering;

internal static class WavWriter
{
    /// <summary>Writes 16 bit PCM, in one channel where both are the same. The file appears when it is whole.</summary>
    public static void Write(string path, Sound sound)
    {
        var channels = sound.Left.SequenceEqual(sound.Right) ? 1 : 2;
        var samples = new short[sound.Length * channels];
        for (var i = 0; i < sound.Length; i++)
        {
            samples[i * channels] = Quantise(sound.Left[i]);
            // In mono this overwrites the slot just filled, with an equal value.
            samples[i * channels + channels - 1] = Quantise(sound.Right[i]);
        }

        var data = MemoryMarshal.AsBytes(samples.AsSpan());
        using (var writer = new BinaryWriter(File.Create(path + ".part")))
        {
            writer.Write("RIFF"u8);
            // Counts the bytes after this field: the other 36 of the header and the data.
            writer.Write(36 + data.Length);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            writer.Write((short)1);
            writer.Write((short)channels);
            writer.Write(Sound.Rate);
            writer.Write(Sound.Rate * channels * sizeof(short));
            writer.Write((short)(channels * sizeof(short)));
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(data.Length);
            writer.Write(data);
        }

        File.Move(path + ".part", path, overwrite: true);
    }

    /// <summary>
    /// Clamps first, so louder samples stop at 32767 or -32767 instead of overflowing; 0.5 becomes
    /// 16384.
    /// </summary>
    internal static short Quantise(float sample) => (short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
