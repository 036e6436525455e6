using System.Collections;

namespace Vostrel.Services.ResourceManagement;

/// <summary>
/// Loads assets by key. Who asked for one keeps it; those that were preloaded, and all where idle ones are released,
/// stay here too and are found at once.
/// </summary>
public sealed partial class ResourceService : Component, IInitializeableService
{
    private readonly CachedAssets cache = new();
    private Routine? cacheClearing;

    public bool EnableCaching { get; set; } = true;

    /// <summary>Keeps every asset that was loaded until nobody has asked for it for some time.</summary>
    public bool TimebasedCacheClearing { get; set; }

    public int SecondsUntilRemovedFromCache { get; set; }

    /// <summary>The template that takes the place of one without a key.</summary>
    public string PlaceholderDefaultPath { get; set; } = "";

    private static AssetLibrary Assets => Runtime.Platform.Assets;

    public AssetLoadOperation<T> LoadRessource<T>(string? path) where T : class
    {
        var key = string.IsNullOrEmpty(path) && typeof(T) == typeof(NodeTemplate) ? PlaceholderDefaultPath : path ?? "";
        var operation = new AssetLoadOperation<T>();
        if (cache.TryGet(key, out _))
        {
            cache.Refresh(key);
        }

        Load<T>(key, asset =>
        {
            operation.Asset = asset;
            operation.LoadingDone();
        });
        return operation;
    }

    public AssetLoadOperation<T> LoadRessource<T>(AssetReferenceComponent assetReference) where T : class =>
        LoadRessource<T>(assetReference.RuntimeKey);

    /// <summary>Calls back once in any case, with none where there is no such asset.</summary>
    public void LoadRessource<T>(Action<T?>? onDoneCallback, string path) where T : class =>
        Load<T>(path, asset => onDoneCallback?.Invoke(asset));

    /// <summary>For routines: yield what this returns.</summary>
    public IPending LoadRessource<T>(string path, out AssetLoadOperation<T> assetLoadOperation) where T : class =>
        assetLoadOperation = LoadRessource<T>(path);

    public bool TryLoadResourceSync<T>(string path, out T? asset) where T : class
    {
        var isCached = cache.TryGet(path, out var found);
        asset = (T?)found;
        return isCached;
    }

    public T LoadResourceSync<T>(string path) where T : class => TryLoadResourceSync<T>(path, out var asset)
        ? asset!
        : throw new ArgumentOutOfRangeException(nameof(path), path, "Requested uncached asset");

    public void StartCacheClearTimer()
    {
        if (cacheClearing is not { IsRunning: true })
        {
            cacheClearing = Run(ReleaseIdleAssets());
        }
    }

    public void StopCacheClearTimer() => cacheClearing?.Stop();

    /// <summary>Hands over the asset later in this frame if it is here already, else when it has arrived.</summary>
    private void Load<T>(string key, Action<T?> done) where T : class
    {
        if (cache.TryGet(key, out var cached))
        {
            if (cached is not T)
            {
                Log.Error($"An Error occured at loading Type:{typeof(T).Name} '{key}': it is a {cached.GetType().Name}");
            }

            this.CallAfter(Wait.EndOfFrame, () => done(cached as T));
            return;
        }

        if (!Assets.HasSource<T>())
        {
            Log.Error($"An Error occured at loading Type:{typeof(T).Name} '{key}': nothing says where such assets come from");
            this.CallAfter(Wait.EndOfFrame, () => done(null));
            return;
        }

        Assets.Load<T>(key, asset =>
        {
            if (asset == null)
            {
                Log.Warning($"There is no {typeof(T).Name} '{key}'.");
            }
            else if (TimebasedCacheClearing)
            {
                Keep(key, asset);
            }

            done(asset);
        });
    }

    private void Keep(string key, object asset)
    {
        if (EnableCaching)
        {
            cache.Add(key, asset);
        }
    }

    private IEnumerator ReleaseIdleAssets()
    {
        var second = Wait.Seconds(1);
        while (true)
        {
            cache.ReleaseIdle(SecondsUntilRemovedFromCache);
            yield return second;
        }
    }
}
