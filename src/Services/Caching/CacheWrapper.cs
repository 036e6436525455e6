namespace Vostrel.Core.Caching;

/// <summary>The index of a cache, as it is written to disk.</summary>
public sealed class CacheWrapper
{
    public List<UrlEntityPair> CachedFiles { get; set; } = [];
}

public sealed class UrlEntityPair
{
    public CacheEntity Obj { get; set; } = new();

    public string Key { get; set; } = "";
}
