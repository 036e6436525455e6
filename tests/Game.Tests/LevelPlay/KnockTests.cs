/*
 * Knocks a node twice a frame for 40 frames, so that knocks overlap, and expects exactly its first
 * scale a second later, since any leftover would add up.
 */
using System.Numerics;

namespace Pelorin.Tests.Levels;

public sealed class KnockTests
{
    [Fact]
    public void ACounterKeepsItsSizeHoweverManyIconsHitItAtOnce()
    {
        var host = new HeadlessHost();
        var counter = new Node("counter").Spawn();
        for (var frame = 0; frame < 40; frame++)
        {
            counter.Knock(0.35f, 0.25f);
            counter.Knock(0.35f, 0.25f);
            host.Step();
        }

        host.StepSeconds(1);
        Assert.Equal(Vector2.One, counter.LocalScale);
    }
}
