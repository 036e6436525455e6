/*
 * Moves the machine through its states. RunFrame calls Advance, which follows signals and then
 * lets PlayOn add time, show the pose, fire due events and change the state at a clip's end. A
 * change of state goes through Enter, which sets the time, the next event and the blend anew.
 * Enter also raises run, by which PlayOn and FireEvents notice that an event's action has changed
 * the state.
 */
namespace Vostrel.Engine.Animations;

public sealed partial class AnimationMachine
{
    private AnimationState? state;
    private readonly TrackList leaving = new();
    private TrackList moving = TrackList.Empty;
    private float blendedSeconds;
    private bool blends;
    private double time;
    private int nextEvent;
    private long eventLoop;
    private int run;
    private bool holdsLastPose;

    internal void RunFrame(Clock clock)
    {
        if (!HasStarted)
        {
            return;
        }

        try
        {
            Advance(clock.Delta);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"the animations of \"{Node.Name}\"");
        }
    }

    /// <summary>Shows the first pose at once, but calls nothing: that begins with the next step.</summary>
    private void Enter(AnimationState next, double start = 0, bool atOnce = false)
    {
        run++;
        state = next;
        time = start;
        holdsLastPose = false;
        signals.HaveChanged = true;
        // A looping clip of 2 s started at 5 s is in loop 2: an event at 0.5 s was due at 4.5 and
        // is skipped, one at 1 s is due at 5 and still fires.
        eventLoop = next.Loops ? (long)(start / next.Seconds) : 0;
        nextEvent = 0;
        while (next.Clip is { } clip && nextEvent < clip.Events.Count && TimeOf(clip, clip.Events[nextEvent]) < start)
        {
            nextEvent++;
        }

        var tracks = next.Clip?.Tracks ?? TrackList.Empty;
        moving.HandOverTo(tracks, leaving);
        moving = tracks;
        blendedSeconds = atOnce ? BlendSeconds : 0;
        ShowPose();
    }

    private void ShowPose()
    {
        // With BlendSeconds at 0 the share is 1 at once, and nothing is divided by 0.
        var share = blendedSeconds < BlendSeconds ? Ease.InOutSine.At(blendedSeconds / BlendSeconds) : 1;
        state!.Clip?.Show(time, share);
        leaving.PutBack(share);
        blends = share < 1;
        if (!blends)
        {
            leaving.Clear();
        }
    }

    /// <summary>Time that is left when a state ends goes to the next one, so a long frame loses nothing.</summary>
    private void PlayOn(double seconds)
    {
        // States without a clip last 0 seconds and could follow each other in a ring for ever, so
        // the passes are limited.
        for (var changes = 0; state != null && !holdsLastPose && changes <= states.Count; changes++)
        {
            var thisRun = run;
            time += seconds;
            ShowPose();
            FireEvents();
            if (run != thisRun || !IsActive || state.Loops || time < state.Seconds)
            {
                return;
            }

            // From 0.9 s, a step of 0.3 s in a clip of 1 s leaves 0.2 s for the next state.
            seconds = time - state.Seconds;
            time = state.Seconds;
            if (!FollowSignals() && !FollowClip())
            {
                holdsLastPose = true;
            }
        }
    }

    /// <summary>An event may hide, restart or move this very machine; then the rest of the old run is not called.</summary>
    private void FireEvents()
    {
        if (state!.Clip is not { Events.Count: > 0 } clip)
        {
            return;
        }

        var thisRun = run;
        while (run == thisRun && IsActive)
        {
            if (nextEvent == clip.Events.Count)
            {
                if (!clip.Loops)
                {
                    return;
                }

                nextEvent = 0;
                eventLoop++;
            }

            var due = clip.Events[nextEvent];
            if (TimeOf(clip, due) > time)
            {
                return;
            }

            // Counted before the call, so an action that calls Advance does not meet itself again.
            // It counts with FiresEvents off too, so missed events are not made up for later.
            nextEvent++;
            if (FiresEvents)
            {
                Fire(due);
            }
        }
    }

    private double TimeOf(Clip clip, ClipEvent due) => eventLoop * (double)clip.Seconds + due.Seconds;

    private void Fire(ClipEvent due)
    {
        try
        {
            due.Action();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"state \"{CurrentState}\" of \"{Node.Name}\" at {due.Seconds} s");
        }
    }

    private bool FollowSignals()
    {
        if (!signals.HaveChanged || state == null)
        {
            return false;
        }

        // Cleared before Enter, which sets it again so that triggers still set are tried on the
        // new state.
        signals.HaveChanged = false;
        foreach (var way in transitions)
        {
            if (way.Leaves(state) && signals.Take(way.Trigger))
            {
                Enter(way.To);
                return true;
            }
        }

        return false;
    }

    private bool FollowClip()
    {
        // Without Then, or with a name that is not found, PlayOn holds the last pose.
        if (state!.Then == null || FindOrWarn(state.Then) is not { } next)
        {
            return false;
        }

        Enter(next);
        return true;
    }
}
