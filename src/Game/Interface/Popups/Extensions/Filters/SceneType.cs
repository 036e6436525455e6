/*
 * Flags, so one attribute can allow several scenes: Minigame | Environment is 6.
 */
namespace Pelorin.Manager.Popup.Validation;

[Flags]
public enum SceneType
{
    None = 0,
    Loading = 1,
    Minigame = 2,
    Environment = 4,
    LevelEditor = 8,
    Editor = 16,
    Any = -1,
}
