/*
 * Defines the calls by which a support device creates itself, asks for, loads and saves a player's
 * savegame. Each request class only hands a path, POST and a body to BaseRequest, whose type
 * argument is the answer expected. The answer to the first call carries a device id, an sgId and a
 * sign key, which are the values that the can-load and load requests take.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.SupportSession;

/// <summary>Lets a device of the support take part in a player's savegame.</summary>
public sealed class SupportSessionCreateDeviceRequest(string sgid) : BaseRequest<SupportSessionCreateDeviceResponseData>(
    "/api/supportsession/savegame/createdevice", WebRequestMethod.Post, new SupportSessionCreateDeviceRequestData(sgid));

/// <summary>
/// The JSON name here is "sgid", while the bodies of the other requests use "sgId"; both are set by
/// attribute, so renaming a property leaves them as they are.
/// </summary>
public sealed record SupportSessionCreateDeviceRequestData([property: JsonPropertyName("sgid")] string Sgid);

public sealed class SupportSessionCreateDeviceResponseData : BaseResponseData
{
    public string? SignKey { get; set; }

    public string? DeviceId { get; set; }

    public string? SupportKey { get; set; }

    public string? SgId { get; set; }
}

/// <summary>Asks whether the savegame is free, or which device has it.</summary>
public sealed class SupportSessionCanLoadRequest(UserDataRequestData player, string signKey)
    : BaseRequest<SupportSessionCanLoadResponseData>("/api/supportsession/savegame/canplay", WebRequestMethod.Post, player)
{
    /// <summary>
    /// Returns the key given to the constructor in place of the base's. The load request does the
    /// same, whereas the create-device and save requests keep what BaseRequest has.
    /// </summary>
    public override string SignKey => signKey;
}

public sealed class SupportSessionCanLoadResponseData : BaseResponseData
{
    public bool CanPlay { get; set; }

    public string? LockedByDevice { get; set; }
}

public sealed class SupportSessionLoadRequest(UserDataRequestData player, string signKey)
    : BaseRequest<SupportSessionLoadResponseData>("/api/supportsession/savegame/load", WebRequestMethod.Post, player)
{
    public override string SignKey => signKey;
}

/// <summary>
/// Adds Premium to what a plain load answer holds; SupportSessionSavegameData copies it together
/// with the blobs and user blobs.
/// </summary>
public sealed class SupportSessionLoadResponseData : LoadResponseData
{
    public int Premium { get; set; }
}

/// <summary>
/// The body of both the can-load and the load request, so a change here alters both calls.
/// </summary>
public sealed record UserDataRequestData(
    [property: JsonPropertyName("deviceId")] string? DeviceId,
    [property: JsonPropertyName("sgId")] string? SgId);

public sealed class SupportSessionSaveRequest(SupportSessionSaveRequestData data)
    : BaseRequest<SupportSessionSaveResponseData>("/api/supportsession/savegame/save", WebRequestMethod.Post, data);

/// <param name="LastUpdated">Seconds since 1970.</param>
public sealed record SupportSessionSaveRequestData(
    [property: JsonPropertyName("deviceId")] string? DeviceId,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("lastUpdated")] int LastUpdated,
    [property: JsonPropertyName("blobs")] BlobData[] Blobs,
    [property: JsonPropertyName("userBlobs")] BlobData[] UserBlobs,
    int Premium);

public sealed class SupportSessionSaveResponseData : BaseResponseData
{
    public bool Success { get; set; }
}
