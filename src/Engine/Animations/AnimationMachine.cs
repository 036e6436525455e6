namespace Vostrel.Engine.Animations;

/// <summary>
/// Plays one clip at a time. It begins with its first state each time it or its node is switched on, and changes the
/// state when a clip ends or the game gives a signal.
/// </summary>
[Tracked]
public sealed partial class AnimationMachine : Component
{
    private readonly Signals signals = new();

    public IEnumerable<string> StateNames => states.Select(known => known.Name);

    public string CurrentState => state?.Name ?? "";

    /// <summary>How much of the state's clip was played; a looping one counts on beyond 1.</summary>
    public float Progress => state is { Clip: { } clip } ? (float)(time / clip.Seconds) : 1;

    public float Speed { get; set; } = 1;

    /// <summary>How long things take from the pose of one state into that of the next.</summary>
    public float BlendSeconds { get; set; }

    /// <summary>Without this, what clips would call is left out.</summary>
    public bool FiresEvents { get; set; } = true;

    /// <summary>Goes on where it was when it is switched on again, rather than anew.</summary>
    public bool KeepsState { get; set; }

    public int ClipCount
    {
        get
        {
            var count = 0;
            foreach (var candidate in states)
            {
                count += candidate.Clip == null ? 0 : 1;
            }

            return count;
        }
    }

    /// <summary>
    /// Stays set until a way that it opens is taken, or the machine is switched off. On a hidden node it is lost.
    /// </summary>
    public void SetTrigger(string trigger)
    {
        if (!Knows(trigger))
        {
            Log.Warning($"The animations of \"{Node.Name}\" know no trigger \"{trigger}\".");
        }
        else if (Node.ActiveInHierarchy)
        {
            signals.Set(trigger);
        }
    }

    /// <summary>Changes to a state at once, at any part of its clip. What lies before that is not called.</summary>
    public void Play(string stateName, float progress = 0)
    {
        if (FindOrWarn(stateName) is { } next)
        {
            Enter(next, progress * next.Seconds);
        }
    }

    /// <summary>Back to the first state, with no trigger set.</summary>
    public void Rebind()
    {
        signals.ResetTriggers();
        if (states.Count > 0)
        {
            Enter(states[0]);
        }
    }

    /// <summary>Moves it on by hand. With 0 seconds, triggers act at once instead of later in the frame.</summary>
    public void Advance(float seconds)
    {
        if (IsActive)
        {
            FollowSignals();
            blendedSeconds += seconds;
            if (holdsLastPose && blends)
            {
                ShowPose();
            }

            PlayOn(seconds * Speed);
        }
    }

    /// <summary>Gives a state another clip. If it is playing, the new one starts.</summary>
    public void SetClip(string stateName, Clip clip)
    {
        if (FindOrWarn(stateName) is { } changed)
        {
            changed.Clip = clip;
            if (changed == state)
            {
                Enter(changed);
            }
        }
    }

    protected internal override void Activated()
    {
        if ((!KeepsState || state == null) && states.Count > 0)
        {
            Enter(states[0], atOnce: true);
        }
    }

    protected internal override void Deactivated()
    {
        run++;
        signals.ResetTriggers();
    }

    private AnimationState? Find(string? name)
    {
        foreach (var candidate in states)
        {
            if (candidate.Name == name)
            {
                return candidate;
            }
        }

        return null;
    }

    private AnimationState? FindOrWarn(string name)
    {
        var found = Find(name);
        if (found == null)
        {
            Log.Warning($"The animations of \"{Node.Name}\" have no state \"{name}\".");
        }

        return found;
    }
}
