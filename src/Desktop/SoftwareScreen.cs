/*
 * Draws with Skia into a bitmap in main memory, then copies that to the window's surface.
 * BeginFrame has to come before EndFrame, as it makes the bitmap that EndFrame shows.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Lets the processor draw, for machines without OpenGL.</summary>
internal sealed unsafe class SoftwareScreen : IScreen
{
    private readonly SDL_Window* _window;
    private SKBitmap? _bitmap;
    private SKCanvas? _canvas;

    public SoftwareScreen(SDL_Window* window) => _window = window;

    public GRContext? Context => null;

    public SKCanvas BeginFrame(int width, int height)
    {
        // At an unchanged size the same canvas comes back, with the last frame still on it.
        if (_bitmap == null || _bitmap.Width != width || _bitmap.Height != height)
        {
            _canvas?.Dispose();
            _bitmap?.Dispose();
            _bitmap = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
            _canvas = new SKCanvas(_bitmap);
        }

        return _canvas!;
    }

    public void EndFrame()
    {
        var bitmap = _bitmap!;
        // On little-endian machines XRGB8888 has the same bytes as Bgra8888, with alpha ignored.
        var frame = SDL_CreateSurfaceFrom(
            bitmap.Width, bitmap.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_BlitSurface(frame, null, SDL_GetWindowSurface(_window), null);
        SDL_DestroySurface(frame);
        SDL_UpdateWindowSurface(_window);
    }

    public void Dispose()
    {
        _canvas?.Dispose();
        _bitmap?.Dispose();
    }
}
