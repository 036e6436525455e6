/*
 * Carries a key of the caller's choice with a whole number, which LoggingHandler.LogCustom passes
 * on as given.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogCustomRequest(LogCustomRequestData? content = null) : BaseRequest<LogCustomRequestData>("/custom", content);

public sealed class LogCustomRequestData : BaseRequestData
{
    [JsonPropertyName("key")]
    public string? Key { get; set; }

    [JsonPropertyName("value")]
    public int Value { get; set; }
}
