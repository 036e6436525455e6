/*
 * Fetches the blobs of the savegame that the id names; SaveLoadService rejects the reply if either
 * list can't be turned into a map.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

public sealed class LoadRequest(SavegameId id)
    : BaseRequest<LoadResponseData>("/api/savegame/load", WebRequestMethod.Post, id);

public class LoadResponseData : BaseResponseData
{
    [JsonPropertyName("lastSave")]
    public string? LastSave { get; set; }

    /// <summary>
    /// Unless the reload is forced, an empty list counts like one with only null values: the server
    /// has lost the savegame.
    /// </summary>
    [JsonPropertyName("blobs")]
    public BlobData[]? Blobs { get; set; }

    [JsonPropertyName("userBlobs")]
    public BlobData[]? UserBlobs { get; set; }

    [JsonIgnore]
    public DateTime LastSaveDate => SaveDateText.Read(LastSave);
}
