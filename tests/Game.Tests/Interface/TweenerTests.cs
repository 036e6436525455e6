/*
 * Checks when tweens begin, loop, stop and end, for the shared ObjectTweener and for several
 * ready-made kinds. A tweener is added to the badge node and the host stepped, 60 frames to the
 * second, then the node's position, scale or rotation is read. Most timing tests use Slide, whose
 * X equals the seconds it has run, so a position can be read as a time.
 */
using System.Numerics;

namespace Pelorin.Tests.Helpers;

public sealed class TweenerTests
{
    private readonly HeadlessHost host = new();
    private readonly Node badge = new Node("badge").Spawn();

    [Theory]
    [InlineData(0.5f, 0)]
    [InlineData(0, 0.5f)]
    [InlineData(-0.25f, 0.75f)]
    public void ItBeginsWithItsNodeLaterOrInTheMiddle(float delay, float placeAfterHalfASecond)
    {
        badge.Add(new Slide { AutoStartDelay = delay });

        host.Step(30);

        // X is the time passed less the delay: 0.5 - (-0.25) = 0.75, so a negative delay starts
        // the tween part of the way in.
        Assert.Equal(placeAfterHalfASecond, badge.Position.X, 0.02f);
    }

    [Fact]
    public void ALoopPausesAndBeginsAnewAndLeavesNothingCrooked()
    {
        var slide = badge.Add(new Slide { IsLooping = true, DelayBetweenLoops = 0.5f });
        // One second of movement and half a second of pause make a round of 1.5. At 1.4 it rests
        // at the end; at 2.0 it is 0.5 into the second round.
        host.StepSeconds(1.4);
        Assert.Equal(1, badge.Position.X);
        host.StepSeconds(0.6);
        Assert.InRange(badge.Position.X, 0.4f, 0.6f);

        // Switching the node off puts it back to where the tween began, whereas StopTween takes it
        // to the end.
        badge.Active = false;
        Assert.Equal(0, badge.Position.X);

        badge.Active = true;
        slide.StopTween();
        slide.StartTween(offset: 0.5f);
        host.Step();
        Assert.InRange(badge.Position.X, 0.5f, 0.6f);
    }

    [Fact]
    public void StoppedOnItsWayItIsAtItsEnd()
    {
        var slide = badge.Add(new Slide());
        host.Step(10);
        Assert.True(slide.WaitForCompletion().IsActive);

        slide.StopTween();

        Assert.False(slide.WaitForCompletion().IsActive);
        Assert.Equal(1, badge.Position.X);
    }

    [Fact]
    public void NobodyWaitsForALoopWithoutAnythingToMove()
    {
        // The badge has no label, so there are no letters to move, and even a loop must not leave
        // anyone waiting.
        var wave = badge.Add(new TextMove { IsLooping = true });
        host.Step(2);
        Assert.False(wave.WaitForCompletion().IsActive);
    }

    [Fact]
    public void EveryKindComesToItsEnd()
    {
        badge.Add(new SpriteView { Alpha = 0.5f });
        badge.Add(new ObjectPunchScale { StartScale = new(2), NumberOfLoops = 1 });
        host.StepSeconds(4);
        Assert.Equal((2, 1), (badge.LocalScale.X, badge.Get<SpriteView>()!.Alpha));

        badge.Add(new ObjectScaleRotate());
        host.StepSeconds(2);
        Assert.Equal(0, badge.LocalRotation, 0.01f);
    }

    [Fact]
    public void WhatCatchesTheEyeDoesSoAgainAndAgain()
    {
        badge.Add(new ObjectPunchScale { StartScale = Vector2.One, PunchSeconds = 0.2f, Vibrato = 10, PauseSeconds = 0.5f });

        for (var beat = 0; beat < 3; beat++)
        {
            // The steps run only while Max goes through the sequence; going through it twice would
            // step 90 more frames. Those 1.5 seconds hold at least one whole beat of 0.2 + 0.5.
            var sizes = Enumerable.Range(0, 90).Select(_ =>
            {
                host.Step();
                return badge.LocalScale.X;
            });
            Assert.InRange(sizes.Max(), 1.8f, 2);
        }
    }

    [Fact]
    public void LettersTakeTheirTurnAndBlanksKeepTheirs()
    {
        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        var label = new UiNode("text", canvas) { Size = new(500, 100) }.Add(new Label { Text = "a b" });
        canvas.Spawn();
        label.Node.Add(new TextScale { InTransition = new(0.1f), OutTransition = new(0.1f), DoPunchScale = false });
        label.Node.Add(new TextMove { InTransition = new(0.1f), OutTransition = new(0.1f) });

        // Each letter starts 0.1 after the one before, grows for 0.1 and shrinks for 0.1. The
        // blank never scales but uses its turn, so "b" is largest at 0.3, not at 0.2.
        host.StepSeconds(0.1);
        Assert.Equal((3, 1, 1), Scales());
        Assert.Equal(30, label.PoseOf(0).Offset.Y, 3f);
        host.StepSeconds(0.2);
        Assert.Equal((1, 1, 3), Scales());
        host.StepSeconds(0.2);
        Assert.Equal((1, 1, 1), Scales());
        Assert.Equal(Vector2.Zero, label.PoseOf(2).Offset);

        (int, int, int) Scales() => (Scale(0), Scale(1), Scale(2));

        int Scale(int letter) => (int)MathF.Round(label.PoseOf(letter).Scale.X);
    }

    private sealed class Slide : ObjectTweener
    {
        protected override Tween CreateTween() => Node.MoveXTo(1, 1).SetEase(Ease.Linear);
    }
}
