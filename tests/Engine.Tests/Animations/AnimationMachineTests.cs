/*
 * Tests how an AnimationMachine moves between states, fires the events of its clips and poses the
 * nodes it animates. Each test adds its states, calls Show to put the machine on the node and
 * spawn it, and then steps the runtime by hand. Events write words into the journal; Take returns
 * them joined by spaces and empties it, so each check sees what happened since the last. xUnit
 * makes a new instance for every test, so nothing is shared between them.
 */
using System.Collections;
using Vostrel.Engine.Animations;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Tests.Core;
using Vostrel.Engine.Tests.Drawing;

namespace Vostrel.Engine.Tests.Animations;

public sealed class AnimationMachineTests
{
    private readonly Runtime runtime = new();
    private readonly Journal journal = new();
    private readonly Node node = new("piece");
    private readonly Node face;
    private readonly AnimationMachine machine = new();

    /// <summary>
    /// Set here because a field initializer cannot use another instance field, and face needs node
    /// as its parent.
    /// </summary>
    public AnimationMachineTests() => face = new Node("face", node);

    [Fact]
    public void ALongFramePassesEveryEventInOrder()
    {
        machine
            .AddState("Open", Clip("open", 0.2f).At(0.1f, journal.Add, "middle"), then: "Blink")
            .AddState("Blink", Clip("blink", 0.1f), then: "Idle")
            .AddState("Idle", Clip("loop", 0.08f).Loop());
        Show();
        // Being spawned fires nothing, not even an event at time 0; that waits for the first step.
        Assert.Equal("", journal.Take());
        runtime.Clock.TimeScale = 5;
        // Five times 0.1 s are 0.5 s. Open and Blink use up 0.3 s, and the 0.2 s left are 2.5
        // rounds of the 0.08 s loop: three starts, two ends. Progress counts whole rounds, too.
        runtime.Step(0.1);
        Assert.Equal(
            "open.start middle open.end blink.start blink.end loop.start loop.end loop.start loop.end loop.start",
            journal.Take());
        Assert.Equal(("Idle", 2.5f), (machine.CurrentState, MathF.Round(machine.Progress, 3)));
    }

    [Fact]
    public void APieceThatIsUsedAgainFromItsLastEventStartsAnew()
    {
        machine.AddState("Idle", Clip("idle", 1)).AddState(
            "Popped",
            new Clip(0.2f)
                .Scale(face, (0, 1), (0.2f, 0))
                .OffsetY(node, (0, 0), (0.2f, 1))
                .AtEnd(() =>
                {
                    node.Active = false;
                    // Hiding the node leaves the last pose as it is: scale 0 and one unit up.
                    Assert.Equal((0, 1), (face.LocalScale.X, node.LocalPosition.Y));
                    // The new place is set while the node is hidden, and the last check of the
                    // test wants it kept instead of the place from before the clip.
                    node.LocalPosition = new(7, 8);
                    node.Active = true;
                    // Showing the node again has undone the scale at once, before any step.
                    Assert.Equal(1, face.LocalScale.X);
                    journal.Add("reused");
                })
                .AtEnd(() => journal.Add("never"))).OnTrigger();
        Show();
        // Set before the first step, so the first Idle is left before its start event could fire.
        machine.SetTrigger("Popped");
        runtime.Step(0.1);
        Assert.Equal(0.5f, face.LocalScale.X, 3);
        runtime.Step(0.1);
        // The second end event is dropped, because the machine began anew during the first one.
        // Idle is at 0 and its start event is still to come.
        Assert.Equal(("reused", "Idle", 0f), (journal.Take(), machine.CurrentState, machine.Progress));
        runtime.Step(0.1);
        Assert.Equal("idle.start", journal.Take());
        Assert.Equal(new Vector2(7, 8), node.LocalPosition);
    }

    [Fact]
    public void AnEventMayRestartStepOrDestroyItsOwnMachine()
    {
        var times = 0;
        // The first round restarts the state from within its own event; the second steps the
        // machine from within a step. That inner step of 0.04 s from 0.02 s reaches 0.06 s, so it
        // passes "b" and destroys the node, and "b" must not come again from the outer step.
        machine.AddState("Only", new Clip(1)
            .At(0.01f, () => journal.Add($"a{++times}"))
            .At(0.02f, () =>
            {
                if (times == 1)
                {
                    machine.Play("Only");
                }
                else
                {
                    machine.Advance(0.04f);
                }
            })
            .At(0.05f, journal.Add, "b")
            .At(0.06f, node.Destroy)
            .At(0.07f, journal.Add, "never"));
        Show();
        runtime.Step(0.05);
        runtime.Step(0.05);
        Assert.Equal("a1 a2 b", journal.Take());
        Assert.False(node.IsAlive);
    }

    [Fact]
    public void WhatIsLeftWhenAStateEndsEarlyIsNotCalled()
    {
        machine.AddState("Long", Clip("long", 0.3f)).AddState("Hit", Clip("hit", 0.3f)).OnTrigger();
        Show();
        runtime.Step(0.1);
        machine.SetTrigger("Hit");
        runtime.Step(0.1);
        machine.FiresEvents = false;
        runtime.Step(0.1);
        // Hit has now run for 0.1 + 0.1 + 0.11 = 0.31 s, so its end at 0.3 s was passed while
        // events were off. It is not made up for when they are on again.
        runtime.Step(0.11);
        machine.FiresEvents = true;
        Assert.Equal("long.start hit.start", journal.Take());

        // Starts at 0.27 of 0.3 s. The start event lies before that and is not fired; the next
        // step passes the end.
        machine.Play("Long", 0.9f);
        Assert.Equal("", journal.Take());
        runtime.Step(0.1);
        Assert.Equal("long.end", journal.Take());
        machine.Play("Long", 0.9f);
        node.Active = false;
        runtime.Step(0.1);
        Assert.Equal("", journal.Take());
    }

    [Fact]
    public void TriggersWaitForTheirUseButNotOnHiddenNodes()
    {
        machine.AddState("Idle").AddState("Wobble", Clip("wobble", 1)).OnTrigger();
        Show();
        // A trigger that is waiting is forgotten when the machine is switched off.
        machine.SetTrigger("Wobble");
        machine.Enabled = false;
        machine.Enabled = true;
        runtime.Step(0.1);
        Assert.Equal("Idle", machine.CurrentState);

        machine.Enabled = false;
        // A trigger set while only the machine is off, on a visible node, does wait. Switching on
        // does not use it yet; the next advance does, even one of 0 s.
        machine.SetTrigger("Wobble");
        machine.Enabled = true;
        Assert.Equal("Idle", machine.CurrentState);
        machine.Advance(0);
        Assert.Equal("Wobble", machine.CurrentState);

        node.Active = false;
        // On a hidden node the trigger is not even remembered, and showing the node brings back
        // the first state.
        machine.SetTrigger("Wobble");
        node.Active = true;
        runtime.Step(0.1);
        Assert.Equal("Idle", machine.CurrentState);

        machine.KeepsState = true;
        machine.Play("Wobble", 0.5f);
        machine.Enabled = false;
        machine.Enabled = true;
        Assert.Equal(("Wobble", 0.5f), (machine.CurrentState, machine.Progress));
    }

    [Fact]
    public void AStateLeavesNothingBehindThatTheNextDoesNotMove()
    {
        var look = face.Add(new SpriteView { Sprite = Pictures.Plain(), Alpha = 0.8f });
        // A base that is neither 0 nor 1, and mirrored in x, shows whether clips work relative to
        // it.
        face.LocalPosition = new(3, 4);
        face.LocalScale = new(-2, 2);
        machine
            .AddState("Jump", new Clip(0.2f)
                .OffsetY(face, (0, 0), (0.1f, 5))
                .Scale(face, (0, 1.5f))
                .Alpha(look, (0, 0.5f))
                .Sprite(look, (0, null)))
            .AddState("Land", new Clip(0.1f).Offset(face, (0, new Vector2(1, -2))).Scale(face, (0, 1), (0.1f, 0.5f))).OnTrigger()
            .AddState("Rest").OnTrigger();
        Show();
        runtime.Step(0.1);
        // Offsets are added to the base (4 + 5 = 9) and scales multiply it (-2 * 1.5 = -3), but
        // alpha is set as it is: 0.5, not 0.4.
        Assert.Equal((new Vector2(3, 9), new Vector2(-3, 3), 0.5f, null), (face.LocalPosition, face.LocalScale, look.Alpha, look.Sprite));
        machine.SetTrigger("Land");
        runtime.Step(0.1);
        // Land starts from the base again, not from where Jump stopped: (3, 4) + (1, -2) = (4, 2).
        // Alpha and sprite, which Land does not move, are back as well.
        Assert.Equal((new Vector2(4, 2), new Vector2(-1, 1), 0.8f), (face.LocalPosition, face.LocalScale, look.Alpha));
        Assert.NotNull(look.Sprite);
        machine.SetTrigger("Rest");
        runtime.Step(0.1);
        Assert.Equal((new Vector2(3, 4), new Vector2(-2, 2)), (face.LocalPosition, face.LocalScale));
    }

    [Fact]
    public void PosesFlowIntoEachOtherAndLeaveNothingBehind()
    {
        face.LocalRotation = 10;
        machine
            .AddState("Stand")
            .AddState("Nod", new Clip(0.1f).Rotation(face, (0, 40))).OnTrigger()
            .AddState("Shake", new Clip(1).OffsetX(face, (0, 6)).Loop()).OnTrigger();
        machine.BlendSeconds = 0.4f;
        Show();
        // The turn goes from 10 to 10 + 40 = 50 in 0.4 s, eased at both ends: after a quarter of
        // the time 3t² - 2t³ gives 0.156, so 6.25 degrees and rounded 16. Nod stays at its end, as
        // nothing follows it.
        Assert.Equal([16, 30, 44, 50, 50], Play("Nod").Select(pose => pose.Turn));
        // One pose fades while the other grows: a quarter in, the turn has lost 6.25 of 40 and the
        // place has gained 0.94 of 6.
        Assert.Equal([(44, 1), (30, 3), (16, 5), (10, 6), (10, 6)], Play("Shake"));
        machine.SetTrigger("Nod");
        runtime.Step(0.1);
        runtime.Step(0.1);
        // Half of the blend back to Nod. Stand is then played from this mixture, so a blend can be
        // broken off by another.
        Assert.Equal((30, 3), (MathF.Round(face.LocalRotation), MathF.Round(face.LocalPosition.X)));
        Assert.Equal((10, 0), Play("Stand")[^1]);

        (float Turn, float Place)[] Play(string state)
        {
            // Stand was added without a trigger and can only be played directly.
            if (state == "Stand")
            {
                machine.Play(state);
            }
            else
            {
                machine.SetTrigger(state);
            }

            return Enumerable.Range(0, 5).Select(_ =>
            {
                runtime.Step(0.1);
                return (MathF.Round(face.LocalRotation), MathF.Round(face.LocalPosition.X));
            }).ToArray();
        }
    }

    /// <summary>
    /// Each case ends the wait in another way, and frames is the step in which it must go on.
    /// Played needs 0.1 s of Walk and 0.9 * 0.21 = 0.189 s of Wave, which the third step reaches
    /// and the fourth notices. Leaving or hiding ends it in the second, a state that nobody
    /// triggered or that does not exist in the first.
    /// </summary>
    [Theory]
    [InlineData("played", 4)]
    [InlineData("left", 2)]
    [InlineData("hidden", 2)]
    [InlineData("unreachable", 1)]
    [InlineData("unknown", 1)]
    public void WaitingForAStateAlwaysEnds(string how, int frames)
    {
        machine
            .AddState("Idle", new Clip(1).Loop())
            .AddState("Walk", new Clip(0.1f), then: "Wave").OnTrigger()
            .AddState("Wave", new Clip(0.21f)).OnTrigger();
        Show();
        // The routine runs on a node of its own, so that it goes on when the animated one is
        // hidden.
        var host = new Node("host").Spawn().Add(new Witness(new Journal(), "host"));
        if (how != "unreachable")
        {
            machine.SetTrigger("Walk");
        }

        host.Run(Wait());
        for (var i = 1; i <= frames; i++)
        {
            // Checked before each step, so a wait that ends too early fails as well.
            Assert.Equal("", journal.Take());
            runtime.Step(0.1);
            if (how == "left")
            {
                machine.Play("Idle");
            }

            node.Active = how != "hidden";
        }

        Assert.Equal("on", journal.Take());

        IEnumerator Wait()
        {
            yield return machine.Until(how == "unknown" ? "Fly" : "Wave", 0.9f);
            journal.Add("on");
        }
    }

    private void Show()
    {
        node.Add(machine);
        node.Spawn();
    }

    private Clip Clip(string name, float seconds) => new Clip(seconds)
        .At(0, journal.Add, $"{name}.start")
        .AtEnd(() => journal.Add($"{name}.end"));
}
