/*
 * Checks that the dog gets back to its resting look after an interruption, be it a mood during a
 * glance or a node that is switched off during a blink. Both tests build the dog on a spawned node
 * and let the host run time.
 */
namespace Pelorin.Tests.Levels;

public sealed class DogTests
{
    private readonly HeadlessHost host = new(Platform.ForTests());

    [Fact]
    public void HoldsItsHeadStraightAfterAGlanceThatAFeelingCutsShort()
    {
        var dog = Dog.Build((UiNode)new UiNode("place").Spawn(), scale: 1);
        var head = dog.Node.FindInChildren("head")!;
        host.Step();
        dog.LookAt(new(20, 0));
        host.StepSeconds(0.5);
        Assert.NotEqual(0, head.LocalRotation);
        // The mood lasts 0.3 of the 0.5 seconds stepped below, so the head is read after it has
        // ended.
        dog.Feel(DogMood.Cheering, seconds: 0.3f);
        host.StepSeconds(0.5);
        Assert.Equal(0, head.LocalRotation);
    }

    /// <summary>It leaves with a lost level and returns with a bought board, also when it has just blinked.</summary>
    [Fact]
    public void ComesBackWithOpenEyes()
    {
        var dog = Dog.Build((UiNode)new UiNode("place").Spawn(), scale: 1);
        var eyes = (PuppetPart)dog.Node.FindInChildren("eyes-open")!;
        host.StepUntil(() => eyes.Look == "eyes-closed");
        dog.Node.Active = false;
        dog.Node.Active = true;
        Assert.Equal("eyes-open", eyes.Look);
    }
}
