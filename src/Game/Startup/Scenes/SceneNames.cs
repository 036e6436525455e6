/*
 * Names the game's scenes as constants, so that callers share one spelling of each.
 */
namespace Pelorin;

public static class SceneNames
{
    public const string Loading = "Loading";
    public const string Environment = "EnvironmentScene";
    public const string Minigame = "MinigameScene";
    public const string Editor = "EditorScene";
    public const string LevelEditor = "LevelEditorScene";
}
