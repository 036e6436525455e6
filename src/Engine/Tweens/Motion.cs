namespace Vostrel.Engine.Tweens;

/// <summary>
/// What runs behind a tween. Once it has left it serves another tween, so nobody but the handles, which know its
/// version, and its sequence may keep it.
/// </summary>
internal abstract partial class Motion
{
    public const int Endless = -1;

    private readonly MomentListeners listeners = new();
    private TweenRunner runner = null!;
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

    public abstract double LoopSeconds { get; }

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

    /// <summary>A single curve has one point to reach, a sequence of them as many as it has parts.</summary>
    public virtual void AddWaypointListener(Action<int> listener) => AddListener(Moment.Complete, () => listener(1));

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

    public void SetPaused(bool paused)
    {
        if (IsPaused != paused)
        {
            IsPaused = paused;
            listeners.Tell(paused ? Moment.Pause : Moment.Play, Owner);
        }
    }

    /// <summary>Ends it where it stands. What hangs on its completion still runs when that has begun.</summary>
    public void Kill()
    {
        if (!isCompleting)
        {
            Leave();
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
        ForgetTime();
        hasLeft = false;
    }

    protected virtual void LeaveParts()
    {
    }
}
