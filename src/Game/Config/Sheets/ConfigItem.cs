namespace Pelorin.Config;

/// <summary>One row of a config sheet.</summary>
public abstract class ConfigItem
{
    /// <summary>Unique within its sheet.</summary>
    public int Id { get; set; } = -1;

    public string? Name { get; set; }
}
