/*
 * Empties SDL's event queue and turns events into calls on the runtime, the window or the input
 * queue. Read hands them on in the order in which they arrive, and Handle picks a case by type,
 * sometimes with a further condition; what matches none is dropped. Places of mouse and fingers
 * become pixels first and then the game's screen coordinates, in ToScreen and PlaceOf.
 */
using System.Numerics;
using SDL;
using Vostrel.Engine;
using Vostrel.Engine.Input;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Tells the game what the player and the system do to the window.</summary>
internal sealed unsafe class WindowEvents(GameWindow window, Runtime runtime)
{
    public void Read()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            Handle(next);
        }
    }

    private void Handle(in SDL_Event next)
    {
        var input = runtime.Input.Queue;
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                runtime.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                runtime.SetPaused(true);
                break;
            // A minimised window can also come back as a maximised one, so either event ends the
            // pause.
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                runtime.SetPaused(false);
                break;
            // The pixels can change while the window's size does not, as on a display of another
            // density, so this is kept apart from RESIZED.
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                window.FitTarget();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                window.RememberPlace();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                runtime.Audience.IsElsewhere = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                runtime.Audience.IsElsewhere = false;
                // Shows nothing if the target was resized and no frame was presented since.
                window.Target.PresentAgain();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                runtime.ReportFocusGained();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.LoseFocus();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                input.LeaveWindow();
                break;
            // SDL also makes mouse events out of touches. They are left out here, or a finger
            // would count twice, as its own events are handled below.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when next.motion.which != SDL_TOUCH_MOUSEID:
                input.MovePointer(ToScreen(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when next.button.which != SDL_TOUCH_MOUSEID:
                // While captured, the mouse is still reported outside the window, so a drag that
                // ends there gets its release.
                SDL_CaptureMouse(true);
                if (ButtonOf(next.button) is { } pressed)
                {
                    input.Press(pressed, ToScreen(next.button.x, next.button.y));
                }

                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when next.button.which != SDL_TOUCH_MOUSEID:
                SDL_CaptureMouse(false);
                if (ButtonOf(next.button) is { } released)
                {
                    input.Release(released, ToScreen(next.button.x, next.button.y));
                }

                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(new(next.wheel.x, next.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                input.PutFingerDown((long)next.tfinger.fingerID, PlaceOf(next.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                input.MoveFinger((long)next.tfinger.fingerID, PlaceOf(next.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                input.LiftFinger((long)next.tfinger.fingerID, PlaceOf(next.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.CancelFinger((long)next.tfinger.fingerID);
                break;
            // Has to stand before the general case, or the key that switches full screen could
            // reach the game as a press too.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when WantsFullScreen(next.key):
                window.ToggleFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keyboard.KeyOf(next.key.scancode) is var key and not Key.None:
                input.PressKey(key);
                // Ctrl on either side, or the Command or Windows key, pastes with V: the clipboard
                // goes the same way as typed text, after the key itself.
                if (key == Key.V && (next.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0)
                {
                    input.Type(SDL_GetClipboardText() ?? "");
                }

                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keyboard.KeyOf(next.key.scancode) is var key and not Key.None:
                input.ReleaseKey(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(next.text.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// Repeats are refused, or a held key would flip the window to and fro. As &amp;&amp; binds
    /// tighter than ||, Alt is asked of Return alone.
    /// </summary>
    private static bool WantsFullScreen(in SDL_KeyboardEvent key) => !key.repeat
        && (key.scancode == SDL_Scancode.SDL_SCANCODE_F11
            || key.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>
    /// Null for other buttons, so neither their press nor their release reaches the input queue.
    /// </summary>
    private static PointerButton? ButtonOf(in SDL_MouseButtonEvent button) => button.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Primary,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Secondary,
        _ => null,
    };

    /// <summary>
    /// The mouse comes in window units: at a density of 2, (100, 50) is the pixel (200, 100).
    /// </summary>
    private Vector2 ToScreen(float x, float y) => runtime.Screen.FromPixels(new Vector2(x, y) * window.PixelDensity);

    /// <summary>Fingers come as fractions of the window.</summary>
    private Vector2 PlaceOf(in SDL_TouchFingerEvent finger) =>
        runtime.Screen.FromPixels(new Vector2(finger.x * window.Target.Width, finger.y * window.Target.Height));
}
