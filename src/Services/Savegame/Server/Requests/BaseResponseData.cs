using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame;

/// <summary>What the savegame server says in every reply.</summary>
public class BaseResponseData
{
    [JsonPropertyName("maintenance")]
    public bool Maintenance { get; set; }

    /// <summary>The server's clock, in UTC.</summary>
    [JsonPropertyName("time")]
    public string? Time { get; set; }

    [JsonPropertyName("forceReload")]
    public bool ForcedReload { get; set; }

    /// <summary>The player is locked out.</summary>
    [JsonPropertyName("blocked")]
    public bool Blocked { get; set; }
}
