namespace Vostrel.Engine.Film;

/// <summary>
/// Plays a clip. Both events come from <see cref="Advance"/>, never from within <see cref="Play"/>;
/// <see cref="Ended"/> comes for every clip that isn't stopped, also for a missing or empty one.
/// </summary>
public sealed class FilmPlayer
{
    private enum State { Stopped, Starting, Playing, Paused }

    private State state;

    public event Action? Started;

    public event Action? Ended;

    public FilmClip? Clip { get; private set; }

    public float Seconds { get; private set; }

    public bool IsPlaying => state is State.Starting or State.Playing;

    public int Frame => Clip is null ? 0 : (int)(Seconds * Clip.FrameRate);

    /// <summary>Key of the picture to show. The last one stays after the end, until the player is stopped.</summary>
    public string? Picture => Clip?.Stills.LastOrDefault(still => still.StartSeconds <= Seconds).Picture;

    public void Play(FilmClip? clip)
    {
        Clip = clip;
        Seconds = 0;
        state = State.Starting;
    }

    public void Pause()
    {
        if (IsPlaying)
        {
            state = State.Paused;
        }
    }

    public void Resume()
    {
        if (state == State.Paused)
        {
            state = State.Playing;
        }
    }

    /// <summary>Takes the clip away, without an event.</summary>
    public void Stop()
    {
        Clip = null;
        Seconds = 0;
        state = State.Stopped;
    }

    public void Advance(float seconds)
    {
        if (state == State.Starting)
        {
            state = State.Playing;
            Started?.Invoke();
            return;
        }

        if (state != State.Playing)
        {
            return;
        }

        Seconds += seconds;
        if (Clip is not null && Seconds < Clip.LengthSeconds)
        {
            return;
        }

        state = State.Stopped;
        Ended?.Invoke();
    }
}
