/*
 * Posts a transfer token with a description of this machine, and brings back a whole account: ids,
 * keys, blobs and premium value. SaveLoadService stops saving before it asks. On success it writes
 * the blobs to disk before it replaces the user data, and only then allows saving again.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Takes over an account from another device. Its reply is signed with a key that only the reply brings.</summary>
public sealed class LoadByTokenRequest(string transferToken, Device device)
    : BaseRequest<LoadByTokenResponseData>(
        "/api/savegame/loadbytoken", WebRequestMethod.Post, new LoadByTokenRequestData(transferToken, device))
{
    public override bool ReplyCanBeChecked => false;
}

public sealed class LoadByTokenRequestData(string transferToken, Device device) : DeviceDescription(device)
{
    [JsonPropertyName("transferToken")]
    public string TransferToken => transferToken;

    /// <summary>
    /// This machine's own id; the one to use with the account comes back as newDeviceId.
    /// </summary>
    [JsonPropertyName("deviceId")]
    public string DeviceId { get; } = device.UniqueId;
}

public sealed class LoadByTokenResponseData : BaseResponseData
{
    [JsonPropertyName("inconsistentSaveGame")]
    public bool InconsistentSaveGame { get; set; }

    /// <summary>
    /// Bound to this spelling, which differs from the property's name; without a match the flag
    /// stays false.
    /// </summary>
    [JsonPropertyName("previoucDeviceSavingProblem")]
    public bool PreviousDeviceSavingProblem { get; set; }

    [JsonPropertyName("sgId")]
    public string? SgId { get; set; }

    [JsonPropertyName("newSignKey")]
    public string? NewSignKey { get; set; }

    [JsonPropertyName("paymentId")]
    public string? PaymentId { get; set; }

    [JsonPropertyName("supportKey")]
    public string? SupportKey { get; set; }

    [JsonPropertyName("newDeviceId")]
    public string? NewDeviceId { get; set; }

    /// <summary>
    /// TakeOver refuses the account if this or UserBlobs is null or has an entry without name or
    /// value, but accepts an empty list.
    /// </summary>
    [JsonPropertyName("blobs")]
    public BlobData[]? Blobs { get; set; }

    [JsonPropertyName("userBlobs")]
    public BlobData[]? UserBlobs { get; set; }

    /// <summary>
    /// A number here, while the replies to LoadRequest and LoadMetaRequest carry lastSave as text.
    /// </summary>
    [JsonPropertyName("lastSave")]
    public int LastSave { get; set; }

    [JsonPropertyName("username")]
    public string? Username { get; set; }

    [JsonPropertyName("avatarId")]
    public int AvatarId { get; set; }

    [JsonPropertyName("battleTag")]
    public int BattleTag { get; set; }

    [JsonPropertyName("premium")]
    public int Premium { get; set; }
}
