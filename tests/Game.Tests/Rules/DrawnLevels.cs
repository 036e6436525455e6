using System.Runtime.CompilerServices;

namespace Pelorin.Tests.Board;

/// <summary>The levels of the game.</summary>
internal static class DrawnLevels
{
    public static string Folder { get; } = Path.GetFullPath("../../../content/levels", Path.GetDirectoryName(ThisFile())!);

    public static IReadOnlyList<DrawnLevel> All { get; } = LevelFolder.Read(Folder).All;

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
