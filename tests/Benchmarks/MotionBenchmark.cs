/*
 * Measures time and allocated bytes a frame for nodes that move: first 500 looping sequences with
 * 300 animation machines, then 100 new tweens in each frame. AddTweens and AddMachine build the
 * steady load, and Report steps the host and prints the result. Any garbage at all counts as a
 * failure.
 */
using System.Diagnostics;
using Vostrel.Engine;
using Vostrel.Engine.Animations;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Tweens;

namespace Pelorin.Benchmarks;

/// <summary>What moving things costs: time and garbage of a steady frame, and the garbage of new tweens.</summary>
internal static class MotionBenchmark
{
    private const int Tweens = 500;
    private const int Machines = 300;
    private const int Frames = 1000;

    public static void Run()
    {
        var host = new HeadlessHost();
        for (var i = 0; i < Tweens; i++)
        {
            AddTweens(new Node().Spawn());
        }

        for (var i = 0; i < Machines; i++)
        {
            AddMachine(new Node().Spawn());
        }

        Report($"{Tweens} sequences and {Machines} machines", host, () => { });

        var falling = new Node().Spawn();
        Report("100 new tweens a frame", new HeadlessHost(), () =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Each tween lasts only 0.05 seconds, so old ones end while new ones start and
                // their number levels off.
                falling.MoveYTo(i, 0.05f).SetEase(Ease.InSine);
            }
        });
    }

    /// <summary>
    /// One round takes 0.6 seconds: 0.2 for the first move with its scaling, 0.1 of rest and 0.3
    /// for the way back with the turn.
    /// </summary>
    private static void AddTweens(Node node) => new Sequence(node)
        .Append(node.MoveXTo(3, 0.2f).SetEase(Ease.OutBack))
        .Join(node.ScaleTo(1.2f, 0.1f))
        .AppendInterval(0.1f)
        .Append(node.MoveXTo(0, 0.3f))
        .Join(node.RotateTo(90, 0.3f))
        .SetLoops();

    /// <summary>
    /// Each pair is a time and a value. First and last values are equal, so the loop closes without
    /// a jump.
    /// </summary>
    private static void AddMachine(Node node) => node.Add(new AnimationMachine()
        .AddState("Breathe", new Clip(0.5f)
            .Scale(node, (0, 1), (0.25f, 1.1f), (0.5f, 1))
            .OffsetY(node, (0, 0), (0.2f, 5), (0.5f, 0))
            .Rotation(node, (0, -5), (0.25f, 5), (0.5f, -5))
            .AtEnd(() => { })
            .Loop()));

    private static void Report(string what, HeadlessHost host, Action beforeFrame)
    {
        new Node().Spawn().Add<Camera>();
        // An unmeasured round of the same length comes first, so that compiling and growing
        // buffers are over when counting starts.
        Step(Frames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Step(Frames);
        var microseconds = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Frames;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        // The check uses the total, not the rounded figure: 24 bytes once in 1,000 frames print as
        // 0.02 and fail.
        Console.WriteLine($"{what}: {microseconds:0} microseconds and {bytes / (double)Frames:0.##} bytes a frame {(bytes == 0 ? "(good)" : "(SHOULD BE NO GARBAGE)")}");

        void Step(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                beforeFrame();
                host.Step();
            }
        }
    }
}
