namespace Vostrel.Engine.Tweens;

/// <summary>
/// Tweens that play one after another or together. Each starts from the value that it finds when its turn comes.
/// An ease on the sequence bends the time of the whole.
/// </summary>
public readonly record struct Sequence : ITween
{
    private readonly Tween tween;

    public Sequence(Node owner)
    {
        var motion = Pool<SequenceMotion>.Rent();
        motion.Enter(owner, Runtime.Current.Tweens, Ease.Linear);
        tween = new Tween(motion);
    }

    [Obsolete("A sequence needs an owner.", error: true)]
    public Sequence() => throw new InvalidOperationException("A sequence needs an owner.");

    Tween ITween.Handle => tween;

    bool IPending.IsFinished => !this.IsActive;

    private SequenceMotion? Motion => (SequenceMotion?)tween.Motion;

    public static implicit operator Tween(Sequence sequence) => sequence.tween;

    /// <summary>After all that is there.</summary>
    public Sequence Append(Tween part) => Add(Motion?.LoopSeconds, part);

    public Sequence Append(Action action) => Append(MomentFor(action));

    public Sequence AppendInterval(float seconds)
    {
        Motion?.AppendInterval(seconds);
        return this;
    }

    /// <summary>Puts a pause before all that is there.</summary>
    public Sequence PrependInterval(float seconds)
    {
        Motion?.PrependInterval(seconds);
        return this;
    }

    /// <summary>Together with the part that was added last.</summary>
    public Sequence Join(Tween part) => Add(Motion?.LastStart, part);

    public Sequence Insert(float seconds, Tween part) => Add(seconds, part);

    public Sequence Insert(float seconds, Action action) => Insert(seconds, MomentFor(action));

    private Sequence Add(double? start, Tween part)
    {
        if (Motion is { } sequence && part.Motion is { } motion)
        {
            sequence.Insert(start ?? 0, motion);
        }
        else
        {
            part.Kill();
        }

        return this;
    }

    private Tween MomentFor(Action action)
    {
        if (Motion is not { } sequence)
        {
            return default;
        }

        var motion = Pool<PauseMotion>.Rent();
        motion.Enter(sequence.Owner, Runtime.Current.Tweens, default);
        motion.AddListener(Moment.Complete, action);
        return new Tween(motion);
    }
}
