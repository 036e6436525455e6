namespace Pelorin.BubbleMinigame;

/// <summary>
/// The level that is played in place of the player's own, whoever wants it: the level editor, a tool or a test. Won, it
/// begins anew, and the account learns nothing of the win.
/// </summary>
public sealed class CustomLevel
{
    public static CustomLevel Current => Runtime.Current.Belongings.Get<CustomLevel>();

    public bool IsInUse => Record != null;

    public LevelRecord? Record { get; set; }

    public IReadOnlyList<ObjectiveDataForConfig> Objectives { get; set; } = [];

    /// <summary>The same one with the same taps gives the same level. Chance decides where none is set.</summary>
    public ulong? Seed { get; set; }

    /// <summary>The row that is tried out, where the level comes from one.</summary>
    public LevelConfigStruct? Row { get; private set; }

    /// <summary>The scene of the tool that wants it tried out. Whoever leaves the level is back there.</summary>
    public string? Tool { get; private set; }

    /// <summary>All levels as the editor had them when it began to try one out, by id. It goes on from there.</summary>
    public Dictionary<int, LevelConfigStruct> LevelsInEditor { get; private set; } = [];

    /// <summary>Takes a level as the sheets hold it. From now on the account saves nothing, until that is allowed again.</summary>
    public void TryOut(LevelConfigStruct row, Dictionary<int, LevelConfigStruct> levelsInEditor)
    {
        ServiceManager.GetService<PlayerAccountService>().DontSave = true;
        Tool = Runtime.Current.Scenes.Active.Name is var scene and (SceneNames.Editor or SceneNames.LevelEditor) ? scene : Tool;
        (Row, LevelsInEditor) = (row, levelsInEditor);
        (Record, Objectives) = LevelRecords.Read(row.Level, row.Objectives) ?? (LevelRecords.Nothing, []);
    }

    /// <summary>The player's own levels are played again.</summary>
    public void Clear() => (Record, Objectives, Seed, Row, Tool, LevelsInEditor) = (null, [], null, null, null, []);
}
