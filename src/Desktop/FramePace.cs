using System.Diagnostics;
using Vostrel.Engine;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Measures the time between frames, and waits where the display does not do the waiting.</summary>
internal sealed class FramePace(Runtime runtime, WindowTarget target)
{
    private const int UnlimitedRate = 1000;
    private const uint PausedCheckMilliseconds = 50;

    private long lastFrame = Stopwatch.GetTimestamp();
    private int frameRate;

    /// <summary>Seconds since the last frame, once it is time for the next one.</summary>
    public double WaitForNextFrame()
    {
        FollowTargetRate();
        if (runtime.IsPaused)
        {
            SDL_Delay(PausedCheckMilliseconds);
            lastFrame = Stopwatch.GetTimestamp();
            return 0;
        }

        var early = 1.0 / frameRate - Stopwatch.GetElapsedTime(lastFrame).TotalSeconds;
        if (early > 0)
        {
            SDL_DelayPrecise((ulong)(early * 1e9));
        }

        var now = Stopwatch.GetTimestamp();
        var elapsed = Stopwatch.GetElapsedTime(lastFrame, now);
        lastFrame = now;
        return elapsed.TotalSeconds;
    }

    private void FollowTargetRate()
    {
        if (frameRate != runtime.TargetFrameRate)
        {
            frameRate = runtime.TargetFrameRate;
            target.WaitForDisplay(frameRate < UnlimitedRate);
        }
    }
}
