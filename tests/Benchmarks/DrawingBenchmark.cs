/*
 * Times the engine and a bare Skia loop on the same swarm and prints the ratio of their medians,
 * first through OpenGL where there is a window, then on a raster target. Compare sets up a fresh
 * host for each target. CountGarbage then uses another host to see whether a steady frame of
 * moving sprites and routines allocates.
 */
using System.Diagnostics;
using Vostrel.Engine.Assets;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;

namespace Pelorin.Benchmarks;

/// <summary>What the engine's drawing costs, as a ratio to a bare loop that draws the same sprites with the same library.</summary>
internal static class DrawingBenchmark
{
    private const int Frames = 200;
    private const double HighestRatio = 1.5;

    public static void Run()
    {
        var sprites = new SpriteSheets(ContentFolder.BesideProgram());
        using (var window = DrawingWindow.TryOpen(Stage.Width, Stage.Height))
        {
            if (window == null)
            {
                Console.WriteLine("OpenGL: not on this machine");
            }
            else
            {
                Compare("OpenGL", window.Target, window.Target.WaitUntilDrawn, sprites);
            }
        }

        using var picture = new RasterTarget(Stage.Width, Stage.Height);
        Compare("without a graphics chip", picture, () => { }, sprites);
        CountGarbage(picture, sprites);
    }

    private static void Compare(string name, RenderTarget target, Action waitUntilDrawn, SpriteSheets sprites)
    {
        var host = new HeadlessHost();
        host.Runtime.Renderer.Target = target;
        host.Runtime.Screen.Resize(Stage.Width, Stage.Height);
        var swarm = new DrawingSwarm(sprites);
        swarm.Spawn();
        var bare = new DrawingBareLoop(swarm, target);

        var engineTimes = new List<double>();
        var bareTimes = new List<double>();
        for (var i = 0; i < Frames; i++)
        {
            // The engine goes first because its step also moves the swarm, and the bare loop then
            // draws the sprites where that step left them. The engine's time thus includes the
            // swarm's update.
            engineTimes.Add(Time(() => host.Step()));
            bareTimes.Add(Time(bare.Draw));
        }

        var (engineTime, bareTime) = (FrameTimes.Median(engineTimes), FrameTimes.Median(bareTimes));
        var ratio = engineTime / bareTime;
        Console.WriteLine($"{name}: 100 bubbles and 1,000 tinted sprites in {engineTime:0.00} ms, bare loop {bareTime:0.00} ms, ratio {ratio:0.00} {(ratio <= HighestRatio ? "(good)" : $"(MORE THAN {HighestRatio})")}");

        double Time(Action frame)
        {
            var start = Stopwatch.GetTimestamp();
            frame();
            // Waiting belongs to the measured time: OpenGL calls may return before the drawing is
            // done. The raster target gets an empty action instead.
            waitUntilDrawn();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    private static void CountGarbage(RenderTarget target, SpriteSheets sprites)
    {
        var host = new HeadlessHost();
        host.Runtime.Renderer.Target = target;
        var swarm = new DrawingSwarm(sprites, bubbles: 0, particles: 500);
        swarm.Spawn();
        swarm.StartRoutines(100);
        // These 200 frames go by uncounted, so that buffers which grow at first don't show up as
        // garbage of a steady frame.
        host.Step(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Step(100);
        // Dividing by 100.0 keeps fractions, so a single object of 24 bytes in 100 frames shows as
        // 0.24 rather than 0.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0;
        Console.WriteLine($"garbage in a frame of 500 moving sprites and 100 routines: {bytes:0.##} bytes {(bytes == 0 ? "(good)" : "(SHOULD BE NONE)")}");
    }
}
