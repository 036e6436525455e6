namespace Vostrel.Engine.Tweens;

/// <summary>
/// Plays all tweens of the game, in the order in which they were made: of two on one value the later one shows.
/// Groups of them are found by their owner or their tag.
/// </summary>
public sealed class TweenRunner
{
    private readonly List<Motion?> running = [];
    private readonly List<Motion> retired = [];
    private int gaps;

    /// <summary>How many tweens there are in all.</summary>
    public int Total => running.Count - gaps;

    /// <summary>How many tweens of this node, or with this tag, are on their way.</summary>
    public int Count(object ownerOrTag)
    {
        var count = 0;
        foreach (var motion in running)
        {
            if (motion != null && Belongs(motion, ownerOrTag))
            {
                count++;
            }
        }

        return count;
    }

    /// <summary>Takes them all to their ends, callbacks included, and returns how many there were.</summary>
    public int CompleteAll(object ownerOrTag)
    {
        var count = 0;
        for (int i = 0, last = running.Count; i < last; i++)
        {
            if (running[i] is { } motion && Belongs(motion, ownerOrTag))
            {
                motion.Complete();
                count++;
            }
        }

        return count;
    }

    /// <summary>Ends them all where they stand.</summary>
    public void KillAll(object ownerOrTag)
    {
        for (int i = 0, last = running.Count; i < last; i++)
        {
            if (running[i] is { } motion && Belongs(motion, ownerOrTag))
            {
                motion.Kill();
            }
        }
    }

    internal void Add(Motion motion)
    {
        motion.Place = running.Count;
        running.Add(motion);
    }

    internal void Remove(Motion motion)
    {
        if (motion.Place >= 0)
        {
            running[motion.Place] = null;
            motion.Place = -1;
            gaps++;
        }
    }

    /// <summary>It may still be at work further up the stack, so it serves no other tween before the next frame.</summary>
    internal void Retire(Motion motion) => retired.Add(motion);

    internal void RunFrame(Clock clock)
    {
        foreach (var motion in retired)
        {
            motion.Recycle();
        }

        retired.Clear();
        CloseGaps();
        for (int i = 0, last = running.Count; i < last; i++)
        {
            if (running[i] is { } motion)
            {
                Step(motion, clock);
            }
        }
    }

    /// <summary>Ends the tweens whose owners were destroyed, before anything new is built in their place.</summary>
    internal void EndOrphans()
    {
        for (int i = 0, last = running.Count; i < last; i++)
        {
            if (running[i] is { Owner.IsAlive: false } motion)
            {
                motion.Leave();
            }
        }
    }

    private static void Step(Motion motion, Clock clock)
    {
        try
        {
            motion.Step(clock);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"a tween of \"{motion.Owner.Name}\"");
            motion.Leave();
        }
    }

    private static bool Belongs(Motion motion, object ownerOrTag) =>
        !motion.IsAtEnd &&
        (motion.Owner == (ownerOrTag is Component component ? component.Node : ownerOrTag) || ownerOrTag.Equals(motion.Tag));

    private void CloseGaps()
    {
        if (gaps == 0)
        {
            return;
        }

        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i] is { } motion)
            {
                motion.Place = kept;
                running[kept++] = motion;
            }
        }

        running.RemoveRange(kept, running.Count - kept);
        gaps = 0;
    }
}
