/*
 * Ties the route "/session" to a body with a start and an end; without content it is the empty
 * request that RequestFactory makes.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogSessionRequest(LogSessionRequestData? content = null) : BaseRequest<LogSessionRequestData>("/session", content);

public sealed class LogSessionRequestData : BaseRequestData
{
    /// <summary>Milliseconds since 1970.</summary>
    [JsonPropertyName("start")]
    public long Start { get; set; }

    [JsonPropertyName("end")]
    public long End { get; set; }
}
