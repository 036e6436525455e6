/*
 * Reports the system's language, which LoggingHandler.LogLanguage writes as a name in lower case.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogLanguageRequest(LogLanguageRequestData? content = null) : BaseRequest<LogLanguageRequestData>("/language", content);

public sealed class LogLanguageRequestData : BaseRequestData
{
    [JsonPropertyName("language")]
    public string? Language { get; set; }
}
