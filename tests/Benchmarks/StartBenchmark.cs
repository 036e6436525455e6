/*
 * Starts the whole game twice in one process and prints how long its services take to initialize.
 * Each run has its own platform and host, so that the second differs by the code that is already
 * compiled. Lines are gathered while the console is silent and printed at the end.
 */
using System.Diagnostics;
using Pelorin.Players;
using Vostrel.Engine.Application;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Benchmarks;

/// <summary>What each service costs from the start of the program on, on a machine that has never seen the game.</summary>
internal static class StartBenchmark
{
    public static void Run()
    {
        Measure("first start in this process");
        Measure("again, with the code warm");
    }

    private static void Measure(string what)
    {
        var console = Console.Out;
        Console.SetOut(TextWriter.Null);
        var watch = Stopwatch.StartNew();
        var platform = Platform.ForTests();
        platform.Assets.WaitsForLoads = false;
        GivenConsent.On(platform);
        var host = new HeadlessHost(platform);
        PelorinGame.Start(host.Runtime);
        host.StepUntil(ServiceManager.HasService<LoadingService>);
        var lines = new List<string> { $"  {watch.Elapsed.TotalMilliseconds,6:0} ms until services are registered" };
        var loading = ServiceManager.GetService<LoadingService>();
        // Each service is charged with the time since the one before it was done, whatever else
        // ran in between.
        var last = watch.Elapsed;
        loading.EventServiceInitialized += service =>
        {
            lines.Add($"  {(watch.Elapsed - last).TotalMilliseconds,6:0} ms {service.GetType().Name}");
            last = watch.Elapsed;
        };
        host.StepUntil(() => loading.EveryThingInitialized);
        // The old writer must be back before the results are written, or they would be lost.
        Console.SetOut(console);
        Console.WriteLine($"{what}: {watch.Elapsed.TotalMilliseconds:0} ms");
        lines.ForEach(Console.WriteLine);
    }
}
