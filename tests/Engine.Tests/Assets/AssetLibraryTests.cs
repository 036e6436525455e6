/*
 * Tests AssetLibrary with two sources: texts behind gates, and a table with a single Uri. A load
 * is answered through its callback during Pump, which the tests call by hand. With WaitsForLoads
 * on, as it is here by default, one Pump is enough for loads that are already asked for; the first
 * test turns it off to see loads still under way. The gates decide when a text may be loaded, and
 * the list of loaded names shows how often the source was asked.
 */
using Vostrel.Engine.Assets;

namespace Vostrel.Engine.Tests.Assets;

public sealed class AssetLibraryTests
{
    private readonly AssetLibrary library = new() { WaitsForLoads = true };
    private readonly GatedSource texts = new();
    private readonly List<string> done = [];

    public AssetLibraryTests()
    {
        library.Add<string>(texts);
        library.Add(new AssetTable<Uri> { { "sprites/bone", new Uri("sprite:bone") } });
    }

    [Fact]
    public void LoadsAreDoneInOrderAndNeverWithinACall()
    {
        library.WaitsForLoads = false;
        texts.Open("b");
        var first = library.Load<string>("a", text => done.Add($"a={text}"));
        var second = library.Load<string>("b", text => done.Add($"b={text}"));
        // From here on b is loaded while a is still held back, so only the order can keep b from
        // being answered.
        SpinWait.SpinUntil(() => texts.Loaded.Contains("b"), 5000);

        library.Pump();
        // The later load waits for the earlier one, even though its text is there.
        Assert.Equal((false, false), (first.IsFinished, second.IsFinished));

        texts.Open("a");
        SpinWait.SpinUntil(() =>
        {
            library.Pump();
            return second.IsFinished;
        }, 5000);
        Assert.Equal(["a=text a", "b=text b"], done);
        Assert.Equal("text b", second.Asset);
    }

    [Fact]
    public void EveryLoadIsAnsweredOnceWhateverHappensToIt()
    {
        texts.OpenAll();
        // Null from the source and an exception in it look the same to the caller: one answer with
        // null.
        library.Load<string>("missing", text => done.Add(text ?? "none"));
        library.Load<string>("broken", text => done.Add(text ?? "none"));
        // A callback that throws must not keep the loads after it from being answered.
        library.Load<string>("a", _ => throw new InvalidOperationException("a popup fails"));
        library.Load<string>("a", _ => library.Load<string>("b", text => done.Add(text ?? "none")));

        library.Pump();
        // The load that was asked for within a callback is not answered in the same Pump.
        Assert.Equal(["none", "none"], done);

        // Two more, to show that b is answered once and not again.
        library.Pump();
        library.Pump();
        Assert.Equal(["none", "none", "text b"], done);
    }

    [Fact]
    public void WhatWasGotIsKeptByPathAndTypeAlsoWhenItIsMissing()
    {
        texts.OpenAll();
        Assert.Equal("text a", library.Get<string>("a"));
        Assert.Null(library.Get<string>("sprites", "bone"));
        // A backslash leads to the same path, so the missing text is remembered and not looked for
        // again.
        Assert.Null(library.Get<string>("sprites\\bone"));
        // The same path as another type is kept apart: no text, but a Uri. The next line shows
        // that case matters.
        Assert.NotNull(library.Get<Uri>("sprites", "bone"));
        Assert.Null(library.Get<Uri>("Sprites", "bone"));
        library.Get<string>("a");
        Assert.Equal(["a", "sprites/bone"], texts.Loaded);

        // After a release the source is asked again, hence the second "a".
        library.Release<string>("a");
        library.Get<string>("a");
        Assert.Equal(["a", "sprites/bone", "a"], texts.Loaded);
    }

    /// <summary>
    /// Besides plain paths, a key may have backslashes, an atlas with the sprite in brackets, or
    /// needless slashes. A mapping can replace the front of a path or all of it.
    /// </summary>
    [Theory]
    [InlineData("sprites/bone")]
    [InlineData("Assets\\Sprites\\bone")]
    [InlineData("Assets/Level.spriteatlas[bone]")]
    [InlineData("/sprites//bone/")]
    [InlineData("Assets/Story/Picture1.png")]
    public void KeysOfAnyFormLeadToTheAsset(string key)
    {
        library.Map("Assets/Sprites", "sprites");
        library.Map("Assets/Level.spriteatlas", "sprites");
        library.Map("Assets/Story/Picture1.png", "sprites/bone");

        Assert.NotNull(library.Get<Uri>(key));
    }

    [Fact]
    public void AGroupReportsProgressAndSkipsWhatIsBroken()
    {
        texts.OpenAll();
        library.Map("Label", "group");

        var group = library.LoadAll<string>("Label", (name, _) => done.Add(name));
        var empty = library.LoadAll<string>("nothing");
        // A group without any assets is not finished at once either, but by the next Pump.
        Assert.Equal((0, false, false), (group.Progress, group.IsFinished, empty.IsFinished));

        library.Pump();
        // The broken asset counts towards progress but gets no callback, so a group always reaches
        // 1.
        Assert.Equal((1, true, true), (group.Progress, group.IsFinished, empty.IsFinished));
        Assert.Equal(["group/1", "group/2"], done);
    }

    /// <summary>Holds each load back until its gate is open.</summary>
    private sealed class GatedSource : IAssetSource<string>
    {
        private readonly HashSet<string> open = [];
        private bool allOpen;

        public List<string> Loaded { get; } = [];

        public IEnumerable<string> Names => ["a", "b", "broken", "group/1", "group/2", "group/broken"];

        public void Open(string name)
        {
            // Loads run beside the test, so the set is locked here and where it is read.
            lock (open)
            {
                open.Add(name);
            }
        }

        public void OpenAll() => allOpen = true;

        public string? Load(string name)
        {
            // Gives up after five seconds, so that a gate nobody opens cannot hold a load for
            // good.
            SpinWait.SpinUntil(() => { lock (open) { return allOpen || open.Contains(name); } }, 5000);
            lock (Loaded)
            {
                // Noted before the failure below, so broken and missing names count as loaded,
                // too.
                Loaded.Add(name);
            }

            if (name.EndsWith("broken"))
            {
                throw new InvalidDataException("cut off");
            }

            return Names.Contains(name) ? $"text {name}" : null;
        }
    }
}
