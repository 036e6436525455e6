/*
 * Registers a delay of one second beside the loading service and checks on the game's clock that
 * initialization ends only after about that time.
 */
namespace Pelorin.Tests.Toolbox;

public sealed class InitializationDelayTests
{
    [Fact]
    public void HoldsAPassForAsLongAsItIsTold()
    {
        var host = new HeadlessHost();
        var loading = ServiceManager.Register<LoadingService>();
        ServiceManager.Register(new Node().Spawn().Add(new InitializationDelayService { Delay = 1 }));
        loading.InitializeLocation(false);
        host.StepUntil(() => loading.EveryThingInitialized);
        Assert.Equal(1, host.Runtime.Clock.Now, tolerance: 0.1);
    }
}
