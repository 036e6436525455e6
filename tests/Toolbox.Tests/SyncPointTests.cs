/*
 * Steps a headless host through time and checks when sync points and periodic triggers fire, by
 * noting time and node or by counting calls.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class SyncPointTests
{
    [Fact]
    public void ABeatRunsDownARowAndEachIsLaterThanTheOneBefore()
    {
        var host = new HeadlessHost();
        var notes = new List<string>();
        var beat = new Node("beat").Spawn();
        var first = new Node("first", beat);
        var second = new Node("second", new Node("between", first));
        Listen(beat, new SyncPointPulse { Period = 1 });
        Listen(first, new SyncPointDelay { Delay = 0.18f });
        Listen(second, new SyncPointDelay { Delay = 0.18f });
        // Off and on again before any time has passed: second must still follow first just once
        // for each beat.
        second.Active = false;
        second.Active = true;

        // 1.25 s takes in the beats at 0 and 1 and first at 1.18; second would come at 1.36 and is
        // not noted.
        host.StepSeconds(1.25);

        Assert.Equal("0.0 beat, 0.2 first, 0.4 second, 1.0 beat, 1.2 first", string.Join(", ", notes));

        void Listen(Node node, SyncPoint point) =>
            node.Add(point).EventSync += () => notes.Add($"{host.Runtime.Clock.RealNow:0.0} {node.Name}");
    }

    [Fact]
    public void APeriodicTriggerMakesUpForWhatItMissed()
    {
        var host = new HeadlessHost();
        var count = 0;
        new Node().Spawn().Add(new PeriodicTrigger { Offset = 0.5f }).EvenTrigger += () => count++;

        host.StepSeconds(0.6);
        Assert.Equal(1, count);
        host.Step(frameSeconds: 3);
        // One long frame adds a single call; the two others come within the next five steps.
        Assert.Equal(2, count);
        host.Step(5);
        Assert.Equal(4, count);
    }
}
