using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>A saved value on its way to or from the server.</summary>
public sealed record BlobData(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("data")] SavedValue Data)
{
    public static BlobData[] ListOf(IEnumerable<KeyValuePair<string, SavedValue>> blobs) =>
        blobs.Select(blob => new BlobData(blob.Key, blob.Value)).ToArray();

    /// <summary>Of two with one name the later one counts. None where a value has no name or a name no value.</summary>
    public static Dictionary<string, SavedValue>? MapOf(IEnumerable<BlobData?> blobs)
    {
        var map = new Dictionary<string, SavedValue>();
        foreach (var blob in blobs)
        {
            if (blob is not { Name: not null, Data: not null })
            {
                return null;
            }

            map[blob.Name] = blob.Data;
        }

        return map;
    }
}
