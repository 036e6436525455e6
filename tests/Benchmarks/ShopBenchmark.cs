/*
 * Times the coin shop frame by frame in an OpenGL window and prints the result against fixed
 * limits. Run enters the clinic, points the renderer at the window and makes one visit, then
 * twelve more. Each visit opens the shop, swipes twice and closes it, and merges its times into
 * the shared array by position, so that a value there is the fastest that frame has ever been.
 * Slices of that array then give the longest frame of each phase.
 */
using System.Diagnostics;
using System.Numerics;
using Pelorin.Desktop;
using Pelorin.Manager;
using Pelorin.Manager.Popup;
using Pelorin.Payment;
using Pelorin.UI.MainUI;
using Vostrel.Engine.Application;
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Input;
using Vostrel.Services;

namespace Pelorin.Benchmarks;

/// <summary>How soon the shop is there, and whether its shelves move without a dropped frame.</summary>
internal static class ShopBenchmark
{
    private const int Visits = 12;
    private const int Opening = 40;
    private const int Drag = 20;
    private const int Scrolling = 60;
    private const double LongestOpening = 200;
    private const double LongestFrame = 1000 / 60.0;

    /// <summary>The same frame of all visits, at its fastest: other programs may be busy, too.</summary>
    private static readonly double[] frames = new double[Opening + 2 * Scrolling];

    /// <summary>
    /// Place in frames of the next step. A visit sets it to 0 and takes 40 + 60 + 60 = 160 steps,
    /// just the length of the array, so another step in a visit needs a longer array.
    /// </summary>
    private static int frame;

    public static void Run()
    {
        var host = Stage.Open();
        ClinicBenchmark.Enter(host);
        using var window = DrawingWindow.TryOpen(Stage.Width, Stage.Height);
        if (window == null)
        {
            Console.WriteLine("This machine has no OpenGL.");
            return;
        }

        host.Runtime.Renderer.Target = window.Target;
        window.Target.WaitUntilDrawn();
        host.Step(30);
        Visit();
        // Has to be told before the other visits, which may lower frames[0].
        Report("first visit, seen after", frames[0], LongestOpening);
        for (var visit = 0; visit < Visits; visit++)
        {
            Visit();
        }

        Report("later ones, seen after", frames[0], LongestOpening);
        Report("longest frame while it opens", frames[1..Opening].Max(), LongestFrame);
        Report("longest frame while it scrolls", frames[Opening..(Opening + Scrolling)].Max(), LongestFrame);
        Report("longest frame on the way to the next shelf", frames[(Opening + Scrolling)..].Max(), LongestFrame);

        void Visit()
        {
            frame = 0;
            // Read before the shop is asked for, so that frames[0] holds the work of opening it,
            // too.
            var start = Stopwatch.GetTimestamp();
            ServiceManager.GetService<PLPaymentService>().OnShowBankWindow(CurrencyType.Coins);
            Run(Opening, start);
            Swipe(new(0, 700));
            Swipe(new(-500, 0));
            ServiceManager.GetService<PLPopupService>().CloseAllPopups();
            // These steps are not timed; they part one visit from the next.
            host.Step(60);
        }

        void Swipe(Vector2 way)
        {
            var middle = host.Runtime.Screen.Size / 2;
            host.Runtime.Input.Queue.Press(PointerButton.Primary, middle);
            for (var i = 1; i <= Drag; i++)
            {
                // The tenth of 20 moves towards (0, 700) is 350 from the middle. The move is
                // queued before the clock is read.
                host.Runtime.Input.Queue.MovePointer(middle + way * i / Drag);
                Run(1, Stopwatch.GetTimestamp());
            }

            host.Runtime.Input.Queue.Release(PointerButton.Primary, middle + way);
            Run(Scrolling - Drag, Stopwatch.GetTimestamp());
        }

        void Run(int count, long start)
        {
            // The start passed in counts for the first frame only; each later one starts its own
            // clock.
            for (; count > 0; count--, frame++, start = Stopwatch.GetTimestamp())
            {
                host.Step();
                window.Target.WaitUntilDrawn();
                var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // 0 stands for a frame that has not been measured yet; without that case the
                // minimum would stay 0.
                frames[frame] = frames[frame] == 0 ? milliseconds : Math.Min(frames[frame], milliseconds);
            }
        }
    }

    private static void Report(string what, double milliseconds, double limit) =>
        Console.WriteLine($"{what}: {milliseconds:0.0} ms ({(milliseconds <= limit ? "good" : "TOO LONG")})");
}
