namespace Vostrel.Engine.Sound;

/// <summary>Recorded sound at the mixer's rate, with the samples of its one or two channels in turn.</summary>
public sealed class SoundClip(string name, int channels, ReadOnlyMemory<short> samples)
{
    public const string MusicEnding = ".music";

    public string Name { get; } = name;

    public int Channels { get; } = channels;

    public int FrameCount { get; } = samples.Length / channels;

    public float LengthSeconds => (float)FrameCount / Mixer.SampleRate;

    private PackedMusic? Packed { get; set; }

    /// <summary>Reads a WAV file or packed music; the clip is called like the file.</summary>
    public static SoundClip Load(string path)
    {
        if (Path.GetExtension(path) != MusicEnding)
        {
            return WavFile.Read(path);
        }

        var music = new PackedMusic(File.ReadAllBytes(path));
        return new(Path.GetFileNameWithoutExtension(path), PackedMusic.Channels, music.Samples) { Packed = music };
    }

    /// <summary>
    /// All samples, of which those after this frame may still be missing. Damaged music falls silent: an exception on the thread of
    /// the sound device would end the game.
    /// </summary>
    internal ReadOnlySpan<short> SamplesUntil(int frame)
    {
        try
        {
            Packed?.UnpackUntil(frame);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"unpacking {Name}");
            Packed = null;
        }

        return samples.Span;
    }
}
