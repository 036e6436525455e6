namespace Vostrel.Engine.Sound;

/// <summary>Recorded sound at the mixer's rate, with the samples of its one or two channels in turn.</summary>
public sealed class SoundClip(string name, int channels, ReadOnlyMemory<short> samples)
{
    public string Name { get; } = name;

    public int Channels { get; } = channels;

    public int FrameCount { get; } = samples.Length / channels;

    public float LengthSeconds => (float)FrameCount / Mixer.SampleRate;

    internal ReadOnlySpan<short> Samples => samples.Span;

    /// <summary>Reads a WAV file; the clip is called like the file.</summary>
    public static SoundClip Load(string path) => WavFile.Read(path);
}
