using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

/// <summary>The server's answer to many records at once.</summary>
internal sealed class BatchRequestResponseData
{
    /// <summary>In the order in which the records were sent.</summary>
    [JsonPropertyName("batch")]
    public List<BatchResponseData> Batch { get; set; } = [];
}

internal sealed class BatchResponseData
{
    [JsonPropertyName("success")]
    public bool Success { get; set; }

    [JsonPropertyName("statusCode")]
    public int StatusCode { get; set; }

    /// <summary>The record needs no more sending: it has arrived, or never will be taken.</summary>
    [JsonIgnore]
    public bool IsFinal => Success || StatusCode is 400 or 403 or 404 or 405;
}
