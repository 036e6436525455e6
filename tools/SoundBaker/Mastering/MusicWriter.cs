/*
 * Encodes a loop as Opus packets behind a small header: the loop's length and the frames to skip,
 * both in frames. Each packet follows its own length as a 16 bit number. The input runs in from
 * the loop's end and out into its start, so every packet is full.
 */
using Concentus;
using Concentus.Enums;
using Vostrel.Engine.Sound;

namespace Pelorin.SoundBaker.Mastering;

/// <summary>Writes what <see cref="PackedMusic"/> reads. The file appears when it is whole.</summary>
internal static class MusicWriter
{
    private const int BitsPerSecond = 144_000;
    private const int LongestPacket = 1500;

    /// <summary>The end of the loop comes before its start, so that the codec is in full swing there, and nothing clicks.</summary>
    private const int FramesBefore = 4 * PackedMusic.FramesPerPacket;

    public static void Write(string path, Sound loop)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var encoder = OpusCodecFactory.CreateEncoder(PackedMusic.Rate, PackedMusic.Channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = BitsPerSecond;
        // The encoder delays its output by Lookahead, so the loop's first frame comes out after
        // the run-in and this delay.
        var framesToSkip = FramesBefore + encoder.Lookahead;
        var samples = new short[PackedMusic.Channels * PackedMusic.FramesPerPacket];
        var packet = new byte[LongestPacket];
        using (var writer = new BinaryWriter(File.Create(path + ".part")))
        {
            writer.Write(loop.Length);
            writer.Write(framesToSkip);
            // Goes on for Lookahead frames past the end, or the delayed tail of the loop would be
            // missing.
            for (var start = -FramesBefore; start < loop.Length + encoder.Lookahead; start += PackedMusic.FramesPerPacket)
            {
                for (var i = 0; i < PackedMusic.FramesPerPacket; i++)
                {
                    // Frame -1 becomes the last one, frame Length the first; the loop must last at
                    // least FramesBefore frames.
                    var frame = (start + i + loop.Length) % loop.Length;
                    samples[2 * i] = WavWriter.Quantise(loop.Left[frame]);
                    samples[2 * i + 1] = WavWriter.Quantise(loop.Right[frame]);
                }

                var length = encoder.Encode(samples, PackedMusic.FramesPerPacket, packet, packet.Length);
                writer.Write((ushort)length);
                writer.Write(packet.AsSpan(0, length));
            }
        }

        // The writer is closed by now, so its data is complete before the name changes.
        File.Move(path + ".part", path, overwrite: true);
    }
}
