using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>
/// X tells of each button twice: first for the mouse itself, then for the pointer that all mice move. SDL sees from the state of the
/// button that it is the same press. But when the click was over before the second one came, as a short one is where the window
/// manager has looked at it first, it would click once more.
/// </summary>
internal static unsafe class RepeatedClicks
{
    private const int OfExtension = 35;
    private const int ButtonPressed = 4;
    private const int ButtonReleased = 5;

    /// <summary>What a mouse itself has told last, and when, in milliseconds of the X server.</summary>
    private static (int Kind, uint Time)? last;

    /// <summary>Does nothing on other systems.</summary>
    public static void Ignore() => SDL_SetX11EventHook(&IsNew, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool IsNew(nint nothing, nint next)
    {
        var arrived = (Event*)next;
        if (arrived->Type != OfExtension || arrived->Kind is not (ButtonPressed or ButtonReleased) || arrived->Input == null)
        {
            return true;
        }

        var (kind, time) = (arrived->Kind, (uint)arrived->Input->Time);
        if (arrived->Input->Device == arrived->Input->Source)
        {
            last = (kind, time);
            return true;
        }

        // What happens outside the window is told only once. The time begins anew after 49 days.
        return last is not { } told || kind == told.Kind || (int)(time - told.Time) > 0;
    }

    /// <summary>The beginning of all events of extensions.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Event
    {
        public readonly int Type;
        private readonly nuint serial;
        private readonly int isSent;
        private readonly nint display;
        private readonly int extension;
        public readonly int Kind;
        private readonly uint cookie;
        public readonly InputEvent* Input;
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct InputEvent
    {
        private readonly int type;
        private readonly nuint serial;
        private readonly int isSent;
        private readonly nint display;
        private readonly int extension;
        private readonly int kind;
        public readonly nuint Time;
        public readonly int Device;
        public readonly int Source;
    }
}
