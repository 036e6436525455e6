/*
 * Lets Skia draw straight into the window's framebuffer through OpenGL. AskForContext has to run
 * before the window is created, as SDL reads the attributes then; TryCreate makes the context and
 * wraps it for Skia. Each frame goes from BeginFrame, which hands out the canvas, to EndFrame,
 * which shows it.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Draws on the window's own OpenGL context.</summary>
internal sealed unsafe class OpenGlScreen : IScreen
{
    private const uint Rgba8 = 0x8058;
    private const int StencilBits = 8;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _glContext;
    private readonly GRContext _context;
    private GRBackendRenderTarget? _target;
    private SKSurface? _surface;

    private OpenGlScreen(SDL_Window* window, SDL_GLContextState* glContext, GRContext context)
    {
        _window = window;
        _glContext = glContext;
        _context = context;
    }

    public GRContext Context => _context;

    public static void AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <summary>None where the machine has no usable OpenGL.</summary>
    public static OpenGlScreen? TryCreate(SDL_Window* window)
    {
        var glContext = SDL_GL_CreateContext(window);
        if (glContext == null)
            return null;

        // Under GLX the driver hands out stubs for EGL names, and calling one crashes.
        using var api = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        var context = api == null ? null : GRContext.CreateGl(api);
        if (context == null)
        {
            SDL_GL_DestroyContext(glContext);
            return null;
        }

        return new OpenGlScreen(window, glContext, context);
    }

    public static void SynchroniseWithDisplay(bool synchronise) => SDL_GL_SetSwapInterval(synchronise ? 1 : 0);

    public SKCanvas BeginFrame(int width, int height)
    {
        // Surface and target are kept until the size changes, say from 800 to 801 wide. The old
        // canvas goes with them, so callers take it anew each frame.
        if (_surface == null || _target!.Width != width || _target.Height != height)
        {
            _surface?.Dispose();
            _target?.Dispose();
            _target = new GRBackendRenderTarget(width, height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
            // OpenGL counts rows from the bottom; with the other origin the picture would be
            // upside down.
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }

        return _surface!.Canvas;
    }

    public void EndFrame()
    {
        // Skia gathers drawing calls, and the swap would miss those not yet sent.
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    public void Dispose()
    {
        // Skia frees what it holds through the OpenGL context, so that goes last.
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_glContext);
    }
}
