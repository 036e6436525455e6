/*
 * Measures what labels cost per frame, in an OpenGL window and on a raster picture, and what
 * particles cost without any target being set. Every number comes from BestOf, which runs a step
 * 300 times and keeps the fastest. The cost of texts is a difference: the same scene is measured
 * empty, with still labels and with some that change, and the empty one is subtracted.
 */
using System.Diagnostics;
using System.Globalization;
using Vostrel.Engine;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;
using Vostrel.Engine.Particles;
using Vostrel.Engine.Text;

namespace Pelorin.Benchmarks;

/// <summary>What the texts of a full screen add to a frame, and what a big pop costs before it is drawn.</summary>
internal static class TextBenchmark
{
    private const int Frames = 300;

    public static void Run()
    {
        using (var window = DrawingWindow.TryOpen(Stage.Width, Stage.Height))
        {
            if (window == null)
            {
                // Without OpenGL only this part is left out; the raster and particle measurements
                // still run.
                Console.WriteLine("OpenGL: not on this machine");
            }
            else
            {
                MeasureTexts("OpenGL", window.Target, window.Target.WaitUntilDrawn);
            }
        }

        using var picture = new RasterTarget(Stage.Width, Stage.Height);
        MeasureTexts("without a graphics chip", picture, () => { });
        MeasureParticles();
    }

    private static void MeasureTexts(string name, RenderTarget target, Action waitUntilDrawn)
    {
        // If the empty scene takes 1.0 ms and the one with 20 labels 1.8 ms, the texts add 0.80
        // ms. The third scene is compared with the empty one as well, so its number includes the
        // still labels.
        var empty = MeasureFrame(target, waitUntilDrawn, texts: 0, counting: 0);
        var still = MeasureFrame(target, waitUntilDrawn, texts: 20, counting: 0);
        var counting = MeasureFrame(target, waitUntilDrawn, texts: 20, counting: 5);
        Console.WriteLine($"{name}: 20 texts add {still - empty:0.00} ms, with 5 of them counting {counting - empty:0.00} ms");
    }

    private static double MeasureFrame(RenderTarget target, Action waitUntilDrawn, int texts, int counting)
    {
        // A new host for each scene keeps the labels of the last one out of the measurement.
        var host = new HeadlessHost();
        host.Runtime.Renderer.Target = target;
        host.Runtime.Screen.Resize(Stage.Width, Stage.Height);
        new Node("camera").Spawn().Add<Camera>();
        var canvas = new UiNode("canvas");
        canvas.Add<ScreenCanvas>();
        canvas.Spawn();
        var style = new TextStyle { Size = 56, BottomColor = Color.FromHex("#E8FBD0"), Outline = Color.FromHex("#0F4F17") };
        var labels = new List<Label>();
        for (var i = 0; i < texts; i++)
        {
            // Two columns, at x -250 and 250. Neighbours in a column are two numbers apart, so 90
            // units, which is the height of a label: they touch but do not overlap.
            var node = new UiNode("text", canvas) { Size = new(500, 90), AnchoredPosition = new(i % 2 * 500 - 250, i * 45 - 450) };
            labels.Add(node.Add(new Label { Text = $"Level {i + 100}", Style = style }));
        }

        return BestOf(frame =>
        {
            for (var i = 0; i < counting; i++)
            {
                // The text differs in every frame (0, 7, 14 up to 2,093), so no frame can use the
                // text of the last one.
                labels[i].Text = (frame * 7).ToString("N0", CultureInfo.InvariantCulture);
            }

            host.Step();
            // Belongs to the timed part, as drawing may go on after the step returns.
            waitUntilDrawn();
        });
    }

    private static void MeasureParticles()
    {
        var host = new HeadlessHost();
        for (var i = 0; i < 60; i++)
        {
            // 60 systems with 17 each make 1,020 particles, told as 1,000.
            new Node("effect").Spawn().Add(new ParticleSystem { Loops = true, Burst = new(0, 17), Lifetime = 1, Speed = new(2, 5), Gravity = 1 });
        }

        Console.WriteLine($"60 systems with 1,000 particles move in {BestOf(_ => host.Step()):0.000} ms");
    }

    private static double BestOf(Action<int> frame)
    {
        var best = double.MaxValue;
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            frame(i);
            // The minimum leaves out frames that were slowed by other programs or by code running
            // for the first time.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return best;
    }
}
