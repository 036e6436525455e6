/*
 * Checks how ServiceManager finds, registers and drops services and when it tells them that all
 * are there. Its methods are static, but the services belong to the host that was created or
 * entered last. Each test gets its own instance of this class and so a fresh host, which keeps
 * services of one test out of the next.
 */
namespace Pelorin.Tests.Framework;

public sealed class ServiceManagerTests
{
    private readonly HeadlessHost host = new();

    private interface IFeature : IService;

    [Fact]
    public void AServiceIsFoundByItsTypeAndByWhatItIs()
    {
        var first = ServiceManager.Register<First>();
        var second = ServiceManager.Register<Second>();

        Assert.Same(second, ServiceManager.GetService<Second>());
        Assert.Same(first, ServiceManager.GetService<IFeature>());
        // Both fit IFeature; GetServices lists them as they were registered, and GetService takes
        // the first.
        Assert.Equal([first, second], ServiceManager.GetServices<IFeature>());
        Assert.Same(first, ServiceManager.Register<First>());
        Assert.Same(first, ServiceManager.Register(new First()));
        Assert.False(ServiceManager.HasService<OnNode>());
        var failure = Assert.ThrowsAny<Exception>(() => ServiceManager.GetService<OnNode>());
        Assert.Equal("Service OnNode NOT registered!", failure.Message);
    }

    [Fact]
    public void AServiceLeavesByTheTypeItWasRegisteredAs()
    {
        var notes = new List<string>();
        IService service = new Recorder("it", notes);
        // The variable's type makes this a registration as IService, though the object is a
        // Recorder. Handing over the object does not remove it below, while naming IService does.
        ServiceManager.Register(service);

        ServiceManager.UnRegister(service);
        Assert.True(ServiceManager.HasService<Recorder>());

        ServiceManager.UnRegister<IService>();
        Assert.False(ServiceManager.HasService<Recorder>());
        Assert.Equal(["it registered", "it unregistered"], notes);
    }

    [Fact]
    public void AComponentIsTakenFromTheSceneOrPutIntoIt()
    {
        var inScene = new Node("mine").Spawn().Add<OnNode>();

        // A component already in the scene is taken over; OtherOnNode has none there and is put on
        // the node "SERVICES".
        Assert.Same(inScene, ServiceManager.Register<OnNode>());
        Assert.Equal("SERVICES", ServiceManager.Register<OtherOnNode>().Node.Name);
    }

    [Fact]
    public void EachGroupHearsOnceThatAllAreThere()
    {
        var notes = new List<string>();
        ServiceManager.EventAllRegistered += () =>
        {
            notes.Add("event");
            // Added while the event is running, so it has to wait for the next round. "event"
            // itself appears once, as handlers are dropped after they were called.
            ServiceManager.EventAllRegistered += () => notes.Add("next event");
        };

        ServiceManager.Register<IService>(new Recorder("first", notes));
        ServiceManager.OnRegisteredAll();
        ServiceManager.Register(new Recorder("second", notes));
        ServiceManager.OnRegisteredAll();

        Assert.Equal(
            ["first registered", "first all registered", "event", "second registered", "second all registered", "next event"],
            notes);
    }

    [Fact]
    public void GamesSideBySideHaveTheirOwnServices()
    {
        var service = ServiceManager.Register<First>();

        // Creating a host also makes it the current one, so First is not found until the earlier
        // host is entered again.
        var other = new HeadlessHost();
        Assert.False(ServiceManager.HasService<First>());

        host.Runtime.Enter();
        Assert.Same(service, ServiceManager.GetService<First>());
        other.Runtime.Enter();
        Assert.NotSame(service, ServiceManager.Register<First>());
    }

    private sealed class First : IFeature;

    private sealed class Second : IFeature;

    private sealed class OnNode : Component, IService;

    private sealed class OtherOnNode : Component, IService;
}
