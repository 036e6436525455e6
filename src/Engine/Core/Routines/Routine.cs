/*
 * Drives an iterator from one yield to the next and remembers what it waits for in between.
 * RoutineRunner calls Step at the start and Advance in later frames, which steps only when the
 * wait is over. A yielded iterator becomes a routine of the same owner, and the outer one waits
 * for it. A normal end, an exception in a step and Stop all pass through Finish, but only the
 * normal end lets waiters go on in the same frame.
 */
using System.Collections;

namespace Vostrel.Engine;

/// <summary>The handle of a running iterator: ask whether it still runs, wait for it, or stop it.</summary>
public sealed class Routine : IPending
{
    private readonly IEnumerator steps;
    private readonly Component? owner;
    private List<Routine>? waiters;
    /// <summary>
    /// Set only for a routine started from a yielded iterator, which ends together with this one. A
    /// yielded Routine is merely waited for and runs on.
    /// </summary>
    private Routine? inner;
    private object? awaited;
    private double waitEnd;
    /// <summary>
    /// The frame in which the wait began, or to which it was postponed; Advance does nothing until
    /// a later one.
    /// </summary>
    private int waitFrame;
    /// <summary>
    /// True while the iterator's own code runs. It keeps that code from stepping itself again and
    /// delays the disposal if it calls Stop.
    /// </summary>
    private bool isStepping;

    internal Routine(Component? owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    public bool IsFinished { get; private set; }

    public bool IsRunning => !IsFinished;

    /// <summary>It came to its own end, rather than being stopped or failing.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>
    /// RunFrame passes these over, and RunEndOfFrame calls Step directly, so such a wait can end in
    /// the frame it began.
    /// </summary>
    internal bool WaitsForEndOfFrame => awaited is Wait.EndOfFrameWait;

    /// <summary>
    /// Never started and without an owner: it counts as finished, but not as completed.
    /// </summary>
    internal static Routine Ended(IEnumerator steps)
    {
        (steps as IDisposable)?.Dispose();
        return new Routine(null, steps) { IsFinished = true };
    }

    /// <summary>Ends it where it stands: its "finally" blocks run, nothing else is called.</summary>
    public void Stop()
    {
        if (!IsFinished)
        {
            Finish(completed: false);
        }
    }

    internal void Advance(Clock clock)
    {
        // A null yielded in frame 10 goes on in frame 11, because the frame has to be past
        // waitFrame.
        if (IsFinished || isStepping || clock.Frame <= waitFrame || !IsWaitOver(clock))
        {
            return;
        }

        Step(clock);
    }

    internal void Step(Clock clock)
    {
        awaited = null;
        inner = null;
        isStepping = true;
        var hasMore = false;
        try
        {
            hasMore = steps.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"a routine of {owner?.GetType().Name}");
            isStepping = false;
            Finish(completed: false);
            return;
        }

        isStepping = false;
        // The routine was stopped by its own step. Finish left the disposal to this point, and
        // whatever was yielded is ignored.
        if (IsFinished)
        {
            DisposeSteps();
        }
        else if (hasMore)
        {
            BeginWait(steps.Current, clock);
        }
        else
        {
            Finish(completed: true);
            // After Finish, because the waiters' Advance checks IsFinished.
            ResumeWaiters(clock);
        }
    }

    private void BeginWait(object? yielded, Clock clock)
    {
        waitFrame = clock.Frame;
        awaited = yielded;
        switch (yielded)
        {
            case Wait.SecondsWait seconds:
                waitEnd = seconds.EndFrom(clock);
                break;
            case IEnumerator innerSteps and not IPending:
                inner = owner!.Run(innerSteps);
                // The iterator is replaced by its routine; IsWaitOver would take a bare iterator
                // for a wait already over.
                awaited = inner;
                inner.AddWaiter(this);
                break;
            case Routine routine:
                routine.AddWaiter(this);
                break;
        }
    }

    private void AddWaiter(Routine routine)
    {
        // A routine already finished needs no list: the waiter finds it finished at its Advance in
        // the next frame.
        if (!IsFinished)
        {
            (waiters ??= []).Add(routine);
        }
    }

    private bool IsWaitOver(Clock clock)
    {
        try
        {
            return awaited switch
            {
                Wait.SecondsWait seconds => seconds.IsOver(clock, waitEnd),
                Wait.ConditionWait condition => condition.IsOver,
                IPending pending => pending.IsFinished,
                _ => true,
            };
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"a wait of {owner?.GetType().Name}");
            // A condition that throws counts as met, so the routine goes on.
            return true;
        }
    }

    /// <summary>Who waited since an earlier frame goes on at once, so that nested routines cost no frames.</summary>
    private void ResumeWaiters(Clock clock)
    {
        if (waiters == null)
        {
            return;
        }

        foreach (var waiter in waiters)
        {
            // Entries stay in the list, so a waiter that has moved on to something else is passed
            // over.
            if (waiter.awaited == this)
            {
                waiter.Advance(clock);
            }
        }
    }

    /// <summary>Who waited for a routine that did not reach its end goes on in the next frame.</summary>
    private void PostponeWaiters()
    {
        if (waiters == null)
        {
            return;
        }

        foreach (var waiter in waiters)
        {
            // Stopped in frame 20, its waiters go on in 21 at the earliest, wherever they stand in
            // the runner's list.
            waiter.waitFrame = Runtime.Current.Clock.Frame;
        }
    }

    private void Finish(bool completed)
    {
        // Set before anything else is called, so that a Stop arriving from there returns at once.
        IsFinished = true;
        IsCompleted = completed;
        owner?.Forget(this);
        inner?.Stop();
        if (!completed)
        {
            PostponeWaiters();
        }

        if (!isStepping)
        {
            DisposeSteps();
        }
    }

    private void DisposeSteps()
    {
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"the end of a routine of {owner?.GetType().Name}");
        }
    }
}
