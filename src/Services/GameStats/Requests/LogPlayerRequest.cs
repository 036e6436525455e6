/*
 * Describes the player to the server; LoggingHandler.DescribeSession builds a new one for each
 * batch, where it stands first, before the queued records.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogPlayerRequest(LogPlayerRequestData? content = null) : BaseRequest<LogPlayerRequestData>("/player", content);

public sealed class LogPlayerRequestData : BaseRequestData
{
    [JsonPropertyName("ref")]
    public string? Referer { get; set; }

    /// <summary>One of <see cref="BaseRoles"/>.</summary>
    [JsonPropertyName("role")]
    public int Role { get; set; }

    [JsonPropertyName("supportKey")]
    public string? SupportKey { get; set; }
}
