/*
 * Checks the file cache behind AbstractCache: its file names, its index, expiry, and how it copes
 * with broken or blocked files. Most tests use TextCache, a small subclass that keeps strings as
 * UTF-8, and the last one uses TextureCache with a made-up web. The usual pattern is to change
 * something through one cache or directly on the disk, then look through a newly opened one.
 */
using System.Collections;
using System.Globalization;
using System.Text;

namespace Pelorin.Tests.Helpers;

public sealed class CacheTests
{
    /// <summary>
    /// The folder is the name that Open passes to LoadCache; the two must agree.
    /// </summary>
    private const string Index = "Cache/Letters/cache.json";

    private readonly HeadlessHost host = new();
    private readonly TextCache cache;

    /// <summary>
    /// Field initialisers run before this, so the host is there when Open spawns its node.
    /// </summary>
    public CacheTests() => cache = Open();

    private DataFolder Files => host.Runtime.Platform.Data;

    [Fact]
    public void FilesHaveTheNamesThatEarlierVersionsGaveThem()
    {
        cache.AddToCache("abc", "one");
        cache.AddToCache("", "two");
        // Fixed names are compared on purpose: a new way of deriving them from the key would no
        // longer find files already on players' disks.
        Assert.Equal("one", Files.ReadText("Cache/Letters/418632AA"));
        Assert.Equal("two", Files.ReadText("Cache/Letters/162A16FE"));
        Assert.StartsWith("""{"CachedFiles":[{"Obj":{"ExpireDate":"","Hash":"7692c3ad""", Files.ReadText(Index));
    }

    [Fact]
    public void WhatIsThereStaysUnlessItIsToBeReplaced()
    {
        cache.AddToCache("abc", "one");
        cache.AddToCache("abc", "two");
        Assert.Equal("one", Read(Open(), "abc"));

        // TextCache's own AddToCache keeps what is there, so replacing goes through the base
        // overload with the overwrite flag.
        cache.AddToCache("abc", "three"u8.ToArray(), expires: null, overwrite: true);
        var reopened = Open();
        Assert.Equal("three", Read(reopened, "abc"));
        Assert.True(reopened.HasCached("abc", AbstractCache<string>.HashData("three")));

        // Changes the file behind the cache's back. The index still holds the hash of "three", so
        // HasCached must look at the content to notice.
        Files.WriteText("Cache/Letters/418632AA", "changed");
        Assert.False(reopened.HasCached("abc", AbstractCache<string>.HashData("three")));
        cache.RemoveFromCache("abc");
        // This cache was opened before the removal by the other one and must still report a miss.
        Assert.Null(Read(reopened, "abc"));
    }

    [Fact]
    public void WhatHasExpiredIsDroppedAlsoWhenItsDateWasWrittenTheOldWay()
    {
        // Under this culture the date "31.12.2999 23:59:59" set below is an ordinary one, while
        // "tomorrow" is no date at all.
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        cache.AddToCache("past", "1", TestClock.UtcNow.AddSeconds(-1));
        cache.AddToCache("future", "2", TestClock.UtcNow.AddDays(1));
        cache.AddToCache("forever", "3");
        cache.AddToCache("old way", "4", TestClock.UtcNow);
        cache.AddToCache("nonsense", "5", TestClock.UtcNow.AddDays(1));
        // Positions follow the order of adding, and the expired "past" still holds position 0
        // until the clean-up. So 3 is "old way", whose expiry of now is replaced by a far one, 4
        // is "nonsense" and 5 is "no file".
        cache.GetCachedEntities()[3].ExpireDate = "31.12.2999 23:59:59";
        cache.GetCachedEntities()[4].ExpireDate = "tomorrow";
        cache.AddToCache("no file", "6", TestClock.UtcNow.AddDays(1));
        cache.GetCachedEntities()[5].FileName = "";
        cache.CleanUpCache();
        Assert.Equal(["future", "forever", "old way"], Open().GetCachedEntities().Select(entry => entry.Url));
    }

    [Theory]
    [InlineData("not json")]
    [InlineData("null")]
    [InlineData("""{"CachedFiles":[null,{"Key":"abc"},{"Key":"abc","Obj":{"FileName":"../../secret"}}]}""")]
    public void ABrokenIndexIsAnEmptyOneAndLeadsNowhereElse(string index)
    {
        // From Cache/Letters, "../../secret" leads two folders up to this file. It must be neither
        // read as an entry nor deleted by ClearCache.
        Files.WriteText("secret", "secret");
        Files.WriteText(Index, index);
        var reopened = Open();
        Assert.Null(Read(reopened, "abc"));
        reopened.ClearCache();
        reopened.AddToCache("abc", "one");
        Assert.Equal("one", Read(Open(), "abc"));
        Assert.True(Files.Exists("secret"));
    }

    [Fact]
    public void AFailedWriteLeavesWhatWasKnown()
    {
        cache.AddToCache("abc", "one");
        Files.Delete("Cache/Letters/418632AA");
        // A folder that isn't empty now stands where the file should go, so the write fails. The
        // entry must keep the hash of "one" instead of describing content that was not stored.
        Directory.CreateDirectory(Files.PathOf("Cache/Letters/418632AA/in the way"));
        cache.AddToCache("abc", "two"u8.ToArray(), expires: null, overwrite: true);
        Assert.Equal(AbstractCache<string>.HashData("one"), Assert.Single(cache.GetCachedEntities()).Hash);
    }

    [Fact]
    public void OnlyPicturesAreKeptAsPictures()
    {
        // The missing page carries the same valid picture as the good one, so its status alone
        // must rule it out; the HTML page has a good status but no picture. The fourth address
        // below is not listed here at all.
        host.Runtime.Platform.Web.Transport = new SmallWeb(new()
        {
            ["http://a/b.png"] = new(200, SmallWeb.Dot),
            ["http://a/gone.png"] = new(404, SmallWeb.Dot),
            ["http://a/page.png"] = new(200, "<html>"u8.ToArray()),
        });
        var pictures = new Node("Pictures").Spawn().Add<TextureCache>();
        pictures.LoadCache("Events");
        var arrived = new List<string>();
        pictures.EventFileDownloaded += (url, _) => arrived.Add(url);
        foreach (var url in new[] { "http://a/b.png", "http://a/gone.png", "http://a/page.png", "http://a/none.png" })
        {
            pictures.DownloadToCache(url);
        }

        host.Step(3);
        Assert.Equal(["http://a/b.png"], arrived);
        Assert.Single(pictures.GetCachedEntities());
        Assert.True(pictures.TryGetCachedEntity("http://a/b.png", out var texture) && texture.Width == 1);
    }

    private static string? Read(TextCache from, string key) => from.TryGetCachedEntity(key, out var text) ? text : null;

    /// <summary>
    /// A new cache on the same folder starts from what has been written there, which is how the
    /// tests tell stored state from what another cache holds in memory.
    /// </summary>
    private TextCache Open()
    {
        var opened = new Node("Cache").Spawn().Add<TextCache>();
        opened.LoadCache("Letters");
        return opened;
    }

    private sealed class TextCache : AbstractCache<string>
    {
        public override void AddToCache(string url, string instance, DateTime? expires = null) =>
            AddToCache(url, Encoding.UTF8.GetBytes(instance), expires, overwrite: false);

        public override IEnumerator DownloadAndCache(string url, DateTime? expires) => throw new NotSupportedException();

        protected override string ObjectFromBytes(byte[] bytes) => Encoding.UTF8.GetString(bytes);
    }
}
