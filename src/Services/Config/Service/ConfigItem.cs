using System.Text.Json.Serialization;

namespace Vostrel.Services.Configuration;

/// <summary>One row of a config sheet. Nobody changes it once it is loaded.</summary>
public abstract class ConfigItem
{
    /// <summary>The number of the sheet that the row stands in.</summary>
    [JsonIgnore]
    public int ConfigTableId { get; set; }

    /// <summary>Unique within its sheet.</summary>
    public int Id { get; set; } = -1;

    public string Name { get; set; } = "";
}
