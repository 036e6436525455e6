/*
 * Reads the drawn levels from the content folder once, and can copy them elsewhere with their
 * subfolders.
 */
using System.Runtime.CompilerServices;

namespace Pelorin.Tests.Board;

/// <summary>The levels of the game.</summary>
internal static class DrawnLevels
{
    /// <summary>
    /// Starts from this source file, not from the working directory.
    /// </summary>
    public static string Folder { get; } = Path.GetFullPath("../../../content/levels", Path.GetDirectoryName(ThisFile())!);

    /// <summary>
    /// Must stay below Folder, as initializers run in order.
    /// </summary>
    public static IReadOnlyList<DrawnLevel> All { get; } = LevelFolder.Read(Folder).All;

    /// <summary>For whoever changes them.</summary>
    public static void CopyTo(string folder)
    {
        foreach (var level in All)
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Folder, level.Path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(level.Path, copy);
        }
    }

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
