using System.Runtime.InteropServices;

namespace Pelorin.BubbleMinigame;

/// <summary>
/// Plays what the rules report: step after step, and within a step ring after ring. It knows nothing of how an event
/// looks; whoever shows it listens to <see cref="Shown"/>.
/// </summary>
internal sealed class EventPlayback(BoardMotion motion)
{
    private readonly List<QueuedEvent> queue = [];
    private readonly double[] earliest = new double[Enum.GetValues<BoardStage>().Length];
    private int stepStart;
    private int stepEnd;
    private int steps;
    private int stepsThatHoldTaps;
    private double stepTime;
    private double earliestNextStep;
    private bool tapsAreHeld;
    private bool isShowing;

    public event Action<BoardEvent>? Shown;

    /// <summary>All events of a step have been shown.</summary>
    public event Action<BoardStage>? StepShown;

    /// <summary>Nothing is waiting any more, though what was shown last may still move.</summary>
    public bool IsEmpty => stepStart == queue.Count;

    public bool HoldsTaps => tapsAreHeld || stepsThatHoldTaps > 0;

    private bool StepIsOpen => stepEnd > stepStart;

    /// <summary>All of the step that is being shown.</summary>
    public ReadOnlySpan<QueuedEvent> OpenStep => CollectionsMarshal.AsSpan(queue)[stepStart..stepEnd];

    /// <summary>Whether anything of that kind is part of the step that is being shown.</summary>
    public bool IsShown(Predicate<BoardEvent> kind)
    {
        foreach (ref readonly var queued in OpenStep)
        {
            if (kind(queued.Event))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>All of the step that comes next, while none is being shown.</summary>
    public ReadOnlySpan<QueuedEvent> NextStep
    {
        get
        {
            var waiting = CollectionsMarshal.AsSpan(queue)[stepEnd..];
            var length = 0;
            while (length < waiting.Length && waiting[length].Step == waiting[0].Step)
            {
                length++;
            }

            return waiting[..length];
        }
    }

    /// <summary>Whether the player has yet to see something of that kind.</summary>
    public bool IsWaitingFor(BoardEventKind kind) => CountWaiting(kind) > 0;

    public int CountWaiting(BoardEventKind kind)
    {
        var count = 0;
        foreach (ref readonly var waiting in CollectionsMarshal.AsSpan(queue)[stepStart..])
        {
            count += !waiting.WasShown && waiting.Event.Kind == kind ? 1 : 0;
        }

        return count;
    }

    /// <summary>Whether a step of that kind is waiting or being shown.</summary>
    public bool IsWaitingFor(BoardStage stage)
    {
        foreach (ref readonly var waiting in CollectionsMarshal.AsSpan(queue)[stepStart..])
        {
            if (waiting.Event.Stage == stage)
            {
                return true;
            }
        }

        return false;
    }

    public void Add(ReadOnlySpan<BoardEvent> events)
    {
        var lastStep = -1;
        foreach (ref readonly var happened in events)
        {
            if (happened.Step != lastStep)
            {
                lastStep = happened.Step;
                steps++;
                if (StageTiming.Of(happened.Stage).HoldsTaps)
                {
                    stepsThatHoldTaps++;
                }
            }

            queue.Add(new(steps, happened));
        }
    }

    /// <summary>Lets the next step of that kind wait until then.</summary>
    public void Postpone(BoardStage stage, double until) => earliest[(int)stage] = Math.Max(earliest[(int)stage], until);

    /// <summary>Lets a step go that was postponed for as long as it takes.</summary>
    public void Release(BoardStage stage) => earliest[(int)stage] = 0;

    public void Advance(double now)
    {
        // Who is shown an event may report something to the rules, which ends up here again.
        if (isShowing)
        {
            return;
        }

        isShowing = true;
        try
        {
            while (!IsEmpty && (StepIsOpen || TryBeginStep(now)) && ShowWhatIsDue(now))
            {
                CloseStep(now);
            }
        }
        finally
        {
            isShowing = false;
        }

        if (IsEmpty && motion.IsAtRest)
        {
            tapsAreHeld = false;
        }
    }

    /// <summary>Shows at once what is still waiting, so that a new tap never comes before the rest of the last one.</summary>
    public void CatchUp(double now)
    {
        if (isShowing)
        {
            return;
        }

        isShowing = true;
        try
        {
            while (!IsEmpty)
            {
                if (!StepIsOpen)
                {
                    BeginStep(now);
                }

                ShowWhatIsDue(double.PositiveInfinity);
                CloseStep(now);
            }
        }
        finally
        {
            isShowing = false;
        }
    }

    private bool TryBeginStep(double now)
    {
        var stage = queue[stepStart].Event.Stage;
        var timing = StageTiming.Of(stage);
        if (now < stepTime + timing.Delay || now < earliestNextStep || now < earliest[(int)stage] || timing.NeedsRest && !motion.IsAtRest)
        {
            return false;
        }

        BeginStep(now);
        return true;
    }

    private void BeginStep(double now)
    {
        stepTime = now;
        earliestNextStep = now + StageTiming.Of(queue[stepStart].Event.Stage).LeastSeconds;
        var step = queue[stepStart].Step;
        stepEnd = stepStart + 1;
        while (stepEnd < queue.Count && queue[stepEnd].Step == step)
        {
            stepEnd++;
        }

        if (StageTiming.Of(queue[stepStart].Event.Stage).HoldsTaps)
        {
            stepsThatHoldTaps--;
            tapsAreHeld = true;
        }
    }

    /// <summary>Answers whether nothing is left of the step.</summary>
    private bool ShowWhatIsDue(double now)
    {
        var isDone = true;
        for (var i = stepStart; i < stepEnd; i++)
        {
            var (_, happened, wasShown) = queue[i];
            if (wasShown)
            {
                continue;
            }

            if (now < stepTime + happened.Ring * StageTiming.Of(happened.Stage).RingSeconds)
            {
                isDone = false;
                continue;
            }

            queue[i] = queue[i] with { WasShown = true };
            Shown?.Invoke(happened);
        }

        return isDone;
    }

    private void CloseStep(double now)
    {
        var stage = queue[stepStart].Event.Stage;
        stepStart = stepEnd;
        stepTime = now;
        StepShown?.Invoke(stage);
        if (stepStart == queue.Count)
        {
            queue.Clear();
            stepStart = stepEnd = 0;
        }
    }
}

/// <param name="Step">Counts the steps of all inputs.</param>
internal readonly record struct QueuedEvent(int Step, BoardEvent Event, bool WasShown = false);
