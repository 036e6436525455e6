/*
 * Stores downloaded bytes as files in a folder for each cache name, and keeps an index of them in
 * cache.json. LoadCache sets the name, on which the paths depend, and reads the index. Lookups
 * then go from the key through the index entry to the file, and miss if either is absent.
 * Subclasses turn objects into bytes and back and do the downloading. Expiry is checked only by
 * CleanUpCache, so until that runs a read still returns an expired file.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vostrel.Core.Caching;

/// <summary>
/// Keeps downloaded objects of one kind between starts, each as a file found by its address or any other key.
/// Whoever adds one calls <see cref="LoadCache"/> first.
/// </summary>
public abstract class AbstractCache<T> : Component where T : class
{
    public event Action<string, T>? EventFileDownloaded;

    /// <summary>Tells in the log what is found, kept and dropped.</summary>
    public bool ShowLogs { get; set; }

    public string CacheName { get; private set; } = "Default";

    public CacheWrapper CacheWrapperClass { get; private set; } = new();

    /// <summary>Within the player's data.</summary>
    public virtual string PathToCache => $"Cache/{CacheName}/";

    public string PathToCacheConfig => PathToCache + "cache.json";

    private static DataFolder Files => Runtime.Platform.Data;

    /// <summary>
    /// Looked up anew each time, because LoadCache replaces the whole wrapper.
    /// </summary>
    private List<UrlEntityPair> Entries => CacheWrapperClass.CachedFiles;

    public void LoadCache(string cacheName)
    {
        // The name comes first: ReadIndex finds its file through it.
        CacheName = cacheName;
        CacheWrapperClass = ReadIndex() ?? new();
    }

    public void SaveCache() => Files.Write(PathToCacheConfig, JsonText.WriteBytes(CacheWrapperClass), toDisk: false);

    /// <summary>
    /// An index entry alone isn't enough, as its file may have been deleted.
    /// </summary>
    public bool HasCached(string url) => FileOf(Find(url)) is not null;

    /// <summary>Only if the file is still the one with that hash.</summary>
    public bool HasCached(string url, string hash) =>
        Find(url) is { } entry && entry.Hash == hash && FileOf(entry) is { } file && Files.Read(file) is { } bytes && HashData(bytes) == hash;

    public bool TryGetCachedEntity(string url, [NotNullWhen(true)] out T? instance)
    {
        instance = Read(url) is { } bytes ? Decode(url, bytes) : null;
        return instance is not null;
    }

    /// <summary>The file as it was added.</summary>
    public byte[]? Read(string url) => FileOf(Find(url)) is { } file ? Files.Read(file) : null;

    /// <summary>In the order in which they came.</summary>
    public List<CacheEntity> GetCachedEntities() => Entries.ConvertAll(pair => pair.Obj);

    public abstract void AddToCache(string url, T instance, DateTime? expires = null);

    /// <summary>
    /// Without overwrite, a key that has its file keeps the old bytes and the old expiry date. With
    /// it, both are replaced, but the creation time stays.
    /// </summary>
    public void AddToCache(string url, byte[] bytes, DateTime? expires, bool overwrite)
    {
        var known = HasCached(url);
        if (known && !overwrite)
        {
            Note($"File already cached! Not caching again! {url}");
            return;
        }

        var name = GetUrlHash(url);
        // The file is written before the index. If that fails, the index is left as it was and
        // doesn't describe bytes that were not stored.
        if (!Files.Write(PathToCache + name, bytes, toDisk: false))
        {
            return;
        }

        var entry = known ? Find(url)! : Append(url);
        entry.FileName = name;
        entry.Hash = HashData(bytes);
        entry.ExpireDate = ExpiryText.Of(expires);
        SaveCache();
    }

    public void RemoveFromCache(string url)
    {
        Note($"Deleting {url} from cache");
        if (Entries.Find(pair => pair.Key == url) is { } pair)
        {
            Files.Delete(GetCachedFile(url));
            Entries.Remove(pair);
        }
    }

    /// <summary>Drops what has expired, and what should expire but has no file.</summary>
    public void CleanUpCache()
    {
        // An entry without an expiry date stays. One with a date goes when that has passed or
        // can't be read, or at once if it names no file. FindAll returns a list of its own, so the
        // loop can remove from Entries.
        var expired = Entries.FindAll(pair => pair.Obj is { FileName: "", ExpireDate: not "" } || ExpiryText.IsOver(pair.Obj.ExpireDate));
        foreach (var pair in expired)
        {
            Note($"Deleting file {pair.Key} because file was expired!");
            // The stored name is used only if FileOf accepts it, so a damaged index can't make
            // this delete a file elsewhere.
            if (FileOf(pair.Obj) is { } file)
            {
                Files.Delete(file);
            }

            Entries.Remove(pair);
        }

        if (expired.Count > 0)
        {
            SaveCache();
        }
    }

    public void ClearCache()
    {
        Note($"Clearing Cache | Deleting {Entries.Count} entries");
        // File names are worked out from the keys, so this has to happen before the entries are
        // cleared.
        Entries.ForEach(pair => Files.Delete(GetCachedFile(pair.Key)));
        Files.Delete(PathToCacheConfig);
        Entries.Clear();
    }

    /// <summary>Deletes also files that the index doesn't know.</summary>
    public void ClearCacheDirectory()
    {
        foreach (var file in Files.FilesIn(PathToCache))
        {
            Files.Delete(file);
        }

        Entries.Clear();
    }

    public void DownloadToCache(string url, DateTime? expires = null) => Run(DownloadAndCache(url, expires));

    /// <summary>
    /// Runs over several frames. An implementation adds the bytes to the cache and then calls
    /// ReportDownloaded.
    /// </summary>
    public abstract IEnumerator DownloadAndCache(string url, DateTime? expires);

    /// <summary>Where the file of that key lies, or would lie.</summary>
    public string GetCachedFile(string url) => PathToCache + GetUrlHash(url);

    public static string GetUrlHash(string url) => UrlHash.Of(url);

    /// <summary>
    /// Gives 64 lowercase digits. HasCached compares hashes exactly, so one in capitals would not
    /// match.
    /// </summary>
    public static string HashData(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    public static string HashData(string text) => HashData(Encoding.ASCII.GetBytes(text));

    /// <summary>None, or a failure, for bytes that make no sense.</summary>
    protected abstract T? ObjectFromBytes(byte[] bytes);

    /// <summary>
    /// An event can be raised only by the class that declares it, so subclasses go through here.
    /// </summary>
    protected void ReportDownloaded(string url, T instance) => EventFileDownloaded?.Invoke(url, instance);

    /// <summary>
    /// A file that can't be decoded is logged and treated as a miss, whatever the exception. The
    /// file and its entry stay.
    /// </summary>
    private T? Decode(string url, byte[] bytes)
    {
        try
        {
            return ObjectFromBytes(bytes);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"reading {url} from the cache {CacheName}");
            return null;
        }
    }

    private CacheWrapper? ReadIndex()
    {
        try
        {
            var index = Files.Read(PathToCacheConfig) is { } bytes ? JsonText.Read<CacheWrapper>(bytes) : null;
            // JSON can put null where the types don't allow it. Such entries are dropped here,
            // because later code uses key, file name and expiry date without checking. A null hash
            // does no harm, as it just equals no other.
            index?.CachedFiles.RemoveAll(pair => pair is not { Key: not null, Obj: { FileName: not null, ExpireDate: not null } });
            return index;
        }
        catch (JsonException exception)
        {
            Log.Error($"The cache {CacheName} starts anew: {exception.Message}");
            return null;
        }
    }

    private CacheEntity? Find(string url) => Entries.Find(pair => pair.Key == url)?.Obj;

    /// <summary>
    /// Gives a path only for a name of one to eight hexadecimal digits whose file exists. Reads and
    /// checks of cached files rely on this.
    /// </summary>
    private string? FileOf(CacheEntity? entry) =>
        entry is not null && UrlHash.IsName(entry.FileName) && Files.Exists(PathToCache + entry.FileName) ? PathToCache + entry.FileName : null;

    /// <summary>
    /// The new entry has no file name, hash or expiry date yet; AddToCache fills them in before it
    /// saves the index.
    /// </summary>
    private CacheEntity Append(string url)
    {
        var entry = new CacheEntity { Url = url, CreationTimestamp = (int)Runtime.Platform.Device.Clock.GetUtcNow().ToUnixTimeSeconds() };
        Entries.Add(new() { Key = url, Obj = entry });
        return entry;
    }

    private void Note(string text)
    {
        if (ShowLogs)
        {
            Log.Info($"[Cache] - {text}");
        }
    }
}
