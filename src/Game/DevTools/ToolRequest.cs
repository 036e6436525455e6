namespace Pelorin;

/// <summary>The tool that somebody has started in place of the game.</summary>
public sealed class ToolRequest
{
    public static ToolRequest Current => Runtime.Current.Belongings.Get<ToolRequest>();

    /// <summary>None starts the game as players know it.</summary>
    public string? Scene { get; private set; }

    /// <summary>The levels to be edited; none lets the editor show those of the game.</summary>
    public string? LevelFolder { get; private set; }

    public void EditLevels(string? folder)
    {
        Scene = SceneNames.LevelEditor;
        LevelFolder = folder ?? FindLevels();
    }

    public void OpenDeveloperPanel(string? folder = null)
    {
        Scene = SceneNames.Editor;
        LevelFolder = folder ?? FindLevels();
    }

    /// <summary>Wherever in the repository the program was started.</summary>
    private static string? FindLevels()
    {
        for (var folder = new DirectoryInfo(System.Environment.CurrentDirectory); folder != null; folder = folder.Parent)
        {
            if (Path.Combine(folder.FullName, "content", "levels") is var levels && Directory.Exists(levels))
            {
                return levels;
            }
        }

        return null;
    }
}
