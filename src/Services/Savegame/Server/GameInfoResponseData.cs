/*
 * Holds the answer to a GameInfoRequest, read from the JSON of the reply and kept by
 * SavegameService as GameInfo. WebRequestHandler reads the inherited members from the same text
 * beforehand, to learn the state of the server. Members that the reply leaves out keep their
 * defaults: null, 0 or false.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.GameInfo;

/// <summary>What the server knows about this game.</summary>
public sealed class GameInfoResponseData : BaseResponseData
{
    [JsonPropertyName("id")]
    public string? Id { get; set; }

    [JsonPropertyName("name")]
    public string? Name { get; set; }

    [JsonPropertyName("projectId")]
    public int ProjectId { get; set; }

    [JsonPropertyName("multiDeviceAllowed")]
    public bool MultiDeviceAllowed { get; set; }

    [JsonPropertyName("crosspromo")]
    public bool Crosspromo { get; set; }

    [JsonPropertyName("highscoreBatchingEnabled")]
    public bool HighscoreBatchingEnabled { get; set; }

    [JsonPropertyName("alreadyCalculated")]
    public bool AlreadyCalculated { get; set; }

    [JsonPropertyName("configApiKey")]
    public string? ConfigApiKey { get; set; }

    /// <summary>
    /// Null where the reply has no such object, so check before reading its members.
    /// </summary>
    [JsonPropertyName("created")]
    public GameInfoCreated? Created { get; set; }

    public sealed class GameInfoCreated
    {
        [JsonPropertyName("dateString")]
        public string? DateString { get; set; }

        [JsonPropertyName("timestamp")]
        public long Timestamp { get; set; }

        [JsonPropertyName("timezone")]
        public string? Timezone { get; set; }
    }
}
