using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>
/// Xlib ends a program when the X server refuses a request. SDL makes such a request while it looks for OpenGL with a driver that
/// doesn't fit the server, as after an update or from another machine.
/// </summary>
internal static unsafe partial class RefusedRequests
{
    /// <summary>Does nothing on other systems.</summary>
    public static void Ignore()
    {
        if (SDL_GetCurrentVideoDriver() == "x11")
        {
            XSetErrorHandler(&GoOn);
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int GoOn(nint display, nint error) => 0;
}
