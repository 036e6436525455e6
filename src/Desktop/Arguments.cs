using Pelorin;

namespace Pelorin.Desktop;

/// <summary>What the program was called with. Players call it with nothing.</summary>
internal static class Arguments
{
    public const string Usage = """
        usage: Pelorin                          plays the game
               Pelorin --edit-levels [FOLDER]   draws and plays levels; those of content/levels if no folder is named
               Pelorin --developer              plays any level or cutscene, and moves the player forward
        """;

    /// <returns>How to start the tool that is wanted, if one is. None where the arguments mean nothing.</returns>
    public static Action<ToolRequest>? Read(string[] arguments) => arguments switch
    {
        [] => _ => { },
        ["--edit-levels"] => tool => tool.EditLevels(null),
        ["--edit-levels", var folder] when Directory.Exists(folder) => tool => tool.EditLevels(Path.GetFullPath(folder)),
        ["--developer"] => tool => tool.OpenDeveloperPanel(),
        _ => null,
    };
}
