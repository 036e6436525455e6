/*
 * Feeds the same gestures to a mouse and a touch input behind one MultiInput and checks that the
 * listener notes each only once.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class MultiInputTests
{
    [Fact]
    public void WhatTwoInputsTellAtOnceCountsOnce()
    {
        var host = new HeadlessHost();
        var notes = new List<string>();
        var input = new MultiInput(new StandaloneInput(), new MobileInput()) { Listener = new NotingMode("", notes) };

        Do(queue => queue.PutFingerDown(1, new(100, 0)));
        Do(queue => queue.LiftFinger(1, new(100, 0)));
        Do(queue => queue.TurnWheel(new(0, 1)));

        Assert.Equal("press, click, release 100, zoom 100, release 100", string.Join(", ", notes));

        void Do(Action<InputQueue> gesture)
        {
            // The order matters: the host's step takes up the queued gesture before the input
            // reads it.
            gesture(host.Runtime.Input.Queue);
            host.Step();
            input.Update();
        }
    }
}
