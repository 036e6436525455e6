using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

/// <summary>What is told to the statistics server about one thing that has happened.</summary>
public class BaseRequestData
{
    [JsonPropertyName("playerId")]
    public string? PlayerId { get; set; }

    /// <summary>Milliseconds since 1970.</summary>
    [JsonPropertyName("timestamp")]
    public long Timestamp { get; set; } = Runtime.Current.Platform.Device.Clock.GetUtcNow().ToUnixTimeMilliseconds();

    [JsonPropertyName("batchType")]
    public string? BatchType { get; set; }

    [JsonPropertyName("clientVersion")]
    public string? ClientVersion { get; set; } = Runtime.Current.Platform.Program.Version;

    [JsonPropertyName("userLevel")]
    public int UserLevel { get; set; }

    /// <summary>Changes nothing.</summary>
    [JsonIgnore]
    public bool IsForced { get; set; }
}
