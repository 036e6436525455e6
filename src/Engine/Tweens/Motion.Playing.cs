namespace Vostrel.Engine.Tweens;

internal abstract partial class Motion
{
    private const double Instant = 1e-6;

    private double time;
    private long loopsDone;
    private bool hasBegun;
    private bool isCompleting;

    /// <summary>It has come to its end, though its callbacks may still run.</summary>
    public bool IsAtEnd { get; private set; }

    public bool IsPlaying => !IsPaused && !IsAtEnd && Owner.IsAlive;

    /// <summary>Grows whenever this is moved, so that an older move on the stack knows that it is over.</summary>
    protected int Moves { get; private set; }

    public void Advance(float seconds)
    {
        PlayTo(time + seconds);
        LeaveAtEnd();
    }

    public void Complete()
    {
        if (double.IsFinite(Seconds))
        {
            PlayTo(Math.Max(time, Seconds));
            LeaveAtEnd();
        }
        else
        {
            Kill();
        }
    }

    /// <summary>Stops short of the end, which comes with the next step and its callbacks.</summary>
    public void GoTo(float seconds)
    {
        Rewind();
        PlayTo(Math.Min(Delay + seconds, Seconds - Instant), silently: true);
        SetPaused(false);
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

        ForgetTime();
    }

    /// <summary>
    /// Plays on to a time since the start. Whoever is told on the way may end, rewind or move this motion, and then the
    /// older move stops.
    /// </summary>
    public void PlayTo(double target, bool silently = false)
    {
        if (IsAtEnd || hasLeft || !Owner.IsAlive)
        {
            return;
        }

        var move = ++Moves;
        time = target;
        if (target < Delay)
        {
            return;
        }

        if (!hasBegun)
        {
            hasBegun = true;
            Tell(Moment.Play);
        }

        var loopsToDo = LoopsUntil(target);
        while (loopsDone < loopsToDo && GoesOn(move))
        {
            Show(LoopSeconds, silently);
            if (!GoesOn(move))
            {
                return;
            }

            loopsDone++;
            var isLast = loopsDone == Loops;
            IsAtEnd = isCompleting = isLast;
            Tell(Moment.Update);
            Tell(Moment.StepComplete);
            if (isLast)
            {
                Tell(Moment.Complete);
                isCompleting = false;
                return;
            }

            if (GoesOn(move))
            {
                // Of many loops in one go the first and the last are played: there may be billions.
                loopsDone = Math.Max(loopsDone, loopsToDo - 1);
                ShowStart();
            }
        }

        if (LoopSeconds > 0 && GoesOn(move))
        {
            // A loop that never ends has none before it, and infinity times nothing is no number.
            var loopStart = loopsDone == 0 ? 0 : loopsDone * LoopSeconds;
            Show(Math.Clamp(target - Delay - loopStart, 0, LoopSeconds), silently);
            Tell(Moment.Update);
        }

        void Tell(Moment moment)
        {
            if (!silently && GoesOn(move))
            {
                listeners.Tell(moment, Owner);
            }
        }
    }

    protected abstract void Show(double position, bool silently);

    protected abstract void ShowStart();

    private bool GoesOn(int move) => move == Moves && Owner.IsAlive;

    private long LoopsUntil(double target)
    {
        if (target >= Seconds)
        {
            return Loops;
        }

        // Without a length, one loop a step is all that an endless one can do.
        return LoopSeconds > 0 ? (long)((target - Delay) / LoopSeconds) : loopsDone + 1;
    }

    private void LeaveAtEnd()
    {
        if (IsAtEnd && !isCompleting && Parent == null)
        {
            Leave();
        }
    }

    private void ForgetTime()
    {
        time = 0;
        loopsDone = 0;
        hasBegun = false;
        IsAtEnd = false;
    }
}
