/*
 * The JSON body that AdjustService fills from a queued message and EventServer posts.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Adjust;

/// <summary>An event as the server hears of it.</summary>
internal sealed class AdjustEvent
{
    [JsonPropertyName("app")]
    public string App { get; init; } = "";

    [JsonPropertyName("event")]
    public string Token { get; init; } = "";

    [JsonPropertyName("parameters")]
    public Dictionary<string, string> Parameters { get; init; } = [];

    /// <summary>
    /// Only purchases set this and the two below; otherwise they stay null, and EventServer writes
    /// its JSON with OmitNulls.
    /// </summary>
    [JsonPropertyName("revenue")]
    public double? Revenue { get; set; }

    [JsonPropertyName("currency")]
    public string? Currency { get; set; }

    [JsonPropertyName("transactionId")]
    public string? TransactionId { get; set; }
}
