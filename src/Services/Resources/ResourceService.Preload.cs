using System.Collections;
using System.Text.RegularExpressions;

namespace Vostrel.Services.ResourceManagement;

/// <summary>What is loaded before the game begins, so that nothing has to wait for it later.</summary>
public sealed partial class ResourceService
{
    private const string PreloadLabel = "preload";

    public event Action<float>? OnPreloadProgressUpdate;

    /// <summary>Sprites of an atlas that was split, as "Icons-1" and "Icons-2", are found under "Icons".</summary>
    public bool MultiPack { get; set; } = true;

    public bool IsInitialized { get; private set; }

    public float Progress { get; private set; }

    public string InitializeMessage => "Preloading Assets...";

    public int Priority => (int)GameInitializingPriorities.PreInitialization;

    public IEnumerator Initialize()
    {
        if (TimebasedCacheClearing)
        {
            StartCacheClearTimer();
        }

        // Loads end in the order in which they began, so all of these are there when the sprites are.
        Preload<NodeTemplate>();
        Preload<SoundClip>();
        Preload<string>();
        var expected = Assets.NamesIn<Sprite>(PreloadLabel).Count;
        var load = Assets.LoadAll<Sprite>(PreloadLabel);
        while (!load.IsFinished)
        {
            yield return null;
            Progress = load.Progress;
            OnPreloadProgressUpdate?.Invoke(Progress);
        }

        if (load.Assets.Count < expected)
        {
            Log.Error($"{expected - load.Assets.Count} of {expected} preloaded assets could not be read.");
        }

        foreach (var (name, sprite) in load.Assets)
        {
            KeepPreloaded(name, sprite);
        }

        IsInitialized = true;
    }

    public IEnumerator Deinitialize()
    {
        StopCacheClearTimer();
        cache.Clear();
        yield break;
    }

    /// <summary>"Atlas-2/star" becomes "Atlas/star".</summary>
    [GeneratedRegex("-[0-9]*(?=/[^/]*$)")]
    private static partial Regex PackSuffix { get; }

    private void Preload<T>() where T : class
    {
        if (Assets.HasSource<T>())
        {
            Assets.LoadAll<T>(PreloadLabel, Keep);
        }
    }

    private void KeepPreloaded(string name, Sprite sprite)
    {
        var key = MultiPack ? PackSuffix.Replace(name, "") : name;
        if (key != name && cache.TryGet(key, out _))
        {
            Log.Error($"Trying to cache multipack asset that exists already. Original path {name}");
            return;
        }

        Keep(key, sprite);
    }
}
