using System.Text.Json.Serialization;

namespace Vostrel.Modules.Configuration;

/// <summary>All sheets of a version.</summary>
internal sealed class ConfigServerResponse
{
    [JsonPropertyName("configVersion")]
    public string ConfigVersion { get; set; } = "";

    [JsonPropertyName("configs")]
    public ConfigServerFile?[]? Configs { get; set; }
}

internal sealed class ConfigServerFile
{
    public string Name { get; set; } = "";

    public string Content { get; set; } = "";
}
