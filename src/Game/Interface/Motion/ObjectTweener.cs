namespace Pelorin.Tweens;

/// <summary>Gives the node a motion of its own, once or again and again, while it is shown.</summary>
public abstract class ObjectTweener : Component
{
    private Tween tween;

    /// <summary>Begins whenever the node is shown.</summary>
    public bool AutoStart { get; init; } = true;

    /// <summary>Seconds; below 0 it begins in the middle.</summary>
    public float AutoStartDelay { get; init; }

    public bool IsLooping { get; init; }

    /// <summary>Seconds.</summary>
    public float DelayBetweenLoops { get; init; } = 0.1f;

    /// <summary>Begins anew.</summary>
    /// <param name="offset">Seconds that are skipped; below 0 those that it waits.</param>
    public void StartTween(float offset = 0)
    {
        if (!IsActive)
        {
            return;
        }

        StopTween();
        var motion = CreateTween();
        var hasMotion = motion.Seconds > 0;
        var sequence = new Sequence(Node).Append(motion);
        if (IsLooping && hasMotion)
        {
            sequence.AppendInterval(DelayBetweenLoops).SetLoops();
        }

        tween = offset > 0 ? sequence.GoTo(offset) : sequence.SetDelay(-offset);
    }

    /// <summary>Takes the motion to its end, or an endless one back to its beginning: nothing is left crooked.</summary>
    public void StopTween()
    {
        if (float.IsInfinity(tween.Seconds))
        {
            tween.Rewind();
        }

        tween.Complete();
    }

    /// <summary>For a routine to wait until it has ended, or not at all where nothing moves.</summary>
    public Tween WaitForCompletion() => tween;

    protected abstract Tween CreateTween();

    protected override void Activated()
    {
        if (AutoStart)
        {
            StartTween(-AutoStartDelay);
        }
    }

    protected override void Deactivated() => StopTween();
}
