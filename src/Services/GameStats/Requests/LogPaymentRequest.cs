/*
 * Reports a purchase by product, store and type. Currency names the money that was paid, while
 * coins counts the premium currency received; the price itself has no field here.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogPaymentRequest(LogPaymentRequestData? content = null) : BaseRequest<LogPaymentRequestData>("/payment", content);

public sealed class LogPaymentRequestData : BaseRequestData
{
    [JsonPropertyName("coins")]
    public int Coins { get; set; }

    /// <summary>Three letters.</summary>
    [JsonPropertyName("currency")]
    public string? Currency { get; set; }

    [JsonPropertyName("identifier")]
    public string? Identifier { get; set; }

    [JsonPropertyName("store")]
    public string? Store { get; set; }

    [JsonPropertyName("type")]
    public string? Type { get; set; }
}
