/*
 * Reports amounts of several currencies in one record; JSON keys are text, so 50 of currency 1 is
 * written as {"1":50}.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogCurrencyUpdateRequest(LogCurrencyUpdateRequestData? content = null) : BaseRequest<LogCurrencyUpdateRequestData>("/player/update/currency", content);

public sealed class LogCurrencyUpdateRequestData : BaseRequestData
{
    /// <summary>Amounts by the number of their currency.</summary>
    [JsonPropertyName("currency")]
    public Dictionary<int, int>? Currency { get; set; }
}
