/*
 * Posts an account's ids, sign key, blobs and premium value with a description of the machine, and
 * gets back a new sign key and device id. The body is filled when the request is constructed, so a
 * blob set in the savegame afterwards is not in it.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Moves an account of an older version of the game to a new device id. Its reply may be signed with the key that it brings.</summary>
public sealed class ChangeDeviceRequest(SavegameData data, Device device)
    : BaseRequest<ChangeDeviceResponseData>(
        "/api/savegame/device/change", WebRequestMethod.Post, new ChangeDeviceRequestData(data, device))
{
    public override bool ReplyCanBeChecked => false;
}

public sealed class ChangeDeviceRequestData(SavegameData data, Device device) : DeviceDescription(device)
{
    /// <summary>
    /// The negative orders write sgId, deviceId and signKey, in this sequence, ahead of the
    /// inherited device fields, which have the default order 0.
    /// </summary>
    [JsonPropertyName("sgId"), JsonPropertyOrder(-3)]
    public string? SgId { get; } = data.Sgid;

    /// <summary>
    /// A fixed word goes out instead of data.DeviceId; the id itself comes back as newDeviceId.
    /// </summary>
    [JsonPropertyName("deviceId"), JsonPropertyOrder(-2)]
    public string DeviceId => "generateNew";

    [JsonPropertyName("signKey"), JsonPropertyOrder(-1)]
    public string? SignKey { get; } = data.SignKey;

    [JsonPropertyName("blobs")]
    public BlobData[] Blobs { get; } = BlobData.ListOf(data.GetBlobs(BlobType.Blob));

    [JsonPropertyName("userBlobs")]
    public BlobData[] UserBlobs { get; } = BlobData.ListOf(data.GetBlobs(BlobType.UserBlob));

    [JsonPropertyName("avatarId")]
    public int AvatarId => -1;

    [JsonPropertyName("premium")]
    public int Premium { get; } = data.Premium;
}

public sealed class ChangeDeviceResponseData : BaseResponseData
{
    [JsonPropertyName("newSignKey")]
    public string? NewSignKey { get; set; }

    [JsonPropertyName("newDeviceId")]
    public string? NewDeviceId { get; set; }
}
