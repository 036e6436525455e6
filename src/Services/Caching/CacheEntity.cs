namespace Vostrel.Core.Caching;

/// <summary>What the index knows about one file.</summary>
public sealed class CacheEntity
{
    /// <summary>Empty for files that stay until they are removed.</summary>
    public string ExpireDate { get; set; } = "";

    /// <summary>SHA-256 of the file.</summary>
    public string Hash { get; set; } = "";

    public string FileName { get; set; } = "";

    public string Url { get; set; } = "";

    /// <summary>Seconds since 1970.</summary>
    public int CreationTimestamp { get; set; }
}
