using System.Text.Json.Serialization;

namespace Vostrel.Services.Configuration;

/// <summary>Rows of one kind, in the order in which they were written.</summary>
public abstract class ConfigSheet
{
    /// <summary>One of the numbers in <c>ConfigIds</c>.</summary>
    [JsonIgnore]
    public int Id { get; init; }

    public string Name { get; set; } = "";

    public abstract IReadOnlyList<ConfigItem> GetItems();

    /// <summary>For tools that edit sheets: the row moves to the end.</summary>
    public abstract void AddOrReplace(ConfigItem item);
}
