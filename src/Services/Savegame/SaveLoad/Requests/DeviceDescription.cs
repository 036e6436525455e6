/*
 * Copies the device's data once, when a request body is constructed, and leaves ids and content to
 * the derived bodies.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>The player's machine, as the server files it.</summary>
public abstract class DeviceDescription(Device device)
{
    [JsonPropertyName("deviceModel")]
    public string DeviceModel { get; } = device.Model;

    /// <summary>
    /// Sent as the text of ToString, so a renamed value changes what the server receives; the same
    /// goes for operatingSystemFamily.
    /// </summary>
    [JsonPropertyName("deviceType")]
    public string DeviceType { get; } = device.Kind.ToString();

    [JsonPropertyName("platform")]
    public string Platform { get; } = device.Platform;

    [JsonPropertyName("operatingSystem")]
    public string OperatingSystem { get; } = device.OperatingSystem;

    [JsonPropertyName("operatingSystemFamily")]
    public string OperatingSystemFamily { get; } = device.SystemFamily.ToString();

    [JsonPropertyName("deviceName")]
    public string DeviceName { get; } = device.Name;
}
