using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Draws on the window's own OpenGL context.</summary>
internal sealed unsafe class OpenGlTarget : WindowTarget
{
    private const uint Rgba8 = 0x8058;
    private const int StencilBits = 8;
    private const int PicturesBetweenCleanings = 200;

    /// <summary>A room with a popup takes 340 MB. With less, each change of the scene sends sheets to the graphics chip that were there before.</summary>
    private const long MostBytesOnChip = 512 << 20;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* glContext;
    private readonly GRContext context;
    private readonly SKPaint copying = new() { BlendMode = SKBlendMode.Src };
    private GRBackendRenderTarget? frame;
    private SKSurface? surface;
    private SKSurface? picture;
    private int shown;

    private OpenGlTarget(SDL_Window* window, SDL_GLContextState* glContext, GRContext context)
    {
        this.window = window;
        this.glContext = glContext;
        this.context = context;
    }

    /// <summary>Not the window's own, whose content is lost each time that it was shown.</summary>
    public override SKCanvas Canvas => picture!.Canvas;

    /// <summary>A graphics chip takes calls more lightly than pixels.</summary>
    public override int MostRegions => 12;

    public static void AskForContext()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <summary>None where the machine has no usable OpenGL.</summary>
    public static OpenGlTarget? TryCreate(SDL_Window* window)
    {
        var glContext = SDL_GL_CreateContext(window);
        if (glContext == null)
        {
            return null;
        }

        // Under GLX the driver hands out stubs for EGL names, and calling one crashes.
        using var api = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        var context = api == null ? null : GRContext.CreateGl(api);
        if (context == null || !CanFillScreen(context, window))
        {
            context?.Dispose();
            SDL_GL_DestroyContext(glContext);
            return null;
        }

        context.SetResourceCacheLimit(MostBytesOnChip);
        return new OpenGlTarget(window, glContext, context);
    }

    public override void WaitForDisplay(bool wait) => SDL_GL_SetSwapInterval(wait ? 1 : 0);

    /// <summary>In a window that is larger than the chip can draw on, as across several screens, the processor draws.</summary>
    public override SKSurface MakeSurface()
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888);
        return SKSurface.Create(context, budgeted: false, info) ?? SKSurface.Create(info);
    }

    protected override void Show()
    {
        surface!.Canvas.DrawSurface(picture, 0, 0, copying);
        context.Flush();
        SDL_GL_SwapWindow(window);
        if (++shown % PicturesBetweenCleanings == 0)
        {
            // Skia keeps the room of pictures that are gone, in case that others fit in: the whole clinic's while a level is played.
            context.PurgeUnlockedResources(scratchResourcesOnly: true);
        }
    }

    /// <summary>Returns once all is drawn, so that the time of a frame can be measured.</summary>
    public void WaitUntilDrawn() => context.Submit(synchronous: true);

    protected override void MakeCanvas()
    {
        DropCanvas();
        frame = new GRBackendRenderTarget(Width, Height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, frame, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        picture = MakeSurface();
    }

    public override void Dispose()
    {
        DropCanvas();
        context.Dispose();
        SDL_GL_DestroyContext(glContext);
    }

    /// <summary>Old chips draw on the window, but on no picture of its size, or on none at all.</summary>
    private static bool CanFillScreen(GRContext context, SDL_Window* window)
    {
        var screen = SDL_GetDesktopDisplayMode(SDL_GetDisplayForWindow(window));
        var (width, height) = screen == null ? (1, 1) : ((int)(screen->w * screen->pixel_density), (int)(screen->h * screen->pixel_density));
        using var picture = SKSurface.Create(context, budgeted: false, new SKImageInfo(width, height, SKColorType.Rgba8888));
        return picture != null;
    }

    private void DropCanvas()
    {
        picture?.Dispose();
        surface?.Dispose();
        frame?.Dispose();
    }
}
