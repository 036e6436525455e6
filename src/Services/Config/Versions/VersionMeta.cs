using System.Text.Json.Serialization;

namespace Vostrel.Services.Configuration;

/// <summary>One of the versions of sheets and texts that a server has.</summary>
public sealed class VersionMeta
{
    [JsonPropertyName("id")]
    public string Id { get; set; } = "";

    [JsonPropertyName("version")]
    public string Version { get; set; } = "";

    /// <summary>Others are for developers only.</summary>
    [JsonPropertyName("active")]
    public bool Active { get; set; }

    [JsonPropertyName("released")]
    public bool Released { get; set; }

    [JsonPropertyName("last_translation_modification")]
    public ServerDate? LastTranslationModification { get; set; }

    [JsonPropertyName("last_config_modification")]
    public ServerDate? LastConfigModification { get; set; }

    /// <summary>Where the sheets were put; nothing in what a server says.</summary>
    public CachedFile[]? LocalFiles { get; set; }

    [JsonIgnore]
    public long Weight => VersionWeight.Of(Version) ?? 0;
}
