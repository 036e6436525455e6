/*
 * Reports a level in value, apart from the userLevel that the base data carries.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogLevelRequest(LogLevelRequestData? content = null) : BaseRequest<LogLevelRequestData>("/level", content);

public sealed class LogLevelRequestData : BaseRequestData
{
    [JsonPropertyName("value")]
    public int Value { get; set; }
}
