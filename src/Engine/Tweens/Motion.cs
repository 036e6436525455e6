namespace Vostrel.Engine.Tweens;

/// <summary>
/// What runs behind a tween. Once it has left it serves another tween, so nobody but the handles, which know its
/// version, and its sequence may keep it.
/// </summary>
internal abstract class Motion
{
    public const int Endless = -1;

    private const double Instant = 1e-6;

    private readonly MomentListeners listeners = new();
    private TweenRunner runner = null!;
    private double time;
    private long loopsDone;
    private bool hasBegun;
    private bool isCompleting;
    private bool hasLeft;

    public int Version { get; private set; }

    public Node Owner { get; private set; } = null!;

    public object? Tag { get; set; }

    /// <summary>The sequence that it is a part of.</summary>
    public SequenceMotion? Parent { get; set; }

    /// <summary>Its place in the runner's list.</summary>
    public int Place { get; set; }

    public Ease Ease { get; set; }

    public float Delay { get; set; }

    public int Loops { get; set; }

    public bool IgnoresTimeScale { get; set; }

    public bool IsPaused { get; private set; }

    /// <summary>It has come to its end, though its callbacks may still run.</summary>
    public bool IsAtEnd { get; private set; }

    public bool IsPlaying => !IsPaused && !IsAtEnd && Owner.IsAlive;

    public abstract double LoopSeconds { get; }

    /// <summary>Grows whenever this is moved, so that an older move on the stack knows that it is over.</summary>
    protected int Moves { get; private set; }

    /// <summary>From its start to its end, with delay and all loops.</summary>
    public double Seconds => Loops == Endless ? double.PositiveInfinity : Delay + LoopSeconds * Loops;

    public void Enter(Node owner, TweenRunner tweenRunner, Ease ease)
    {
        Owner = owner;
        runner = tweenRunner;
        Ease = ease;
        Loops = 1;
        runner.Add(this);
    }

    /// <summary>From now on the sequence plays it, not the runner.</summary>
    public void BecomePartOf(SequenceMotion sequence)
    {
        runner.Remove(this);
        Parent?.Drop(this);
        Parent = sequence;
    }

    public void AddListener(Moment moment, Action action) => listeners.Add(moment, action);

    public void Step(Clock clock)
    {
        if (!Owner.IsAlive)
        {
            Leave();
        }
        else if (!IsPaused)
        {
            Advance(IgnoresTimeScale ? clock.RealDelta : clock.Delta);
        }
    }

    public void Advance(float seconds)
    {
        PlayTo(time + seconds);
        LeaveAtEnd();
    }

    public void GoTo(float seconds)
    {
        Rewind();
        PlayTo(Math.Min(Delay + seconds, Seconds - Instant), silently: true);
        SetPaused(false);
    }

    public void SetPaused(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            listeners.Tell(paused ? Moment.Pause : Moment.Play, Owner);
        }
    }

    /// <summary>Puts everything back to where it was when this began.</summary>
    public void Rewind()
    {
        Moves++;
        if (hasBegun && Owner.IsAlive)
        {
            ShowStart();
            listeners.Tell(Moment.Rewind, Owner);
        }

        time = 0;
        loopsDone = 0;
        hasBegun = false;
        IsAtEnd = false;
    }

    public void Complete()
    {
        if (isCompleting)
        {
            return;
        }

        if (!double.IsFinite(Seconds))
        {
            Leave();
            return;
        }

        PlayTo(Math.Max(time, Seconds));
        LeaveAtEnd();
    }

    /// <summary>Ends it where it stands. What hangs on its completion still runs when that has begun.</summary>
    public void Kill()
    {
        if (!isCompleting)
        {
            Leave();
        }
    }

    /// <summary>
    /// Plays on to a time since the start. Whatever is told on the way may end, rewind or move this motion, and then
    /// the older move stops.
    /// </summary>
    public void PlayTo(double target, bool silently = false)
    {
        var move = ++Moves;
        time = target;
        if (IsAtEnd || target < Delay || !Owner.IsAlive)
        {
            return;
        }

        if (!hasBegun)
        {
            hasBegun = true;
            if (!Tell(Moment.Play))
            {
                return;
            }
        }

        var loopsToDo = LoopsUntil(target);
        while (loopsDone < loopsToDo)
        {
            Show(LoopSeconds, silently);
            if (!GoesOn())
            {
                return;
            }

            loopsDone++;
            IsAtEnd = loopsDone == Loops;
            if (!Tell(Moment.Update) || !Tell(Moment.StepComplete))
            {
                return;
            }

            if (IsAtEnd)
            {
                isCompleting = true;
                Tell(Moment.Complete);
                isCompleting = false;
                return;
            }

            // Of many loops in one go the first and the last are played: there may be billions.
            loopsDone = Math.Max(loopsDone, loopsToDo - 1);
            ShowStart();
        }

        if (LoopSeconds > 0)
        {
            Show(Math.Clamp(target - Delay - loopsDone * LoopSeconds, 0, LoopSeconds), silently);
            Tell(Moment.Update);
        }

        bool GoesOn() => move == Moves && Owner.IsAlive;

        bool Tell(Moment moment)
        {
            if (!silently && GoesOn())
            {
                listeners.Tell(moment, Owner);
            }

            return GoesOn();
        }
    }

    public void Leave()
    {
        if (hasLeft)
        {
            return;
        }

        hasLeft = true;
        Moves++;
        Version++;
        runner.Remove(this);
        Parent?.Drop(this);
        LeaveParts();
        listeners.Tell(Moment.Kill, Owner);
        runner.Retire(this);
    }

    /// <summary>Makes it ready for another tween.</summary>
    public virtual void Recycle()
    {
        listeners.Clear();
        runner = null!;
        Owner = null!;
        Tag = null;
        Parent = null;
        Delay = 0;
        IgnoresTimeScale = false;
        IsPaused = false;
        time = 0;
        loopsDone = 0;
        hasBegun = false;
        IsAtEnd = false;
        hasLeft = false;
    }

    protected abstract void Show(double position, bool silently);

    protected abstract void ShowStart();

    protected virtual void LeaveParts()
    {
    }

    private void LeaveAtEnd()
    {
        if (IsAtEnd && Parent == null)
        {
            Leave();
        }
    }

    private long LoopsUntil(double target)
    {
        if (target >= Seconds)
        {
            return Loops;
        }

        // Without a length, one loop a step is all that an endless one can do.
        return LoopSeconds > 0 ? (long)((target - Delay) / LoopSeconds) : loopsDone + 1;
    }
}
