/*
 * Fetches the date of the server's copy without its blobs, so that SaveLoadService can decide
 * whether to send a LoadRequest at all.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Asks how old the server's copy is. Servers know the route with the blank at its end.</summary>
public sealed class LoadMetaRequest(SavegameId id)
    : BaseRequest<LoadMetaResponseData>("/api/savegame/load/meta ", WebRequestMethod.Post, id);

public sealed class LoadMetaResponseData : BaseResponseData
{
    [JsonPropertyName("username")]
    public string? Username { get; set; }

    [JsonPropertyName("battleTag")]
    public int BattleTag { get; set; }

    [JsonPropertyName("avatarId")]
    public int AvatarId { get; set; }

    [JsonPropertyName("role")]
    public int Role { get; set; }

    [JsonPropertyName("blockStatus")]
    public int BlockStatus { get; set; }

    [JsonPropertyName("lastSave")]
    public string? LastSave { get; set; }

    /// <summary>
    /// Parsed anew at each read. Missing or malformed text gives ticks 0, which is never greater
    /// than the local date, so only a forced reload, CloudLoadOnly or the dialog can then lead to
    /// the server's copy.
    /// </summary>
    [JsonIgnore]
    public DateTime LastSaveDate => SaveDateText.Read(LastSave);
}
