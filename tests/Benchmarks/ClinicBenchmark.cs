/*
 * Starts the game with a prepared account, waits for the clinic and prints how long it loaded,
 * what its frames cost and how much garbage they make. Enter brings a host to the finished scene
 * and has to run before anything is measured. One host then serves both the OpenGL window, if
 * there is one, and the raster target, so the clinic loads only once.
 */
using System.Diagnostics;
using Pelorin.Manager;
using Pelorin.Overworld;
using Vostrel.Engine.Application;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Services;

namespace Pelorin.Benchmarks;

/// <summary>How long the whole clinic takes to come, renovated and full of people, and what it costs to show it with its interface.</summary>
internal static class ClinicBenchmark
{
    private const int Frames = 200;
    private const double HighestRatio = 1.5;
    private const double LongestLoad = 500;
    private const int MostGarbage = 1000;

    public static void Run()
    {
        var host = Stage.Open();
        Enter(host);
        using (var window = DrawingWindow.TryOpen(Stage.Width, Stage.Height))
        {
            if (window != null)
            {
                Measure(host, "OpenGL", window.Target, window.Target.WaitUntilDrawn);
            }
        }

        using var picture = new RasterTarget(Stage.Width, Stage.Height);
        Measure(host, "without a graphics chip", picture, () => { });
        CountGarbage(host);
    }

    /// <summary>People decide where to go now and then, and the countdown is written once a second: that may cost a little.</summary>
    private static void CountGarbage(HeadlessHost host)
    {
        // FrameTimes.Measure leaves its target set on the renderer, so these frames are drawn as
        // well as updated.
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Step(Frames);
        // Whole-number division drops fractions: 150 bytes over 200 frames print as 0.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Frames;
        Console.WriteLine($"garbage in a frame: {bytes} bytes ({(bytes < MostGarbage ? "good" : "TOO MUCH")})");
    }

    internal static void Enter(HeadlessHost host)
    {
        // Output is muted while the game starts, and the previous writer comes back before the
        // result is printed.
        var console = Console.Out;
        Console.SetOut(TextWriter.Null);
        PelorinGame.Start(host.Runtime);
        host.StepUntil(ServiceManager.HasService<PlayerAccountService>);
        var account = ServiceManager.GetService<PlayerAccountService>();
        // The account is filled as soon as its service exists, before the wait for the environment
        // service that shows the clinic.
        account.SetFirstVideoPlayed(true);
        account.SetFinishedLevels([1]);
        account.SetFinishedCutscenes([0, 100]);
        host.StepUntil(() => ServiceManager.HasService<EnvironmentService>());
        // The clock starts only once the environment service is there, so the start of the game
        // before it isn't counted as loading.
        var start = Stopwatch.GetTimestamp();
        host.StepUntil(() => ServiceManager.GetService<EnvironmentService>().GetCurrentEnvironment() is { IsLoading: false });
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var shown = false;
        ServiceManager.GetService<PelorinSceneService>().OnSceneChangeFadeInComplete += () => shown = true;
        host.StepUntil(() => shown);
        foreach (var thing in ServiceManager.GetService<EnvironmentService>().GetCurrentPLAssets().Where(thing => thing.Variations.Count > 2))
        {
            // Spreads the things over variants 1 to 3 by their id: 6 gives 1, 7 gives 2 and 8
            // gives 3.
            thing.SetState(PLAssetState.Variant, isSceneChange: true, 1 + thing.ConfigId % 3);
        }

        // Half a second of real time and then 60 frames pass, so that work still under way can
        // settle before anything is counted or measured.
        Thread.Sleep(500);
        host.Step(60);
        Console.SetOut(console);
        var plan = RoomPlan.Current!;
        Console.WriteLine(
            $"{plan.Objects.Count + plan.Pictures.Count + plan.Tiles.Count} things in {milliseconds:0} ms ({(milliseconds <= LongestLoad ? "good" : "TOO LONG")})");
    }

    private static void Measure(HeadlessHost host, string name, RenderTarget target, Action waitUntilDrawn)
    {
        var times = FrameTimes.Measure(host, target, Frames, waitUntilDrawn);
        var (update, drawing, bare) = (FrameTimes.Median(times.Updates), FrameTimes.Median(times.Drawings), FrameTimes.Median(times.BareLoops));
        Console.WriteLine(
            $"{name}: update {update:0.00} ms, {times.Sprites[^1]} sprites in {drawing:0.00} ms, bare loop {bare:0.00} ms: " +
            $"{drawing / bare:0.00} times ({(drawing / bare <= HighestRatio ? "good" : "TOO MUCH")})");
    }
}
