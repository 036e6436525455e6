using SkiaSharp;

namespace Pelorin.Desktop;

/// <summary>What the window shows: a surface to draw a frame on, and the way to put it before the player's eyes.</summary>
internal interface IScreen : IDisposable
{
    /// <summary>The graphics card's context, or none where the processor draws.</summary>
    GRContext? Context { get; }

    SKCanvas BeginFrame(int width, int height);

    void EndFrame();
}
