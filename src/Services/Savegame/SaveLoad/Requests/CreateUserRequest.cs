/*
 * Posts the device's description and the system language, and reads the ids and keys of the new
 * account from the reply. No account or device id is sent.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Asks for an account for a new player.</summary>
public sealed class CreateUserRequest(Device device)
    : BaseRequest<CreateUserResponseData>("/api/savegame/create", WebRequestMethod.Post, new CreateUserRequestData(device));

/// <summary>
/// Without JsonPropertyName the names in the JSON come from the C# names, so renaming a property
/// changes the message. DeviceDescription sets names of its own, so deriving from it would change
/// them too.
/// </summary>
public sealed class CreateUserRequestData(Device device)
{
    public string RegionName { get; } = device.Region;

    public string Language { get; } = LanguageService.SystemLanguage.ToString();

    public string DeviceName { get; } = device.Name;

    public string Ref => "";

    public string DeviceModel { get; } = device.Model;

    public string DeviceType { get; } = device.Kind.ToString();

    public string Platform { get; } = device.Platform;

    public string OperatingSystem { get; } = device.OperatingSystem;

    public string OperatingSystemFamily { get; } = device.SystemFamily.ToString();
}

public sealed class CreateUserResponseData : BaseResponseData
{
    /// <summary>
    /// Spelled sgid here but sgId in the other messages, so the name can't simply be shared with
    /// them.
    /// </summary>
    [JsonPropertyName("sgid")]
    public string? SgId { get; set; }

    [JsonPropertyName("signKey")]
    public string? SignKey { get; set; }

    [JsonPropertyName("supportKey")]
    public string? SupportKey { get; set; }

    [JsonPropertyName("paymentId")]
    public string? PaymentId { get; set; }

    [JsonPropertyName("deviceId")]
    public string? DeviceId { get; set; }
}
