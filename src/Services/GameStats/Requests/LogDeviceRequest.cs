/*
 * Describes the player's device; LoggingHandler.LogDevice fills it from the platform's device
 * data, with platform and type turned into text by ToString.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogDeviceRequest(LogDeviceRequestData? content = null) : BaseRequest<LogDeviceRequestData>("/device", content);

public sealed class LogDeviceRequestData : BaseRequestData
{
    [JsonPropertyName("model")]
    public string? Model { get; set; }

    [JsonPropertyName("operatingSystem")]
    public string? OperatingSystem { get; set; }

    [JsonPropertyName("platform")]
    public string? Platform { get; set; }

    [JsonPropertyName("type")]
    public string? Type { get; set; }
}
