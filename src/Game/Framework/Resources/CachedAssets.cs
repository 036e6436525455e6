/*
 * Keeps assets by key with the whole second of their last use, so that ReleaseIdle can drop the
 * old ones.
 */
namespace Vostrel.Services.ResourceManagement;

/// <summary>Assets that stay in memory, with the time at which each was last asked for.</summary>
internal sealed class CachedAssets
{
    private readonly Dictionary<string, (object Asset, int LastUsedSecond)> entries = [];

    private static int ThisSecond => (int)Runtime.Current.Clock.RealNow;

    /// <summary>
    /// Finding an asset doesn't renew its time; that takes a call to Refresh. On a miss the asset
    /// is null.
    /// </summary>
    public bool TryGet(string key, out object asset)
    {
        var isCached = entries.TryGetValue(key, out var entry);
        asset = entry.Asset;
        return isCached;
    }

    /// <summary>
    /// A key that is already there keeps its asset and time.
    /// </summary>
    public void Add(string key, object asset) => entries.TryAdd(key, (asset, ThisSecond));

    /// <summary>
    /// The key must be present, or the lookup throws.
    /// </summary>
    public void Refresh(string key) => entries[key] = entries[key] with { LastUsedSecond = ThisSecond };

    public void ReleaseIdle(int seconds)
    {
        var oldest = Runtime.Current.Clock.RealNow - seconds;
        foreach (var (key, entry) in entries)
        {
            if (entry.LastUsedSecond < oldest)
            {
                entries.Remove(key);
            }
        }
    }

    public void Clear() => entries.Clear();
}
