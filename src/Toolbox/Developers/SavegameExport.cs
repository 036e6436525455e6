using System.Text.Json;

namespace Pelorin.Miscellaneous;

/// <summary>Reads what the savegame server has exported, to look at it with <see cref="PlayerAccountService.SetCustomSaveFile"/>.</summary>
public static class SavegameExport
{
    /// <returns>JSON by the id of the value.</returns>
    public static Dictionary<string, string> CreateDictionary(string fileContent)
    {
        using var export = JsonDocument.Parse(fileContent);
        return export.RootElement.GetProperty("blobs").EnumerateArray()
            .ToDictionary(blob => $"{blob.GetProperty("name")}", blob => $"{blob.GetProperty("data")}");
    }
}
