/*
 * Carries the wish for another room to the environment service. The room waits in requestedRoom
 * until OnFadeStarted takes it, once the overlay is dark or at once where no fade is needed.
 * EndEnvironmentLoading then opens the overlay or leaves it alone, depending on
 * currentLoadingType.
 */
using System.Collections;

namespace Pelorin.Manager;

/// <summary>Changes of rooms, behind the fade overlay.</summary>
public sealed partial class PelorinSceneService
{
    private const float RoomFadeSeconds = 1;

    private EnvironmentType? requestedRoom;

    private static FadeOverlayService Overlay => ServiceManager.GetService<FadeOverlayService>();

    public void StartEnvironmentLoading(EnvironmentType next, LoadingType loadingType)
    {
        // Must be set before the fade: an overlay that is already dark calls FadeOutComplete, and
        // so OnFadeStarted, while FadeOut still runs.
        requestedRoom = next;
        currentLoadingType = loadingType;
        if (loadingType is LoadingType.Environment or LoadingType.NoFadeEnd)
        {
            Overlay.FadeOut(RoomFadeSeconds);
        }
        else
        {
            OnFadeStarted();
        }
    }

    /// <summary>The room is in place.</summary>
    public void EndEnvironmentLoading()
    {
        switch (currentLoadingType)
        {
            case LoadingType.Environment or LoadingType.NoFadeStart:
                Overlay.FadeIn(RoomFadeSeconds);
                break;
            case LoadingType.AppStart or LoadingType.SceneChange or LoadingType.SceneChangeGameOver or LoadingType.NoFadeEnd:
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(currentLoadingType), currentLoadingType, "No such way of loading.");
        }
    }

    /// <summary>Comes after every fade of the overlay, also those of cutscenes, which change rooms in the dark.</summary>
    private void OnFadeStarted()
    {
        var request = requestedRoom;
        // Each request is used up once, so a later fade doesn't load the room again.
        requestedRoom = null;
        if (request is not { } next || ServiceManager.FindService<EnvironmentService>() is not { } rooms)
        {
            return;
        }

        if (rooms.GetCurrentEnvironmentType() != next)
        {
            Run(LoadEnvironment(next));
        }
        else
        {
            // Nothing has to load, but the overlay must still open again.
            EndEnvironmentLoading();
        }
    }

    private IEnumerator LoadEnvironment(EnvironmentType next)
    {
        LoadingProgress = 0;
        // Without a room there is nothing to wait for, so the change ends here.
        if (next == EnvironmentType.None)
        {
            EndEnvironmentLoading();
            yield break;
        }

        yield return ServiceManager.GetService<EnvironmentService>().StartEnvironmentLoading(next);
    }
}
