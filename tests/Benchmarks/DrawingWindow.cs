/*
 * Opens an SDL window on the offscreen driver and pairs it with an OpenGL target for the
 * benchmarks. Callers get it from TryOpen, must be ready for null, and dispose of it to shut down
 * SDL.
 */
using Pelorin.Desktop;
using SDL;
using static SDL.SDL3;

namespace Pelorin.Benchmarks;

/// <summary>Draws as the game's window does, but needs no display.</summary>
internal sealed unsafe class DrawingWindow : IDisposable
{
    private readonly SDL_Window* window;

    private DrawingWindow(SDL_Window* window, OpenGlTarget target)
    {
        this.window = window;
        Target = target;
    }

    public OpenGlTarget Target { get; }

    /// <summary>None on a machine without OpenGL.</summary>
    public static DrawingWindow? TryOpen(int width, int height)
    {
        // SDL picks its video driver during SDL_Init, so the hint has to come before it.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            return null;
        }

        OpenGlTarget.AskForContext();
        var window = SDL_CreateWindow("benchmark", width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null || OpenGlTarget.TryCreate(window) is not { } target)
        {
            return null;
        }

        target.Resize(width, height);
        return new DrawingWindow(window, target);
    }

    public void Dispose()
    {
        // The target goes first, while the window it draws to still exists, and SDL itself last.
        Target.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
