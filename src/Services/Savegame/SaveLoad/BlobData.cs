using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>A saved value on its way to or from the server.</summary>
public sealed record BlobData(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("data")] SavedValue Data)
{
    public static BlobData[] ListOf(IEnumerable<KeyValuePair<string, SavedValue>> blobs) =>
        blobs.Select(blob => new BlobData(blob.Key, blob.Value)).ToArray();

    /// <summary>Of two with one name the later one counts. None without a list, or where a name or a value is missing.</summary>
    public static Dictionary<string, SavedValue>? MapOf(IEnumerable<BlobData?>? blobs)
    {
        if (blobs is null)
        {
            return null;
        }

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
