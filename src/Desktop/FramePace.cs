using System.Diagnostics;
using Vostrel.Engine;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Measures the time between frames, and waits where the display does not do the waiting.</summary>
internal sealed unsafe class FramePace(Runtime runtime, WindowTarget target)
{
    private const int UnlimitedRate = 1000;
    private const int PausedCheckMilliseconds = 50;

    private long lastFrame = Stopwatch.GetTimestamp();
    private int displayRate;

    /// <summary>Seconds since the last frame, once it is time for the next one.</summary>
    public double WaitForNextFrame()
    {
        FollowTargetRate();
        if (runtime.IsPaused)
        {
            SDL_WaitEventTimeout(null, PausedCheckMilliseconds);
            lastFrame = Stopwatch.GetTimestamp();
            return 0;
        }

        var early = 1.0 / runtime.FrameRate - Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        if (early > 0)
        {
            Wait(early);
        }

        return BeginFrame();
    }

    /// <summary>Seconds since the last frame, for one that can't wait.</summary>
    public double BeginFrame()
    {
        var now = Stopwatch.GetTimestamp();
        var elapsed = Stopwatch.GetElapsedTime(lastFrame, now);
        lastFrame = now;
        return elapsed.TotalSeconds;
    }

    private void Wait(double seconds)
    {
        if (runtime.FrameRate < runtime.TargetFrameRate)
        {
            // Whoever comes back doesn't wait for the next picture.
            SDL_WaitEventTimeout(null, (int)(seconds * 1000));
        }
        else
        {
            SDL_DelayPrecise((ulong)(seconds * 1e9));
        }
    }

    private void FollowTargetRate()
    {
        if (displayRate != runtime.TargetFrameRate)
        {
            displayRate = runtime.TargetFrameRate;
            target.WaitForDisplay(displayRate < UnlimitedRate);
        }
    }
}
