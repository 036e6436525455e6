/*
 * Reports a general event as action, target and item, with an amount and what it cost or brought.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogRequest(LogRequestData? content = null) : BaseRequest<LogRequestData>("/log", content);

public sealed class LogRequestData : BaseRequestData
{
    [JsonPropertyName("action")]
    public string? Action { get; set; }

    [JsonPropertyName("target")]
    public string? Target { get; set; }

    [JsonPropertyName("item")]
    public string? Item { get; set; }

    [JsonPropertyName("value")]
    public int Value { get; set; }

    /// <summary>
    /// The JSON names differ from the properties: the amount goes out as "money", and "currency"
    /// holds the currency's id.
    /// </summary>
    [JsonPropertyName("money")]
    public int CurrencyValue { get; set; }

    [JsonPropertyName("currency")]
    public int CurrencyId { get; set; }
}
