namespace Vostrel.Engine.Sound;

/// <summary>Plays one clip at a time into a bus. Volume, pitch, looping and bus may change while it plays.</summary>
public sealed class SoundSource(MixerBus bus)
{
    private const float SlowestPitch = 0.01f;

    private Voice? voice;

    /// <summary>What the next <see cref="Play"/> starts.</summary>
    public SoundClip? Clip { get; set; }

    public MixerBus Bus { get; set; } = bus;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set => field = Math.Max(value, SlowestPitch); } = 1;

    public bool IsLooping { get; set; }

    public bool IsPaused { get; set; }

    /// <summary>True from the call of <see cref="Play"/>, also while a delayed start is still to come.</summary>
    public bool IsPlaying => voice?.IsPlayedBy(this) == true;

    public void Play(float delaySeconds = 0)
    {
        Stop();
        if (Clip is { FrameCount: > 0 } clip)
        {
            voice = Bus.Mixer.Start(this, clip, delaySeconds);
        }
    }

    public void Stop()
    {
        if (IsPlaying)
        {
            voice!.Release();
        }

        voice = null;
    }
}
