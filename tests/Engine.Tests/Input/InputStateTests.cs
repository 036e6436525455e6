/*
 * Checks how events queued between frames turn into the input state that a frame sees. Tests fill
 * the queue, step the runtime and read buttons, keys, pointer and touches. Changes that would hide
 * each other within one frame, such as a press and its release, are spread over successive steps
 * in the order they were queued.
 */
using Vostrel.Engine.Input;
using Vostrel.Engine.Tests.Core;

namespace Vostrel.Engine.Tests.Input;

public sealed class InputStateTests
{
    private readonly Runtime runtime = new();

    private InputState Input => runtime.Input;

    [Fact]
    public void ADoubleClickBetweenTwoFramesIsSeenPressByPressWhereItHappened()
    {
        Input.Queue.Press(PointerButton.Primary, new(10, 10));
        Input.Queue.Release(PointerButton.Primary, new(20, 10));
        Input.Queue.Press(PointerButton.Primary, new(20, 10));
        Input.Queue.Release(PointerButton.Primary, new(20, 10));

        // Four queued events take four steps, each with the pointer where its event happened. The
        // fifth step finds the queue empty and the pointer at rest.
        Assert.Equal("down at 10, up at 20, down at 20, up at 20, nothing at 20", Watch(5));
        Assert.Equal(0, Input.PointerMovement.X);
        Assert.Empty(Input.Touches);

        // Select is lazy, so each step runs while Join asks for the next text, and the state is
        // read right after its own step.
        string Watch(int frames) => string.Join(", ", Enumerable.Range(0, frames).Select(_ =>
        {
            Step();
            var change = Input.Primary.WentDown ? "down" : Input.Primary.WentUp ? "up" : "nothing";
            return $"{change} at {Input.PointerPosition.X}";
        }));
    }

    [Fact]
    public void QuickTapsDoNotWaitForSlowPictures()
    {
        var changes = new List<string>();
        new Node("game").Spawn().Add(new Witness(new Journal(), "game")
        {
            OnUpdate = () => changes.Add($"{(Input.Primary.WentDown ? "down" : "up")} at {Input.PointerPosition.X}"),
        });
        for (var x = 10; x <= 30; x += 10)
        {
            Input.Queue.Press(PointerButton.Primary, new(x, 10));
            Input.Queue.Release(PointerButton.Primary, new(x, 10));
        }

        // One call covers 0.3 seconds and runs an update for each of the six queued changes. An
        // update without a press is written down as "up", so a surplus one would show in the list.
        runtime.StepToNextPicture(0.3);
        Assert.Equal(["down at 10", "up at 10", "down at 20", "up at 20", "down at 30", "up at 30"], changes);
        Assert.Equal(0.3, runtime.Clock.RealNow, 6);
    }

    [Fact]
    public void TheFirstFingerLeadsThePointerAndOthersAreOnlyTouches()
    {
        Input.Queue.PutFingerDown(700, new(100, 100));
        Input.Queue.PutFingerDown(701, new(300, 100));
        Step();
        Assert.True(Input.Primary.WentDown);
        // Touches carry small numbers counted from 0, not the 700 and 701 given to the queue.
        Assert.Equal([(0, TouchPhase.Began), (1, TouchPhase.Began)], Phases());

        Input.Queue.MoveFinger(701, new(310, 100));
        Input.Queue.MoveFinger(701, new(330, 100));
        Step();
        Assert.Equal(new Vector2(100, 100), Input.PointerPosition);
        // Both moves fall into one step and add up: from 300 by way of 310 to 330 makes 30. The
        // pointer stays with the first finger.
        Assert.Equal(new Vector2(30, 0), Input.Touches[1].Movement);
        Assert.Equal([(0, TouchPhase.Stationary), (1, TouchPhase.Moved)], Phases());

        // The pointer cannot go up and down in one step, so the new finger waits for the next one.
        // It then gets the freed number 0, but is listed after touch 1, which has been there
        // longer.
        Input.Queue.LiftFinger(700, new(100, 100));
        Input.Queue.PutFingerDown(702, new(500, 500));
        Step();
        Assert.True(Input.Primary.WentUp);
        Assert.True(Input.HasPointer);

        Step();
        Assert.True(Input.Primary.WentDown);
        Assert.Equal(new Vector2(500, 500), Input.PointerPosition);
        Assert.Equal([(1, TouchPhase.Stationary), (0, TouchPhase.Began)], Phases());
    }

    [Fact]
    public void KeysStruckTogetherAreSeenTogetherHoweverQuickly()
    {
        Input.Queue.PressKey(Key.LeftShift);
        Step();
        // The press of C and both releases arrive before one step. The releases wait a step, so
        // that C is still seen together with Shift.
        Input.Queue.PressKey(Key.C);
        Input.Queue.ReleaseKey(Key.LeftShift);
        Input.Queue.ReleaseKey(Key.C);
        Step();
        Assert.True(Input.WentDown(Key.C) && Input.ShiftIsHeld);
        Step();
        Assert.False(Input.IsHeld(Key.C) || Input.ShiftIsHeld);
    }

    [Fact]
    public void LosingTheKeyboardLetsEverythingGoOnce()
    {
        Input.Queue.PressKey(Key.LeftShift);
        Input.Queue.Press(PointerButton.Primary, new(5, 5));
        // Losing the focus does not swallow the presses queued before it: they are seen in the
        // first step and let go in the second. The button then reports going up, while its touch
        // ends as cancelled and not as a normal lift.
        Input.Queue.LoseFocus();
        Step();
        Assert.True(Input.ShiftIsHeld && Input.Primary.IsHeld);

        Step();
        Assert.True(Input.WentUp(Key.LeftShift) && Input.Primary.WentUp);
        Assert.Equal([(0, TouchPhase.Cancelled)], Phases());

        // The real releases come late, when everything has been let go already, and must not be
        // reported a second time.
        Input.Queue.Release(PointerButton.Primary, new(5, 5));
        Input.Queue.ReleaseKey(Key.LeftShift);
        Step();
        Assert.False(Input.Primary.WentUp || Input.WentUp(Key.LeftShift) || Input.Primary.IsHeld);
    }

    private (int Number, TouchPhase Phase)[] Phases() =>
        Input.Touches.Select(touch => (touch.Number, touch.Phase)).ToArray();

    private void Step() => runtime.Step(1 / 60.0);
}
