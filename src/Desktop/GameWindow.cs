using SDL;
using SkiaSharp;
using Vostrel.Engine.Drawing;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>A window of any shape the player drags it to. At first it is as large as the desktop allows, up to 1920 x 1080: the clinic fills it.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int ShortSide = 1080;
    private const int LongSide = 1920;
    private const int SmallestSide = 240;
    private const float PartOfDesktop = 0.94f;

    private readonly SDL_Window* window;
    private readonly WindowPlace place;

    public GameWindow(string title, WindowPlace place)
    {
        this.place = place;
        OpenGlTarget.AskForContext();
        window = Open(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        var drawnByCard = window == null ? null : OpenGlTarget.TryCreate(window);
        if (drawnByCard == null)
        {
            SDL_DestroyWindow(window);
            window = Open(title, default);
            if (window == null)
            {
                throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
            }
        }

        Target = drawnByCard ?? (WindowTarget)new SoftwareTarget((nint)window);
        SDL_SetWindowMinimumSize(window, SmallestSide, SmallestSide);
        place.Restore(window);
        FitTarget();
    }

    public WindowTarget Target { get; }

    /// <summary>Pixels for each unit in which the system reports the pointer.</summary>
    public float PixelDensity => Math.Max(0.1f, SDL_GetWindowPixelDensity(window));

    /// <summary>Once there is a picture in it: nobody wants to look at a black window.</summary>
    public void Show() => SDL_ShowWindow(window);

    /// <summary>Where the game can no longer draw: the system shows it, and waits until it was read.</summary>
    public void Say(string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, SDL_GetWindowTitle(window), text, window);

    /// <summary>From wherever the player has put it away.</summary>
    public void BringBack()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
        {
            SDL_RestoreWindow(window);
        }

        SDL_RaiseWindow(window);
    }

    public void RememberPlace() => place.Remember(window);

    public void ToggleFullScreen() =>
        SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>Brings up what the system has for writing, such as a keyboard on the screen, and puts it away again.</summary>
    public void LetWrite(bool wanted)
    {
        if (wanted == (bool)SDL_TextInputActive(window))
        {
            return;
        }

        if (wanted)
        {
            SDL_StartTextInput(window);
        }
        else
        {
            SDL_StopTextInput(window);
        }
    }

    public void FitTarget()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Target.Resize(Math.Max(1, width), Math.Max(1, height));
    }

    /// <summary>Beside the title, and wherever the system lists what is open.</summary>
    public void SetIcon(Sprite icon)
    {
        using var pixels = IconPixels.Of(icon, SKColorType.Bgra8888);
        var surface = SDL_CreateSurfaceFrom(
            pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    public void Dispose()
    {
        Target.Dispose();
        SDL_DestroyWindow(window);
    }

    private static SDL_Window* Open(string title, SDL_WindowFlags kind)
    {
        var (width, height) = FirstSize();
        return SDL_CreateWindow(
            title, width, height,
            kind | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
    }

    private static (int Width, int Height) FirstSize()
    {
        SDL_Rect usable;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayUsableBounds(display, &usable))
        {
            return (LongSide / 2, ShortSide / 2);
        }

        var (width, height) = usable.w > usable.h ? (LongSide, ShortSide) : (ShortSide, LongSide);
        var largest = Math.Max(1, SDL_GetDisplayContentScale(display));
        var scale = Math.Min(largest, PartOfDesktop * Math.Min(usable.w / (float)width, usable.h / (float)height));
        return ((int)(width * scale), (int)(height * scale));
    }
}
