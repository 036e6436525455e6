using Vostrel.Engine.Assets;

namespace Vostrel.Engine.Tests.Assets;

public sealed class AssetLibraryTests
{
    private readonly AssetLibrary _library = new() { WaitsForLoads = true };
    private readonly GatedSource _texts = new();
    private readonly List<string> _done = [];

    public AssetLibraryTests()
    {
        _library.Add<string>(_texts);
        _library.Add(new AssetTable<Uri> { { "sprites/bone", new Uri("sprite:bone") } });
    }

    [Fact]
    public void Loads_are_done_in_order_and_never_within_a_call()
    {
        _library.WaitsForLoads = false;
        _texts.Open("b");
        var first = _library.Load<string>("a", text => _done.Add($"a={text}"));
        var second = _library.Load<string>("b", text => _done.Add($"b={text}"));
        SpinWait.SpinUntil(() => _texts.Loaded.Contains("b"), 5000);

        _library.Pump();
        Assert.Equal((false, false), (first.IsFinished, second.IsFinished));

        _texts.Open("a");
        SpinWait.SpinUntil(() =>
        {
            _library.Pump();
            return second.IsFinished;
        }, 5000);
        Assert.Equal(["a=text a", "b=text b"], _done);
        Assert.Equal("text b", second.Asset);
    }

    [Fact]
    public void Every_load_is_answered_once_whatever_happens_to_it()
    {
        _texts.OpenAll();
        _library.Load<string>("missing", text => _done.Add(text ?? "none"));
        _library.Load<string>("broken", text => _done.Add(text ?? "none"));
        _library.Load<string>("a", _ => throw new InvalidOperationException("a popup fails"));
        _library.Load<string>("a", _ => _library.Load<string>("b", text => _done.Add(text ?? "none")));

        _library.Pump();
        Assert.Equal(["none", "none"], _done);

        _library.Pump();
        _library.Pump();
        Assert.Equal(["none", "none", "text b"], _done);
    }

    [Fact]
    public void What_was_got_is_kept_by_path_and_type_also_when_it_is_missing()
    {
        _texts.OpenAll();
        Assert.Equal("text a", _library.Get<string>("a"));
        Assert.Null(_library.Get<string>("sprites", "bone"));
        Assert.Null(_library.Get<string>("sprites\\bone"));
        Assert.NotNull(_library.Get<Uri>("sprites", "bone"));
        Assert.Null(_library.Get<Uri>("Sprites", "bone"));
        _library.Get<string>("a");
        Assert.Equal(["a", "sprites/bone"], _texts.Loaded);

        _library.Release<string>("a");
        _library.Get<string>("a");
        Assert.Equal(["a", "sprites/bone", "a"], _texts.Loaded);
    }

    [Theory]
    [InlineData("sprites/bone")]
    [InlineData("Assets\\Sprites\\bone")]
    [InlineData("Assets/Level.spriteatlas[bone]")]
    [InlineData("/sprites//bone/")]
    [InlineData("Assets/Story/Picture1.png")]
    public void Keys_of_any_form_lead_to_the_asset(string key)
    {
        _library.Map("Assets/Sprites", "sprites");
        _library.Map("Assets/Level.spriteatlas", "sprites");
        _library.Map("Assets/Story/Picture1.png", "sprites/bone");

        Assert.NotNull(_library.Get<Uri>(key));
    }

    [Fact]
    public void A_group_reports_progress_and_skips_what_is_broken()
    {
        _texts.OpenAll();
        _library.Map("Label", "group");

        var group = _library.LoadAll<string>("Label", (name, _) => _done.Add(name));
        var empty = _library.LoadAll<string>("nothing");
        Assert.Equal((0, false, false), (group.Progress, group.IsFinished, empty.IsFinished));

        _library.Pump();
        Assert.Equal((1, true, true), (group.Progress, group.IsFinished, empty.IsFinished));
        Assert.Equal(["group/1", "group/2"], _done);
    }

    /// <summary>Holds each load back until its gate is open.</summary>
    private sealed class GatedSource : IAssetSource<string>
    {
        private readonly HashSet<string> _open = [];
        private bool _allOpen;

        public List<string> Loaded { get; } = [];

        public IEnumerable<string> Names => ["a", "b", "broken", "group/1", "group/2", "group/broken"];

        public void Open(string name)
        {
            lock (_open)
                _open.Add(name);
        }

        public void OpenAll() => _allOpen = true;

        public string? Load(string name)
        {
            SpinWait.SpinUntil(() => { lock (_open) return _allOpen || _open.Contains(name); }, 5000);
            lock (Loaded)
                Loaded.Add(name);

            if (name.EndsWith("broken"))
                throw new InvalidDataException("cut off");

            return Names.Contains(name) ? $"text {name}" : null;
        }
    }
}
