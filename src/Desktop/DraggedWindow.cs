using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Vostrel.Engine.Logging;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>
/// Windows and macOS keep the program waiting for events for as long as the player drags the window or one of its edges. All
/// they do meanwhile is ask for pictures.
/// </summary>
internal static unsafe class DraggedWindow
{
    private static Action? showPicture;

    /// <summary>Does nothing on other systems.</summary>
    public static void KeepAlive(Action picture)
    {
        showPicture = picture;
        SDL_AddEventWatch(&ShowPicture, 0);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool ShowPicture(nint nothing, SDL_Event* next)
    {
        if (next->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && next->window.data1 != 0)
        {
            try
            {
                showPicture!();
            }
            catch (Exception exception)
            {
                // The system's own code lies between here and the main loop. What is beyond help fails there once more.
                Log.Exception(exception, "the dragged window");
            }
        }

        return true;
    }
}
