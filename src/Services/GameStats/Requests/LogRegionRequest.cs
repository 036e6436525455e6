/*
 * Reports the device's region; LoggingHandler.LogRegion makes none where the region is null or
 * empty.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogRegionRequest(LogRegionRequestData? content = null) : BaseRequest<LogRegionRequestData>("/region", content);

public sealed class LogRegionRequestData : BaseRequestData
{
    /// <summary>Three letters.</summary>
    [JsonPropertyName("region")]
    public string? Region { get; set; }
}
