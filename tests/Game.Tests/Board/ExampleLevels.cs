using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Pelorin.Tests.Board;

/// <summary>Three rows of the shipped sheets: plain pieces, a level with gaps and chains, and one with nearly everything.</summary>
internal static class ExampleLevels
{
    public static IEnumerable<(JsonElement Level, JsonElement Objectives)> Read()
    {
        var sheets = JsonDocument.Parse(File.ReadAllText(Path.ChangeExtension(ThisFile(), "json"))).RootElement;
        return sheets.GetProperty("Level").EnumerateArray().Zip(sheets.GetProperty("Objectives").EnumerateArray());
    }

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
