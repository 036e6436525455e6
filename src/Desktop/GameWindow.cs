using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>A portrait window as large as the desktop allows, of any shape the player drags it to.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int DesignWidth = 1080;
    private const int DesignHeight = 1920;
    private const int SmallestSide = 240;

    private readonly SDL_Window* _window;

    public GameWindow(string title)
    {
        OpenGlScreen.AskForContext();
        var (width, height) = FittingSize();
        const SDL_WindowFlags always = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        _window = SDL_CreateWindow(title, width, height, always | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        Screen = _window == null ? null! : OpenGlScreen.TryCreate(_window)!;
        if (Screen == null)
        {
            if (_window != null)
                SDL_DestroyWindow(_window);
            _window = SDL_CreateWindow(title, width, height, always);
            if (_window == null)
                throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
            Screen = new SoftwareScreen(_window);
        }

        SDL_SetWindowMinimumSize(_window, SmallestSide, SmallestSide);
    }

    public IScreen Screen { get; }

    public (int Width, int Height) SizeInPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (Math.Max(1, width), Math.Max(1, height));
        }
    }

    /// <summary>Pixels for each unit in which the system reports the pointer.</summary>
    public float PixelDensity => Math.Max(0.1f, SDL_GetWindowPixelDensity(_window));

    public void SetIcon(SKBitmap icon)
    {
        using var pixels = icon.Copy(SKColorType.Bgra8888);
        var surface = SDL_CreateSurfaceFrom(
            pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public void AcceptText(bool accept)
    {
        if (accept)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    public void Dispose()
    {
        Screen.Dispose();
        SDL_DestroyWindow(_window);
    }

    private static (int Width, int Height) FittingSize()
    {
        const float partOfDesktop = 0.94f;
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable))
            return (DesignWidth / 2, DesignHeight / 2);
        var scale = Math.Min(1, partOfDesktop * Math.Min(usable.w / (float)DesignWidth, usable.h / (float)DesignHeight));
        return ((int)(DesignWidth * scale), (int)(DesignHeight * scale));
    }
}
