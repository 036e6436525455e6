namespace Vostrel.Engine.Assets;

/// <summary>
/// Everything that is shipped with the game or built by it, by key. Keys may use "/" or "\" and name the sprite of an atlas
/// as "atlas[sprite]". What is missing is none, and nobody is told: the caller knows whether that matters.
/// </summary>
public sealed class AssetLibrary
{
    private readonly Dictionary<Type, object> sources = [];
    private readonly Dictionary<(Type Type, string Name), object?> kept = [];
    private readonly Queue<IQueuedLoad> queue = new();
    private readonly AssetNames keys = new();

    /// <summary>
    /// Each load is done one frame after it was asked for, however long that frame takes,
    /// so that every run of a test goes the same way.
    /// </summary>
    public bool WaitsForLoads { get; set; }

    /// <summary>Says where assets of a type come from.</summary>
    public void Add<T>(IAssetSource<T> source) where T : class => sources[typeof(T)] = source;

    public bool HasSource<T>() where T : class => sources.ContainsKey(typeof(T));

    /// <summary>Lets a key, or all keys below it, stand for another name: "Sprites" for "level/interface".</summary>
    public void Map(string key, string name) => keys.Map(key, name);

    /// <summary>All keys that were mapped, with what they stand for.</summary>
    internal IReadOnlyDictionary<string, string> Meanings => keys.Meanings;

    /// <summary>What the key stands for. It is the same for all keys of one asset.</summary>
    public string NameOf(string key) => keys.Resolve(key);

    /// <summary>The asset at once. It is kept from then on, and so is the answer that there is none.</summary>
    public T? Get<T>(params ReadOnlySpan<string> path) where T : class
    {
        var name = keys.Resolve(string.Join('/', path!));
        if (kept.TryGetValue((typeof(T), name), out var known))
        {
            return (T?)known;
        }

        var asset = Try(SourceOf<T>().Begin, name);
        kept[(typeof(T), name)] = asset;
        return asset;
    }

    /// <summary>
    /// The asset in a later frame; whoever asks is the one who keeps it.
    /// Loads are completed one by one in the order in which they were asked for.
    /// </summary>
    public AssetLoad<T> Load<T>(string key, Action<T?>? done = null) where T : class
    {
        var name = keys.Resolve(key);
        var source = SourceOf<T>();
        var loading = kept.TryGetValue((typeof(T), name), out var known)
            ? Task.FromResult((T?)known)
            : Task.Run(() => Try(source.Load, name));
        return Enqueue(new AssetLoad<T>(loading, done));
    }

    /// <summary>All assets of a folder, or of a label that was mapped to one.</summary>
    public AssetGroupLoad<T> LoadAll<T>(string folder, Action<string, T>? each = null) where T : class
    {
        var names = NamesIn<T>(folder);
        var group = new AssetGroupLoad<T>(names.Count);
        foreach (var name in names)
        {
            Load<T>(name, asset =>
            {
                group.Add(name, asset);
                if (asset is not null)
                {
                    each?.Invoke(name, asset);
                }
            });
        }

        return Enqueue(group);
    }

    /// <summary>Names of the assets in a folder and below, always in the same order.</summary>
    public IReadOnlyList<string> NamesIn<T>(string folder) where T : class
    {
        var place = keys.Resolve(folder);
        var start = place.Length == 0 ? "" : place + "/";
        return SourceOf<T>().Names.Where(name => name.StartsWith(start, StringComparison.Ordinal)).ToList();
    }

    /// <summary>Forgets an asset that <see cref="Get"/> keeps. It stays good for those who still show it.</summary>
    public void Release<T>(string key) where T : class => kept.Remove((typeof(T), keys.Resolve(key)));

    /// <summary>
    /// Forgets all assets of a type that <see cref="Get"/> keeps, where something new begins, such as another scene. Only what
    /// nobody shows any more has to be read again.
    /// </summary>
    public void ReleaseAll<T>() where T : class
    {
        foreach (var key in kept.Keys.Where(key => key.Type == typeof(T)).ToList())
        {
            kept.Remove(key);
        }
    }

    /// <summary>Completes what has arrived. Loads that this sets off wait for the next call.</summary>
    public void Pump()
    {
        for (var left = queue.Count; left > 0; left--)
        {
            var next = queue.Peek();
            if (WaitsForLoads)
            {
                next.Loading.Wait();
            }
            else if (!next.Loading.IsCompleted)
            {
                return;
            }

            queue.Dequeue();
            try
            {
                next.Complete();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "the completion of a load");
            }
        }
    }

    private TLoad Enqueue<TLoad>(TLoad load) where TLoad : IQueuedLoad
    {
        queue.Enqueue(load);
        return load;
    }

    private static T? Try<T>(Func<string, T?> load, string name) where T : class
    {
        try
        {
            return load(name);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"loading {name}");
            return null;
        }
    }

    private IAssetSource<T> SourceOf<T>() where T : class => sources.TryGetValue(typeof(T), out var source)
        ? (IAssetSource<T>)source
        : throw new InvalidOperationException($"Nothing says where a {typeof(T).Name} comes from.");
}
