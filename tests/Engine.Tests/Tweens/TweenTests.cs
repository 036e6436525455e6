/*
 * Drives single tweens frame by frame and checks when they write, complete and get killed. Told
 * attaches journal entries for completion and killing to a tween, and the tests compare the words
 * that Take returns, order included. A Tween is a handle that can outlive what it refers to, so
 * several tests use one after its end or inside its own callbacks. Others cover owners, tags, time
 * scale, failing callbacks, routines and rounding.
 */
using System.Collections;
using Vostrel.Engine.Tests.Core;
using Vostrel.Engine.Tweens;

namespace Vostrel.Engine.Tests.Tweens;

public sealed class TweenTests
{
    private const double Frame = 0.1;

    /// <summary>
    /// Has to be made before the node below, which is spawned without naming a runtime but is moved
    /// by this one.
    /// </summary>
    private readonly Runtime runtime = new();
    private readonly Journal journal = new();
    private readonly Node node = new Node("node").Spawn();

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.1f, 1)]
    [InlineData(0.25f, 3)]
    public void ATweenLivesFromItsMakingToItsEnd(float seconds, int frames)
    {
        var tween = Told(node.MoveXTo(8, seconds), "move");
        Assert.True(tween.IsActive);
        for (var i = 0; i < frames; i++)
        {
            // Asked before each step, so an end that comes too early is noticed. A length of 0.25
            // needs three frames of 0.1, and a length of 0 still needs one.
            Assert.Equal("", journal.Take());
            runtime.Step(Frame);
        }

        Assert.Equal("move.complete move.killed", journal.Take());
        Assert.Equal(8, node.Position.X);
        Assert.False(tween.IsActive);

        // On a handle whose tween has ended, both calls do nothing.
        tween.AddComplete(() => journal.Add("never")).Complete();
        Assert.Equal("", journal.Take());
    }

    [Fact]
    public void AnOldHandleDoesNotTouchTheTweenThatCameAfterIt()
    {
        var old = node.MoveXTo(1, 0);
        runtime.Step(Frame);
        runtime.Step(Frame);
        var next = node.MoveXTo(5, 1);
        // The old tween is gone by now, so neither the loops nor the kill may reach the new one.
        old.SetLoops().Kill();
        for (var i = 0; i < 11; i++)
        {
            runtime.Step(Frame);
        }

        Assert.Equal(5, node.Position.X);
        Assert.False(next.IsActive);
    }

    [Fact]
    public void KillingAndCompletingAreHarmlessInItsOwnCallbacks()
    {
        Tween tween = default;
        tween = Told(node.MoveXTo(1, 0), "own").AddComplete(() =>
        {
            tween.Complete();
            tween.Kill();
            // The tween that is completing no longer counts. This has to come before the next
            // tween is made, which would be counted.
            Assert.Equal(0, runtime.Tweens.CompleteAll(node));
            Told(node.MoveXTo(2, 0), "next");
        }).AddComplete(() => journal.Add("last"));
        runtime.Step(Frame);
        // Killed comes after the last completion callback, and the tween made inside waits for the
        // next step.
        Assert.Equal("own.complete last own.killed", journal.Take());
        runtime.Step(Frame);
        Assert.Equal("next.complete next.killed", journal.Take());

        var eager = Told(node.MoveXTo(3, 0), "eager");
        // Completing from an update ends the tween there; the kill asked for in the step callback
        // must not report a second end.
        eager.AddUpdate(() => eager.Complete()).AddStepComplete(() => eager.Kill());
        runtime.Step(Frame);
        Assert.Equal("eager.complete eager.killed", journal.Take());

        var update = node.MoveXTo(9, 1);
        Told(update, "update").AddUpdate(() => update.Kill());
        runtime.Step(Frame);
        Assert.Equal("update.killed", journal.Take());
        Assert.True(node.Position.X < 9);
    }

    [Fact]
    public void CompletingJumpsToTheEndOnceAndAnEndlessOneJustEnds()
    {
        // Completing goes straight to the end value without running through the loops, and
        // completion is told once.
        Told(node.MoveXTo(3, 5).SetLoops(int.MaxValue), "many").Complete();
        Assert.Equal("many.complete many.killed", journal.Take());
        Assert.Equal(3, node.Position.X);

        Told(node.MoveYTo(3, 5).SetLoops(), "endless").Complete();
        Assert.Equal("endless.killed", journal.Take());
        // Without a last loop there is no end value to jump to, so the node stays where it was and
        // only the kill is reported.
        Assert.Equal(0, node.Position.Y);
    }

    [Fact]
    public void ATweenEndsWithItsOwnerBeforeTheNextSceneIsBuilt()
    {
        runtime.Scenes.Define(0, "Old", _ => Told(new Node("old").Spawn().MoveXTo(1, 50), "old"));
        runtime.Scenes.Define(1, "New", _ => journal.Add("new"));
        Load("Old");
        Load("New");
        // The old scene's tween must be gone before the builder of the new scene runs.
        Assert.Equal("old.killed new", journal.Take());

        var writes = 0;
        var brief = new Node("brief").Spawn();
        var tween = Tween.Between(brief, 0, 1, 1, _ => writes++);
        runtime.Step(Frame);
        brief.Destroy();
        // Inactive at once, without waiting for a step. The single write comes from the one step
        // before, as making the tween writes nothing.
        Assert.False(tween.IsActive);
        runtime.Step(Frame);
        Assert.Equal(1, writes);
    }

    [Fact]
    public void GroupsAreFoundByOwnerAndByTag()
    {
        var other = new Node("other").Spawn();
        Told(node.MoveXTo(1, 1), "a");
        Told(other.MoveXTo(1, 1).SetTag("Fall"), "b");
        Told(node.MoveYTo(1, 1).SetTag("Fall"), "c");
        new Sequence(other).Append(node.ScaleTo(2, 1));
        // The moves "a" and "c". The scaling changes node too, but it is part of a sequence that
        // belongs to other.
        Assert.Equal(2, runtime.Tweens.Count(node));
        runtime.Tweens.KillAll("Fall");
        Assert.Equal("b.killed c.killed", journal.Take());
        // Just "a" is left, since "c" was killed with its tag.
        Assert.Equal(1, runtime.Tweens.CompleteAll(node));
        Assert.Equal("a.complete a.killed", journal.Take());
    }

    [Fact]
    public void OfTwoOnOneValueTheLaterShows()
    {
        var first = node.MoveXTo(100, 1).SetEase(Ease.Linear);
        node.MoveXTo(-100, 1).SetEase(Ease.Linear);
        runtime.Step(Frame);
        // Both write the same value in each step, and the one made later writes last. The first is
        // not stopped by that.
        Assert.True(node.Position.X < 0);
        Assert.True(first.IsPlaying);
    }

    [Fact]
    public void TheTimeScaleHoldsWhatDoesNotIgnoreIt()
    {
        runtime.Clock.TimeScale = 0;
        node.MoveXTo(1, 0.3f);
        // Four steps of 0.1 are enough for 0.3 seconds of real time, while the other tween gets no
        // time at all.
        node.MoveYTo(1, 0.3f).IgnoreTimeScale();
        for (var i = 0; i < 4; i++)
        {
            runtime.Step(Frame);
        }

        Assert.Equal(new Vector2(0, 1), node.Position);
    }

    [Fact]
    public void AFailingValueOrCallbackStopsNothingElse()
    {
        Told(Tween.Between(node, 0, 1, 0.1f, _ => throw new InvalidOperationException("expected by this test")), "failing")
            .AddComplete(() => throw new InvalidOperationException("expected by this test"))
            .AddComplete(() => journal.Add("last"));
        runtime.Step(Frame);
        // Neither the failing setter nor the failing callback keeps later callbacks from running
        // or the tween from ending.
        Assert.Equal("failing.complete last failing.killed", journal.Take());
    }

    [Fact]
    public void ARoutineWaitsUntilATweenHasEnded()
    {
        // The witness gets a journal of its own, so that its entries do not mix with those checked
        // here.
        var host = node.Add(new Witness(new Journal(), "host"));
        var endless = node.MoveXTo(1, 1).SetLoops();
        host.Run(Wait());
        runtime.Step(Frame);
        runtime.Step(Frame);
        Assert.Equal("", journal.Take());
        endless.Kill();
        runtime.Step(Frame);
        Assert.Equal("on", journal.Take());

        IEnumerator Wait()
        {
            yield return endless;
            journal.Add("on");
        }
    }

    [Fact]
    public void WhatWasShakenComesToRestWhereItWas()
    {
        node.Position = new(2, 3);
        node.LocalRotation = 10;
        var farthest = 0f;
        // Records the greatest distance after each update, to prove later that the node was shaken
        // at all.
        node.ShakePosition(1, 0.5f).AddUpdate(() => farthest = Math.Max(farthest, Vector2.Distance(node.Position, new(2, 3))));
        node.PunchScale(0.5f, 0.5f, vibrato: 1);
        node.PunchRotation(35, 0.5f, elasticity: 5);
        // 20 steps of 0.03 make 0.6 seconds, a little more than the 0.5 of the effects.
        for (var i = 0; i < 20; i++)
        {
            runtime.Step(0.03);
            Assert.InRange(node.LocalScale.X, 1, 1.5f);
            // The punch of 35 around the 10 it started from: 10 - 35 = -25 and 10 + 35 = 45. An
            // elasticity of 5 must not swing further back than that.
            Assert.InRange(node.LocalRotation, -25, 45);
        }

        Assert.InRange(farthest, 0.3f, 1.5f);
        Assert.Equal((new Vector2(2, 3), Vector2.One, 10f), (node.Position, node.LocalScale, node.LocalRotation));
    }

    [Fact]
    public void CountingRoundsHalvesToTheEvenNumber()
    {
        var shown = new List<long>();
        Tween.Count(node, 0, 5, 0.2f, shown.Add).SetEase(Ease.Linear);
        // An odd number above 16,777,216 has no exact float, so counting through floats would show
        // a neighbour.
        Tween.Count(node, 20_000_001, 20_000_001, 0.2f, shown.Add);
        runtime.Step(Frame);
        runtime.Step(Frame);
        // Half of 5 is 2.5 and shows as 2, the even neighbour.
        Assert.Equal([2, 20_000_001, 5, 20_000_001], shown);
    }

    private Tween Told(Tween tween, string name) => tween
        .AddComplete(() => journal.Add($"{name}.complete"))
        .AddKill(() => journal.Add($"{name}.killed"));

    private void Load(string scene)
    {
        var load = runtime.Scenes.Load(scene);
        // Loading makes progress in steps of the runtime, so the clock has to be moved until it
        // has finished.
        while (!load.IsFinished)
        {
            runtime.Step(Frame);
        }
    }
}
