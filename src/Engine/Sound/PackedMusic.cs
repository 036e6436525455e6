using System.Buffers.Binary;
using Concentus;

namespace Vostrel.Engine.Sound;

/// <summary>Long stereo sound, an eighth as large as its samples. It is unpacked as far as it is played, and then stays so.</summary>
/// <param name="file">Its frames, those to leave out at the start, and Opus packets, each with its length before it.</param>
internal sealed class PackedMusic(byte[] file)
{
    public const int Channels = 2;
    public const int HeaderBytes = 2 * sizeof(int);
    public const int Rate = 48_000;
    public const int FramesPerPacket = Rate / 50;

    private readonly short[] samples = new short[Channels * BinaryPrimitives.ReadInt32LittleEndian(file)];
    private readonly short[] packet = new short[Channels * FramesPerPacket];
    private readonly IOpusDecoder decoder = OpusCodecFactory.CreateDecoder(Rate, Channels);
    private int next = HeaderBytes;
    private int unpacked = -Channels * BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(sizeof(int)));

    static PackedMusic() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public ReadOnlyMemory<short> Samples => samples;

    /// <summary>Several mixers may play the same music.</summary>
    public void UnpackUntil(int frame)
    {
        lock (samples)
        {
            for (var end = Math.Min(Channels * frame, samples.Length); unpacked < end; unpacked += packet.Length)
            {
                var length = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(next));
                next += sizeof(ushort);
                decoder.Decode(file.AsSpan(next, length), packet, FramesPerPacket);
                next += length;

                var from = Math.Max(0, -unpacked);
                var until = Math.Min(packet.Length, samples.Length - unpacked);
                if (from < until)
                {
                    packet.AsSpan(from..until).CopyTo(samples.AsSpan(unpacked + from));
                }
            }
        }
    }
}
