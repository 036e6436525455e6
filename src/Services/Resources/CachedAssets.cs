/*
 * Turns each key into the asset library's name for it first, so that several keys of one asset
 * share one entry. Idle time runs from Add or the last Refresh; TryGet does not renew it.
 */
namespace Vostrel.Services.ResourceManagement;

/// <summary>Assets that stay in memory, with the time at which each was last asked for. Any key of an asset finds it.</summary>
internal sealed class CachedAssets
{
    private readonly Dictionary<string, (object Asset, int LastUsedSecond)> entries = [];

    private static int ThisSecond => (int)Runtime.Current.Clock.RealNow;

    public bool TryGet(string key, out object asset)
    {
        var isCached = entries.TryGetValue(NameOf(key), out var entry);
        asset = entry.Asset;
        return isCached;
    }

    /// <summary>
    /// A second Add changes neither the asset nor its time.
    /// </summary>
    public void Add(string key, object asset) => entries.TryAdd(NameOf(key), (asset, ThisSecond));

    /// <summary>
    /// Throws for a key that isn't cached, so TryGet has to come first.
    /// </summary>
    public void Refresh(string key)
    {
        var name = NameOf(key);
        entries[name] = entries[name] with { LastUsedSecond = ThisSecond };
    }

    public void ReleaseIdle(int seconds)
    {
        var oldest = Runtime.Current.Clock.RealNow - seconds;
        foreach (var (key, entry) in entries)
        {
            // With 60 seconds at 100.5, oldest is 40.5: an entry of second 40 goes, one of 41
            // stays.
            if (entry.LastUsedSecond < oldest)
            {
                entries.Remove(key);
            }
        }
    }

    public void Clear() => entries.Clear();

    private static string NameOf(string key) => Runtime.Current.Platform.Assets.NameOf(key);
}
