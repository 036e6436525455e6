/*
 * Posts blobs, premium value and time of the save under the account's and device's ids, and
 * expects no more than a BaseResponseData back.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

public sealed class SaveRequest(SaveRequestData data)
    : BaseRequest<BaseResponseData>("/api/savegame/save", WebRequestMethod.Post, data);

public sealed class SaveRequestData
{
    [JsonPropertyName("sgId")]
    public string? SgId { get; init; }

    [JsonPropertyName("deviceId")]
    public string? DeviceId { get; init; }

    /// <summary>
    /// Required, as is UserBlobs: whoever builds the body must set both, with an empty array where
    /// there is nothing to send.
    /// </summary>
    [JsonPropertyName("blobs")]
    public required BlobData[] Blobs { get; init; }

    [JsonPropertyName("userBlobs")]
    public required BlobData[] UserBlobs { get; init; }

    /// <summary>Seconds since 1970.</summary>
    [JsonPropertyName("lastUpdated")]
    public long LastUpdated { get; init; }

    [JsonPropertyName("premium")]
    public int Premium { get; init; }
}
