/*
 * Starts the whole game on a headless host, runs its first 60 frames and then checks the log, the
 * number of registered services and whether loading has finished.
 */
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Logging;

namespace Pelorin.Tests.Framework;

public sealed class StartUpTests
{
    [Fact]
    public void TheGameStartsWithoutAnError()
    {
        var faults = new List<string>();
        // Subscribed before the start, because errors logged during PelorinGame.Start would
        // otherwise go unheard.
        Log.Written += entry =>
        {
            if (entry.Kind is LogKind.Error or LogKind.Exception)
            {
                faults.Add(entry.Text);
            }
        };

        var host = new HeadlessHost();
        PelorinGame.Start(host.Runtime);
        host.Step(60);

        Assert.Empty(faults);
        Assert.Equal(47 + 31, Vostrel.Services.ServiceManager.GetServices<Vostrel.Services.IService>().Count);
        Assert.True(Vostrel.Services.ServiceManager.GetService<Vostrel.Services.LoadingService>().EveryThingInitialized);
    }
}
