/*
 * Checks how ResourceService loads, caches and releases assets and how it loads scenes. Calls with
 * a callback or an operation are answered in later frames, so the tests step the host before they
 * look. The Sync methods answer at once from what is already there, which makes them the probe for
 * what the cache holds.
 */
namespace Pelorin.Tests.Framework;

public sealed class ResourceServiceTests
{
    private const string Key = "loading/screen";

    private readonly HeadlessHost host = new();
    /// <summary>
    /// Must stay below host: fields are set in the order they are written, and registering needs a
    /// host.
    /// </summary>
    private readonly ResourceService resources = ServiceManager.Register<ResourceService>();

    [Fact]
    public void EveryLoadIsAnsweredOnceAndNeverAtOnce()
    {
        resources.TimebasedCacheClearing = true;
        var answers = new List<(string From, bool HasAsset)>();
        // In the second round the asset has been loaded before, and even then no answer may come
        // within the call. That is why a handler can still be added to OnDone after the load was
        // started.
        for (var round = 0; round < 2; round++)
        {
            answers.Clear();
            resources.LoadRessource<Sprite>(Key).OnDone += load => answers.Add(("operation", load.Asset != null));
            resources.LoadRessource<Sprite>(sprite => answers.Add(("callback", sprite != null)), Key);
            resources.LoadRessource<Sprite>(sprite => answers.Add(("missing", sprite != null)), "no/such/thing");
            resources.LoadRessource<string>(text => answers.Add(("other type", text != null)), Key);
            resources.LoadRessource<HeadlessHost>(thing => answers.Add(("unknown type", thing != null)), "no/such/type");
            Assert.Empty(answers);

            host.Step(3);
            // Sorted by name, so the order of the answers among themselves is left open.
            Assert.Equal(
                [("callback", true), ("missing", false), ("operation", true), ("other type", false), ("unknown type", false)],
                answers.Order());
        }
    }

    [Fact]
    public void AssetsLeaveWhenNobodyHasAskedForSomeTime()
    {
        resources.TimebasedCacheClearing = true;
        resources.SecondsUntilRemovedFromCache = 10;
        resources.StartCacheClearTimer();
        resources.LoadRessource<Sprite>(Key);

        host.StepSeconds(8);
        Assert.True(resources.TryLoadResourceSync<Sprite>(Key, out _));
        resources.LoadRessource<Sprite>(Key);
        // Now 16 seconds in, but the last load was at 8, so the asset is within its 10 seconds. At
        // 21 it is 13 seconds old and gone. TryLoadResourceSync must not count as asking, or the
        // try at 16 would have kept it until 26.
        host.StepSeconds(8);
        Assert.True(resources.TryLoadResourceSync<Sprite>(Key, out _));
        host.StepSeconds(5);
        Assert.False(resources.TryLoadResourceSync<Sprite>(Key, out _));
    }

    [Fact]
    public void WhatWasPreloadedIsThereAtOnceUnderEachOfItsKeys()
    {
        host.Runtime.Platform.Assets.Add(new AssetTable<string> { { "title/greeting", "Hello" } });
        // Puts what lies under "title" under "preload" too, which is why the sign is found below
        // by both keys while its name stays "title/sign".
        host.Runtime.Platform.Assets.Map("preload", "title");
        var loading = resources.Run(resources.Initialize());
        while (loading.IsRunning)
        {
            host.Step();
        }

        Assert.True(resources.IsInitialized);
        Assert.Equal("title/sign", resources.LoadResourceSync<Sprite>("title/sign").Name);
        Assert.Equal("title/sign", resources.LoadResourceSync<Sprite>("preload[sign]").Name);
        Assert.Equal("Hello", resources.LoadResourceSync<string>("title/greeting"));
    }

    [Fact]
    public void OnlyASceneThatIsThereIsHandedOver()
    {
        var loaded = new List<string>();
        host.Runtime.Scenes.Define(1, "Garden", _ => { });
        // Keeps the service's node when Garden replaces the current scene, as it has to load once
        // more afterwards.
        resources.Node.KeepAcrossScenes();
        foreach (var name in new[] { "Nowhere", "Garden" })
        {
            resources.LoadScene(name, doneCallback: scene => loaded.Add(scene.Name));
            host.Step(10);
        }

        Assert.Equal(["Garden"], loaded);

        // Ten frames pass without a callback, because the scene is held back until
        // ActivationAllowed is set.
        var load = resources.LoadScene("Garden", doneCallback: scene => loaded.Add(scene.Name), activateOnLoad: false);
        host.Step(10);
        Assert.Single(loaded);
        load.ActivationAllowed = true;
        host.Step(2);
        Assert.Equal(2, loaded.Count);
    }

    [Fact]
    public void SeveralAssetsKeepTheOrderOfTheirKeys()
    {
        var percents = new List<float>();
        var load = resources.LoadMultipleResources<Sprite>("title/sign", "no/such/thing", Key);
        load.OnCurrentLoadingPercentChanged += percents.Add;
        var done = 0;
        load.OnDone += _ => done++;
        // A load without keys has to finish too: together with the one above that makes 2.
        resources.LoadMultipleResources<Sprite>().OnDone += _ => done++;

        host.Step(5);
        // A missing asset keeps its place as null, and the percentage still reaches 100.
        Assert.Equal(["title/sign", null, Key], load.Assets.Select(sprite => sprite?.Name));
        Assert.Equal(100, percents[^1]);
        Assert.Equal(2, done);
    }
}
