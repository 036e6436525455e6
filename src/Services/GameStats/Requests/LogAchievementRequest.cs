/*
 * Reports an achievement by name and level; its route is a single word, so the batch type is just
 * "achievement".
 */
using System.Text.Json.Serialization;

namespace Vostrel.Core.Stats;

public sealed class LogAchievementRequest(LogAchievementRequestData? content = null) : BaseRequest<LogAchievementRequestData>("/achievement", content);

public sealed class LogAchievementRequestData : BaseRequestData
{
    [JsonPropertyName("level")]
    public int Level { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }
}
