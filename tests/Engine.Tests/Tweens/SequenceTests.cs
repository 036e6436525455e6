/*
 * Runs sequences of tweens by hand, with runtime.Step as the clock, and checks positions and the
 * order of callbacks. Callbacks write words into the journal, and Take returns those gathered
 * since it was last asked. Most tests use linear parts through Line, so that a position can be
 * worked out from the time. The cases cover placing of parts, loops, restarts, dead owners, jumps
 * and easing of the whole.
 */
using Vostrel.Engine.Tests.Core;
using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Tests.Tweens;

public sealed class SequenceTests
{
    /// <summary>
    /// Spawn is given no runtime, yet this one moves the node, so it has to be made before the
    /// node; initialisers run in the order written.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly Journal journal = new();
    private readonly Node node = new Node("node").Spawn();

    [Fact]
    public void PartsTakeTheirTurnsAndStartFromWhatTheyFind()
    {
        var sequence = new Sequence(node)
            .Append(Line(node.MoveXTo(10, 0.2f)))
            .AppendInterval(0.2f)
            .Append(Line(node.MoveXTo(20, 0.2f)))
            .Join(Line(node.MoveYTo(1, 0.4f)))
            .Append(() => journal.Add("end"))
            .Insert(0.1f, () => journal.Add("early"))
            .PrependInterval(0.1f);
        // The moves start at 0 and 0.4, and the joined one ends at 0.8. The interval put in front
        // shifts everything by 0.1, so "early" comes at 0.2 and "end" at 0.9.
        Assert.Equal(0.9f, sequence.Seconds, 4);
        Assert.Equal(
            "0 0|early 5 0|10 0|10 0|10 0|15 0.25|20 0.5|20 0.75|end 20 1",
            string.Join('|', Enumerable.Range(0, 9).Select(_ => Look())));
        runtime.Step(0.1);
        Assert.False(sequence.IsActive);

        string Look()
        {
            // Slightly more than 0.1, so that rounding cannot leave a step just short of the start
            // or end of a part.
            runtime.Step(0.1001);
            return $"{journal.Take()} {MathF.Round(node.Position.X)} {MathF.Round(node.Position.Y, 2)}".Trim();
        }
    }

    [Fact]
    public void ALongFramePassesEveryPartInOrder()
    {
        var sequence = new Sequence(node);
        for (var i = 0; i < 4; i++)
        {
            // A copy for each round: the callbacks run after the loop, when the shared i is 4.
            var name = $"{i}";
            sequence.Append(node.MoveXTo(i, 0.01f).AddComplete(() => journal.Add(name)));
        }

        sequence.Append(new Sequence(node)).AddComplete(() => journal.Add("all"));
        runtime.Step(0.1);
        Assert.Equal("0 1 2 3 all", journal.Take());
        // One step is longer than all four moves together, and the last of them must still write
        // last.
        Assert.Equal(3, node.Position.X);
    }

    [Fact]
    public void LoopsGoByTheClockHoweverManyThereAre()
    {
        // The interval belongs to the loop although it is added after SetLoops, so one round takes
        // 0.2 + 0.2 + 0.1 = 0.5 seconds.
        var inner = new Sequence(node)
            .Append(Line(node.MoveXTo(10, 0.2f)))
            .Append(Line(node.MoveXTo(0, 0.2f)))
            .AddStepComplete(() => journal.Add("loop"))
            .SetLoops(int.MaxValue)
            .AppendInterval(0.1f);
        var outer = new Sequence(node).Append(inner).AppendInterval(0.1f).SetLoops();
        // Moves the clock to 0.1, halfway up the first move. Five more steps are one full round
        // and lead back to 5, without an error that grows over 1000 rounds.
        runtime.Step(0.1);
        for (var i = 0; i < 1000; i++)
        {
            for (var step = 0; step < 5; step++)
            {
                runtime.Step(0.1);
            }

            Assert.Equal("loop", journal.Take());
            Assert.Equal(5, node.Position.X, 1);
        }

        outer.Kill();
        Assert.False(inner.IsActive);
    }

    [Fact]
    public void APartMayEndRestartOrMoveItsSequence()
    {
        var runs = 0;
        // Declared first, because the callbacks below capture the variable and use it once it
        // holds the sequence.
        Sequence sequence = default;
        sequence = new Sequence(node)
            .Append(() => journal.Add("first"))
            .Append(() =>
            {
                if (runs++ == 0)
                {
                    sequence.Restart();
                }
            })
            .Append(() => journal.Add("second"))
            .Append(() => sequence.Kill())
            .Append(() => journal.Add("never"))
            .AddComplete(() => journal.Add("never"));
        runtime.Step(0.1);
        runtime.Step(0.1);
        runtime.Step(0.1);
        // The first run is sent back before "second", the other run passes it and is then killed,
        // so neither the later part nor the completion is called.
        Assert.Equal("first first second", journal.Take());

        var rounds = 0;
        var again = node.MoveXTo(1, 0);
        again.AddComplete(() =>
        {
            // Restarts twice from its own completion and ends for good in the third round.
            if (++rounds < 3)
            {
                again.Restart();
            }
        });
        for (var i = 0; i < 5; i++)
        {
            runtime.Step(0.1);
        }

        Assert.Equal(3, rounds);
        Assert.False(again.IsActive);
    }

    [Fact]
    public void ADeadPartTakesItsTimeAndTheRestGoesOn()
    {
        var star = new Node("star").Spawn();
        new Sequence(node)
            .Append(star.MoveXTo(1, 0.2f).AddComplete(() => journal.Add("never")))
            .Append(() => journal.Add("on"));
        // The sequence belongs to node and survives. The dead move still fills its 0.2 seconds, so
        // "on" is not due after 0.1 but after 0.21.
        star.Destroy();
        runtime.Step(0.1);
        Assert.Equal("", journal.Take());
        runtime.Step(0.11);
        runtime.Step(0.1);
        Assert.Equal("on", journal.Take());
        Assert.Equal(0, star.Position.X);
    }

    [Fact]
    public void PlayingFromTheMiddleCallsNobodyForWhatIsSkipped()
    {
        new Sequence(node)
            .Append(Line(node.MoveXTo(10, 1)).AddComplete(() => journal.Add("skipped")))
            .Append(Line(node.MoveYTo(10, 1)).AddComplete(() => journal.Add("last")))
            .GoTo(1.5f);
        // At 1.5 the first move is over and the second half done. Both positions are written, but
        // "skipped" is not called.
        Assert.Equal((10, 5), (MathF.Round(node.Position.X), MathF.Round(node.Position.Y)));
        var late = new Sequence(node).Append(node.ScaleTo(2, 1)).AddComplete(() => journal.Add("late")).GoTo(9);
        // Going past the end does not complete the sequence at once; the next step does.
        Assert.True(late.IsActive);
        runtime.Step(0.1);
        Assert.Equal("late", journal.Take());
        // With the step before, 0.6 seconds have passed, enough for the 0.5 that were left.
        for (var i = 0; i < 5; i++)
        {
            runtime.Step(0.1);
        }

        Assert.Equal("last", journal.Take());
    }

    [Fact]
    public void AnEaseOnTheWholeStaysWithinItsEnds()
    {
        new Sequence(node)
            .Append(Line(node.MoveXTo(10, 0.5f)))
            .Append(Line(node.MoveXTo(20, 0.5f)))
            .SetEase(Ease.InOutBack)
            .AddComplete(() => journal.Add("end"));
        var before = 0f;
        for (var i = 0; i < 11; i++)
        {
            runtime.Step(0.1);
            // InOutBack swings beyond both ends by nature. On a whole sequence that must neither
            // move the node backwards nor carry it past 20.
            Assert.InRange(node.Position.X, before - 0.001f, 20);
            before = node.Position.X;
        }

        Assert.Equal(20, before);
        Assert.Equal("end", journal.Take());
    }

    [Fact]
    public void APathTellsOfEachPointAndAnEndlessPartKeepsItsSequenceGoing()
    {
        var path = new Sequence(node)
            .Append(node.MoveAlongCurve(new(4, 0), new(1, 5), new(3, 5), 0.2f).SetEase(Ease.Linear))
            .Append(node.MoveAlongCurve(new(8, 0), new(5, -5), new(7, -5), 0.1f))
            .AddWaypointChange(point => journal.Add($"{point}"));
        var endless = new Sequence(node).Append(node.RotateTo(90, 0.1f).SetLoops()).SetEase(Ease.InSine);
        runtime.Step(0.1);
        // Halfway along a cubic curve the points weigh 1, 3, 3 and 1 eighths: x = (3 + 9 + 4) / 8
        // = 2 and y = (15 + 15) / 8 = 3.75.
        Assert.Equal((2, 3.75f), (node.Position.X, node.Position.Y));
        runtime.Step(0.11);
        runtime.Step(0.1);
        Assert.Equal("1 2", journal.Take());
        Assert.Equal((false, true), (path.IsActive, endless.IsActive));
        // The clock goes from 0.31 to 0.35, the middle of a turn of 0.1 seconds, so the node must
        // stand between the ends.
        runtime.Step(0.04);
        Assert.InRange(node.Rotation, 10, 89);
    }

    private static Tween Line(Tween tween) => tween.SetEase(Ease.Linear);
}
