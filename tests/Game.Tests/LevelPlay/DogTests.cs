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
        dog.Feel(DogMood.Cheering, seconds: 0.3f);
        host.StepSeconds(0.5);
        Assert.Equal(0, head.LocalRotation);
    }
}
