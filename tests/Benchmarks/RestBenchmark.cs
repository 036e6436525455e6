/*
 * Compares the processor time of the resting game with that of a bare loop at 60 frames a second,
 * for the level and then the clinic. Measure enters the scene on a fresh host, lets it rest, and
 * weighs the cost of a frame by the frame rate. Both scenes share one window, and without OpenGL
 * nothing is measured.
 */
using System.Diagnostics;
using Vostrel.Engine.Application;
using Vostrel.Engine.Hosts;

namespace Pelorin.Benchmarks;

/// <summary>What the game takes of the processor while nobody touches it, beside a bare loop that draws all of the picture 60 times a second.</summary>
internal static class RestBenchmark
{
    private const int SecondsToRest = 6;
    private const int Frames = 200;
    private const int UsualRate = 60;
    private const double HighestRatio = 0.3;

    public static void Run()
    {
        using var window = DrawingWindow.TryOpen(Stage.Width, Stage.Height);
        if (window == null)
        {
            Console.WriteLine("This machine has no OpenGL.");
            return;
        }

        Measure("level", window, LevelBenchmark.Begin);
        Measure("clinic", window, ClinicBenchmark.Enter);
    }

    private static void Measure(string scene, DrawingWindow window, Action<HeadlessHost> enter)
    {
        var host = Stage.Open();
        enter(host);
        host.Runtime.Renderer.Target = window.Target;
        host.StepSeconds(SecondsToRest);
        // Read only after the rest, when the runtime has had time to settle on its rate.
        var rate = host.Runtime.FrameRate;
        // Frames a second times seconds a frame gives the share of a core: 10 frames of 0.002
        // seconds make 0.02, or 2%.
        var resting = rate * SecondsPerFrame(window, () => host.Step(1, 1.0 / rate));

        var loop = new BareLevelLoop(host.Runtime, window.Target);
        loop.Collect();
        var bare = UsualRate * SecondsPerFrame(window, loop.Draw);
        var ratio = resting / bare;
        Console.WriteLine($"{scene,-7} {rate} frames a second take {resting:0%} of a core, a bare loop {bare:0%}: {ratio:0.00} times ({(ratio <= HighestRatio ? "good" : "TOO MUCH")})");
    }

    /// <summary>Of all threads: software OpenGL has several.</summary>
    private static double SecondsPerFrame(DrawingWindow window, Action draw)
    {
        // Processor time, not time on the clock, so idle waiting costs nothing and several busy
        // threads can add up to more than one core.
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
        {
            draw();
            window.Target.WaitUntilDrawn();
        }

        return (Process.GetCurrentProcess().TotalProcessorTime - before).TotalSeconds / Frames;
    }
}
