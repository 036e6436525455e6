using System.Runtime.CompilerServices;

namespace Pelorin.Tests.Board;

/// <summary>Rows of the sheets: plain pieces, a level with gaps and chains, and one with nearly everything.</summary>
internal static class ExampleLevels
{
    public static IEnumerable<(LevelTemplate Level, ObjectivesTemplate Goals)> Read()
    {
        var sheets = JsonText.Read<Sheets>(File.ReadAllText(Path.ChangeExtension(ThisFile(), "json")))!;
        return sheets.Level.Zip(sheets.Objectives);
    }

    private static string ThisFile([CallerFilePath] string path = "") => path;

    private sealed record Sheets(LevelTemplate[] Level, ObjectivesTemplate[] Objectives);
}
