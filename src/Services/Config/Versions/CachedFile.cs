namespace Vostrel.Services.Configuration;

/// <summary>A sheet on the player's disk.</summary>
public sealed class CachedFile
{
    public string Name { get; set; } = "";

    public string Path { get; set; } = "";

    /// <summary>When the folder of the sheets was last changed, in seconds since 1970.</summary>
    public int Creation { get; set; }
}
