/*
 * Compares the scene that is active now with the scenes a popup's class allows in its
 * PopupSceneFilterAttribute. The attribute is read by reflection once for each type and then kept
 * in a dictionary.
 */
using System.Reflection;

namespace Pelorin.Manager.Popup.Validation;

/// <summary>Keeps popups out of scenes that they are not made for.</summary>
internal sealed class SceneFilter : IPopupFilter
{
    private readonly Dictionary<Type, SceneType> constraints = [];

    /// <summary>
    /// A new scene needs an entry here: Valid reads this for each popup, even one allowed anywhere,
    /// and an unknown name throws.
    /// </summary>
    private static SceneType CurrentScene => Runtime.Current.Scenes.Active.Name switch
    {
        SceneNames.Loading => SceneType.Loading,
        SceneNames.Minigame => SceneType.Minigame,
        SceneNames.Environment => SceneType.Environment,
        SceneNames.Editor => SceneType.Editor,
        SceneNames.LevelEditor => SceneType.LevelEditor,
        var unknown => throw new InvalidOperationException($"Check scene type for unknown scene {unknown}"),
    };

    public bool Valid(Type popupType, IPopupData? popupData)
    {
        if (!constraints.TryGetValue(popupType, out var allowed))
        {
            // No attribute means Any, whose bits include those of each scene.
            allowed = popupType.GetCustomAttribute<PopupSceneFilterAttribute>()?.Type ?? SceneType.Any;
            constraints.Add(popupType, allowed);
        }

        return allowed.HasFlag(CurrentScene);
    }
}
