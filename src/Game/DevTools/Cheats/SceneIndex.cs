namespace Pelorin.CheatTool;

/// <summary>Scenes, a bit for the number of each.</summary>
[Flags]
public enum SceneIndex
{
    None = 0,
    Loading = 1,
    Minigame = 2,
    Environment = 4,
    Editor = 8,
    LevelEditor = 16,
    All = -1,
}
