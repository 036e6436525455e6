/*
 * Writes the window's state and place to the preferences and applies them to a window later.
 * Remember stores the two flags each time, but the rectangle only while the window is visible and
 * not stretched. Restore sets the rectangle first and then maximises or fills the screen, so there
 * is a normal size to return to. MoveOntoDesktop fits the rectangle to the displays of the moment.
 */
using SDL;
using Vostrel.Engine.Storage;
using static SDL.SDL3;

namespace Pelorin.Desktop;

/// <summary>Opens the window where the player has left it, as large, and maximised or full-screen if it was.</summary>
internal sealed unsafe class WindowPlace(Preferences preferences)
{
    private const string Left = "WindowLeft";
    private const string Top = "WindowTop";
    private const string Width = "WindowWidth";
    private const string Height = "WindowHeight";
    private const string IsFullScreen = "WindowIsFullScreen";
    private const string IsMaximized = "WindowIsMaximized";

    private const SDL_WindowFlags Stretched = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;

    public void Remember(SDL_Window* window)
    {
        var flags = SDL_GetWindowFlags(window);
        preferences.SetInt(IsFullScreen, (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0 ? 1 : 0);
        preferences.SetInt(IsMaximized, (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? 1 : 0);
        // A stretched window would report its stretched size and overwrite the one to return to.
        if ((flags & (Stretched | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0)
        {
            int left, top, width, height;
            SDL_GetWindowPosition(window, &left, &top);
            SDL_GetWindowSize(window, &width, &height);
            preferences.SetInt(Left, left);
            preferences.SetInt(Top, top);
            preferences.SetInt(Width, width);
            preferences.SetInt(Height, height);
        }
    }

    public void Restore(SDL_Window* window)
    {
        var last = new SDL_Rect
        {
            x = preferences.GetInt(Left), y = preferences.GetInt(Top), w = preferences.GetInt(Width), h = preferences.GetInt(Height),
        };
        // A width of 0 or less counts as nothing remembered; the window then keeps its size and
        // place.
        if (last.w > 0 && MoveOntoDesktop(last) is { } wanted)
        {
            SDL_SetWindowSize(window, wanted.w, wanted.h);
            SDL_SetWindowPosition(window, wanted.x, wanted.y);
        }

        if (preferences.GetInt(IsMaximized) > 0)
        {
            SDL_MaximizeWindow(window);
        }

        if (preferences.GetInt(IsFullScreen) > 0)
        {
            SDL_SetWindowFullscreen(window, true);
        }
    }

    /// <summary>A screen may be gone by now, or smaller.</summary>
    private static SDL_Rect? MoveOntoDesktop(SDL_Rect wanted)
    {
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&wanted), &desktop) || wanted.w > desktop.w || wanted.h > desktop.h)
        {
            return null;
        }

        // The check above keeps the upper bound from falling below the lower, where Clamp would
        // throw. On a desktop from 0 to 1920, a window 800 wide at 1500 moves to 1120.
        wanted.x = Math.Clamp(wanted.x, desktop.x, desktop.x + desktop.w - wanted.w);
        wanted.y = Math.Clamp(wanted.y, desktop.y, desktop.y + desktop.h - wanted.h);
        return wanted;
    }
}
