/*
 * Pins down how routines advance: when their steps run, what each kind of wait costs, and how
 * stopping, failing or hiding ends them. The constructor spawns a host component and lets one
 * frame pass; the tests then start iterators on it, step the runtime by 0.05 seconds and compare
 * what the iterators wrote. The host's witness has a journal of its own, so its callbacks do not
 * mix with the lines of the routines.
 */
using System.Collections;

namespace Vostrel.Engine.Tests.Core;

public sealed class RoutineTests
{
    private const double Frame = 0.05;

    private readonly Runtime runtime = new();
    private readonly Journal journal = new();
    private readonly Witness host;

    public RoutineTests()
    {
        host = new Node("host").Spawn().Add(new Witness(new Journal(), "host"));
        runtime.Step(Frame);
    }

    [Fact]
    public void ASpanThatIsWaitedForAgainMakesNoGarbage()
    {
        Assert.Same(Wait.Seconds(0.5f), Wait.Seconds(0.5f));
        Assert.NotSame(Wait.Seconds(0.5f), Wait.Seconds(0.25f));
    }

    [Fact]
    public void ALoopOverASpanEndsInTheRoundInWhichItIsOver()
    {
        runtime.Clock.TimeScale = 0.5f;
        // This frame makes the halved time scale count: 0.05 real seconds are now 0.025 of game
        // time. No frame passes while the rounds are counted, so 0.06 seconds take three rounds of
        // 0.025, or two of 0.05 in real time.
        runtime.Step(Frame);
        Assert.Equal(3, Wait.ForTime(0.06f).Count());
        Assert.Equal(2, Wait.ForTime(0.06f, real: true).Count());
        Assert.Empty(Wait.ForTime(0));
    }

    [Fact]
    public void TheFirstStepRunsInsideTheCallAndEveryWaitCostsAFrame()
    {
        // With a single step this routine ends inside the call to Run. Waiting for it still costs
        // the outer routine a frame, so "b" comes only after the next step.
        var ended = host.Run(Steps("ended"));
        var routine = host.Run(Outer());
        Assert.Equal("ended0 a", journal.Take());
        runtime.Step(Frame);
        Assert.Equal("b inner0", journal.Take());
        runtime.Step(Frame);
        Assert.Equal("inner1 c", journal.Take());
        // The wait of 0.12 seconds begins in the frame that wrote "c". Two more frames make 0.10,
        // which is too little; the third makes 0.15 and lets "d" through.
        runtime.Step(Frame);
        runtime.Step(Frame);
        Assert.Equal("", journal.Take());
        runtime.Step(Frame);
        Assert.Equal("d", journal.Take());
        runtime.Step(Frame);
        Assert.Equal("end", journal.Take());
        Assert.True(routine.IsCompleted);

        IEnumerator Outer()
        {
            journal.Add("a");
            yield return ended;
            journal.Add("b");
            // The inner iterator starts in the same frame as "b", and when it ends the outer one
            // goes on in that frame too, which is why "inner1" and "c" come together.
            yield return Steps("inner", 2);
            journal.Add("c");
            yield return Wait.Seconds(0.12f);
            journal.Add("d");
            yield return null;
            journal.Add("end");
        }
    }

    [Fact]
    public void StoppingRunsTheFinallyBlocksOnce()
    {
        // Declared before it is assigned, because the iterator refers to it and needs it only
        // after its first yield, when Run has returned.
        Routine? self = null;
        var outside = host.Run(Guarded("outside"));
        self = host.Run(StopsItself());
        // The routine already waits inside its try block, since its first step ran within Run.
        // Stopping it therefore runs the finally block at once, before any frame.
        outside.Stop();
        runtime.Step(Frame);
        runtime.Step(Frame);
        Assert.Equal("outside-cleaned still-running self-cleaned", journal.Take());
        Assert.False(self.IsCompleted);
        Assert.True(self.IsFinished);

        IEnumerator Guarded(string name)
        {
            try
            {
                yield return null;
                journal.Add("never");
            }
            finally
            {
                journal.Add($"{name}-cleaned");
            }
        }

        IEnumerator StopsItself()
        {
            try
            {
                yield return null;
                // Stopping itself does not cut the running step short: the code goes on to its
                // next yield, and only then does the finally block run.
                self!.Stop();
                journal.Add("still-running");
                yield return null;
                journal.Add("never");
            }
            finally
            {
                journal.Add("self-cleaned");
            }
        }
    }

    [Fact]
    public void WhoWaitsForAFailedOrHiddenRoutineGoesOnInTheNextFrame()
    {
        var other = new Node("other").Spawn().Add(new Witness(new Journal(), "other"));
        host.Run(Waits("failed", host.Run(Fails())));
        host.Run(Waits("hidden", other.Run(Steps("x", 100))));
        journal.Take();
        runtime.Step(Frame);
        // The first frame brought the failing routine to its second yield. In the next one it
        // throws, while the waiter for the hidden routine already goes on; the waiter for the
        // failed one follows a frame later, hence "hidden failed".
        other.Node.Active = false;
        journal.Take();
        runtime.Step(Frame);
        runtime.Step(Frame);
        Assert.Equal("hidden failed", journal.Take());
        Assert.False(other.Run(Steps("y")).IsRunning);

        IEnumerator Waits(string name, Routine routine)
        {
            yield return routine;
            journal.Add(name);
        }

        IEnumerator Fails()
        {
            yield return null;
            yield return null;
            throw new InvalidOperationException("expected by this test");
        }
    }

    /// <summary>
    /// With 0 the node is hidden while Run is still executing, with 2 during the second frame.
    /// Either way the finally block must run exactly once and the code after the yield not at all.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void WhoHidesItsOwnNodeEndsThere(int framesBefore)
    {
        host.Run(Hides());
        for (var i = 0; i < 5; i++)
        {
            runtime.Step(Frame);
        }

        Assert.Equal("cleaned", journal.Take());

        IEnumerator Hides()
        {
            try
            {
                for (var i = 0; i < framesBefore; i++)
                {
                    yield return null;
                }

                host.Node.Active = false;
                yield return null;
                journal.Add("never");
            }
            finally
            {
                journal.Add("cleaned");
            }
        }
    }

    [Fact]
    public void EndOfFrameComesAfterLateUpdates()
    {
        host.Run(AtEnd());
        runtime.Step(Frame);
        Assert.Equal("end1", journal.Take());
        // The second wait begins at the end of a frame and lasts until the end of the next, so
        // each frame passes just one of them.
        runtime.Step(Frame);
        Assert.Equal("end2", journal.Take());

        IEnumerator AtEnd()
        {
            yield return Wait.EndOfFrame;
            journal.Add("end1");
            yield return Wait.EndOfFrame;
            journal.Add("end2");
        }
    }

    [Fact]
    public void RepeatedCallsAskTheirConditionFirstAndKeepTheirPace()
    {
        var calls = 0;
        // The condition is asked even before the immediate call, so one that already holds
        // prevents all calls.
        host.CallUntil(() => true, 0.1f, () => journal.Add("never"), callImmediately: true);
        // Half a second would leave room for more calls at this pace, but the condition holds
        // after the second.
        host.CallUntil(() => calls == 2, 0.1f, () => journal.Add("call" + ++calls));
        Assert.Equal("", journal.Take());
        Run(0.5);
        Assert.Equal("call1 call2", journal.Take());

        // Game time stands still, so only real time can drive the ticks: at 0, 0.2 and 0.4
        // seconds, which makes three.
        runtime.Clock.TimeScale = 0;
        host.CallRepeatedlyRealtime(0.2f, () => journal.Add("tick"), callImmediately: true);
        Run(0.5);
        Assert.Equal("tick tick tick", journal.Take());
        host.Node.Active = false;
        Run(0.5);
        Assert.Equal("", journal.Take());

        void Run(double seconds)
        {
            for (var time = 0.0; time < seconds; time += Frame)
            {
                runtime.Step(Frame);
            }
        }
    }

    private IEnumerator Steps(string name, int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            journal.Add(name + i);
            // No yield follows the last line, so the iterator ends in the frame that writes it.
            // With a count of 1 it never yields.
            if (i < count - 1)
            {
                yield return null;
            }
        }
    }
}
