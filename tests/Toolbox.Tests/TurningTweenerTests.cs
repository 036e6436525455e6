/*
 * Plays two turning tweeners on one node, each for a single loop, and checks the angle at which
 * they leave it.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class TurningTweenerTests
{
    [Fact]
    public void EveryKindComesToItsEnd()
    {
        var host = new HeadlessHost();
        var badge = new Node("badge").Spawn();
        badge.Add(new ObjectPunchRotate { StartRotation = 20, NumberOfLoops = 1 });
        host.StepSeconds(4);
        Assert.Equal(20, badge.LocalRotation);

        // The first tweener goes before the next one comes, so that only one turns the badge.
        badge.Get<ObjectPunchRotate>()!.Destroy();
        badge.Add(new ObjectRotate { StartRotation = 5, OvershootRotation = 40, EndRotation = 30, NumberOfLoops = 1 });
        host.StepSeconds(4);
        Assert.Equal(30, badge.LocalRotation, 0.01f);
    }
}
