/*
 * Posts the account id and device id of the account to delete; SaveLoadService wipes the local
 * savegame only once a reply has come, and allows saving again on an error.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Deletes the player's account.</summary>
public sealed class DeletionRequest(string? deviceId, string? sgId)
    : BaseRequest<DeletionResponseData>("/api/savegame/delete", WebRequestMethod.Post, new DeletionRequestData(deviceId, sgId));

/// <summary>
/// The property: target puts each JSON name on the generated property, where the serializer looks
/// for it.
/// </summary>
public sealed record DeletionRequestData(
    [property: JsonPropertyName("deviceId")] string? DeviceId,
    [property: JsonPropertyName("sgId")] string? SgId);

public sealed class DeletionResponseData : BaseResponseData
{
    [JsonPropertyName("nextDeletionTime")]
    public string? NextDeletionTime { get; set; }

    [JsonPropertyName("lockedByDevice")]
    public bool LockedByDevice { get; set; }

    [JsonPropertyName("apiVersion")]
    public string? ApiVersion { get; set; }

    [JsonPropertyName("backendVersion")]
    public string? BackendVersion { get; set; }
}
