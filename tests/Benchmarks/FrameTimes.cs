/*
 * Steps a running game and splits each frame into update, drawing and a bare loop over the same
 * sprites. Measure fills the lists in step, so equal indexes belong to one frame.
 */
using System.Diagnostics;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;

namespace Pelorin.Benchmarks;

/// <summary>What frames of the running game cost, in milliseconds, beside a bare loop that draws the same sprites.</summary>
internal sealed class FrameTimes
{
    public List<double> Updates { get; } = [];

    public List<double> Drawings { get; } = [];

    public List<double> BareLoops { get; } = [];

    /// <summary>So many were seen in each frame.</summary>
    public List<int> Sprites { get; } = [];

    public static FrameTimes Measure(HeadlessHost host, RenderTarget target, int frames, Action? waitUntilDrawn = null)
    {
        var times = new FrameTimes();
        var loop = new BareLevelLoop(host.Runtime, target);
        for (var i = 0; i < frames; i++)
        {
            // Without a target the step shows the cost of updating alone. The next step draws with
            // zero seconds passing, so the bare loop collects the very state that the engine has
            // just drawn.
            host.Runtime.Renderer.Target = null;
            times.Updates.Add(Time(() => host.Step()));
            host.Runtime.Renderer.Target = target;
            times.Drawings.Add(Time(() => host.Step(1, frameSeconds: 0)));
            loop.Collect();
            times.BareLoops.Add(Time(loop.Draw));
            times.Sprites.Add(loop.Count);
        }

        return times;

        double Time(Action work)
        {
            var start = Stopwatch.GetTimestamp();
            work();
            waitUntilDrawn?.Invoke();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    /// <summary>
    /// Takes the upper of the two middle values for an even count: index 100 of 200. An empty list
    /// throws.
    /// </summary>
    public static double Median(IEnumerable<double> times) => times.Order().ElementAt(times.Count() / 2);
}
