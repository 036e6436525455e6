/*
 * Tests sixteen points, four around each of four outer cells, and logs an error for each that is
 * off the screen or covered by header or footer. Started waits for the end of the fade-in and,
 * unless this is the first start, also for the loading screen to be hidden. Whichever event comes
 * first runs the check and ends the waiting for both, so it runs once. It changes nothing on the
 * board.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Looks once, when the player first sees the level, whether the whole board can be seen and tapped in this window.</summary>
internal sealed class BoardViewCheck : Component
{
    private static readonly BubblePosition[] Corners = [new(0, -1), new(0, 9), new(8, 5), new(8, -5)];

    /// <summary>Around the middle of a piece, all at the distance of one unit.</summary>
    private static readonly Vector2[] Offsets =
        [.. new Vector2[] { new(1, 1), new(-1, 1), new(-1, -1), new(1, -1) }.Select(Vector2.Normalize)];

    private readonly List<Hit> hits = [];

    private static FadeOverlayService Overlay => ServiceManager.GetService<FadeOverlayService>();

    private static LoadingScreenService LoadingScreen => ServiceManager.GetService<LoadingScreenService>();

    protected override void Started()
    {
        Overlay.FadeInComplete += ValidateCameraView;
        if (!ServiceManager.GetService<PlayerAccountService>().FirstStart())
        {
            LoadingScreen.EventLoadingScreenCompletlyHidden += ValidateCameraView;
        }
    }

    protected override void Destroyed() => StopWaiting();

    private void ValidateCameraView()
    {
        // Comes first, so that the second event can't start the check again.
        StopWaiting();
        foreach (var corner in Corners)
        {
            foreach (var offset in Offsets)
            {
                ValidatePoint(Camera.Main!.ToScreen(corner.ToWorld() + offset));
            }
        }
    }

    private void ValidatePoint(Vector2 place)
    {
        // Clamping leaves a point as it is only if it lies on the screen, edges included. On a
        // screen 1000 wide, x = 1010 becomes 1000 and so differs.
        if (place != Vector2.Clamp(place, Vector2.Zero, Runtime.Screen.Size))
        {
            LogViewError("Point fell outside of viewport");
            return;
        }

        Runtime.Picker.FindAll(place, hits);
        // Find returns a default value when no hit belongs to the bars; asking for a Drawable
        // sorts that out.
        if (hits.Find(IsPartOfBars) is { Drawable: not null } hit)
        {
            LogViewError($"Point was obscured by a ui element {hit.Node.Name}");
        }
    }

    /// <summary>Popups and lessons may lie over the board; header and footer may not.</summary>
    private static bool IsPartOfBars(Hit hit)
    {
        var surroundings = ServiceManager.GetService<InterfaceService>();
        // Climbs through the parents, so that a button deep inside the header counts as the
        // header.
        for (var node = hit.Node; node != null; node = node.Parent)
        {
            if (node == surroundings.Header || node == surroundings.Footer)
            {
                return true;
            }
        }

        return false;
    }

    private void LogViewError(string message) =>
        Log.Error($"{message}\nScreen:{new Vector2(Runtime.Screen.PixelWidth, Runtime.Screen.PixelHeight)}\nSafe:{Runtime.Screen.Size}");

    private void StopWaiting()
    {
        // Removing a handler that was never added does nothing, so this also fits a first start
        // and a second call from Destroyed.
        Overlay.FadeInComplete -= ValidateCameraView;
        LoadingScreen.EventLoadingScreenCompletlyHidden -= ValidateCameraView;
    }
}
