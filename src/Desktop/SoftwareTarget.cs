/*
 * Keeps the window's picture in a Skia bitmap, which Resize makes through MakeCanvas and Present
 * copies to the window's surface through Show. Before the first Resize there is no bitmap, so
 * nothing can be drawn or shown yet.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Lets the processor draw, for machines without OpenGL.</summary>
internal sealed unsafe class SoftwareTarget(nint window) : WindowTarget
{
    private readonly SDL_Window* window = (SDL_Window*)window;
    private SKBitmap? bitmap;
    private SKCanvas? canvas;

    public override SKCanvas Canvas => canvas!;

    public override void WaitForDisplay(bool wait)
    {
    }

    public override SKSurface MakeSurface() => SKSurface.Create(bitmap!.Info);

    protected override void Show()
    {
        // This surface only borrows the bitmap's pixels; destroying it leaves them for
        // PresentAgain.
        var frame = SDL_CreateSurfaceFrom(
            Width, Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, bitmap!.GetPixels(), bitmap.RowBytes);
        SDL_BlitSurface(frame, null, SDL_GetWindowSurface(window), null);
        SDL_DestroySurface(frame);
        SDL_UpdateWindowSurface(window);
    }

    protected override void MakeCanvas()
    {
        // Resize has already set the new size. The first time there is nothing to free.
        Dispose();
        bitmap = new SKBitmap(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        canvas = new SKCanvas(bitmap);
    }

    public override void Dispose()
    {
        canvas?.Dispose();
        bitmap?.Dispose();
    }
}
