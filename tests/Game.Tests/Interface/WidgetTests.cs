/*
 * Checks two interface widgets on a headless host: a button that opens a web page once its address
 * is known, and a controller that exchanges sprites by category. The constructor gives the test
 * platform a callback that notes each opened address in openedPages, so no browser is involved.
 * Nodes are put together first and spawned afterwards, and then clicks, focus reports and steps
 * drive them.
 */
namespace Pelorin.Tests.Ui;

public sealed class WidgetTests
{
    private readonly List<string> openedPages = [];
    private readonly HeadlessHost host;

    public WidgetTests() => host = new(Platform.ForTests(page => openedPages.Add(page.AbsoluteUri)));

    [Fact]
    public void ThePrivacyButtonWaitsForTheAddressAndKnowsItTheNextTime()
    {
        var node = new UiNode("privacy");
        var button = node.Add(new VostrelDataPrivacyButton());
        node.Spawn();
        button.Click();
        Assert.False(button.Interactable);
        button.OnFailure("no network");
        button.OnUrlPrefetched("https://example.org/privacy");
        button.Click();
        // Assert.Single also proves that the early click, made before any address was known, has
        // not opened a second page.
        Assert.Equal(("https://example.org/privacy", true), (Assert.Single(openedPages), button.UrlOpened));

        host.Runtime.ReportFocusGained();
        host.Step();
        Assert.False(button.UrlOpened);
    }

    /// <summary>What the other look does not have stays as it is.</summary>
    [Fact]
    public void ALookCanBeTriedOnWithoutKeepingIt()
    {
        var (red, blue, plain) = (Paint("red"), Paint("blue"), Paint("plain"));
        host.Runtime.Platform.Assets.Add(new AssetTable<Sprite> { { "looks/red/coin", red }, { "looks/blue/coin", blue } });
        var node = new UiNode("things");
        var coin = new UiNode("coin", node).Add(new Image(plain));
        var frame = new UiNode("frame", node).Add(new Image(plain));
        var looks = node.Add(new VariantController());
        looks.SetLibrary(new("looks"));
        looks.SetCategory("red");
        node.Spawn();
        host.Step();
        // There is no "looks/red/frame" in the table, so the frame keeps its plain sprite.
        Assert.Equal((red, plain), (coin.Sprite, frame.Sprite));

        Assert.False(looks.TrySetPreview("green"));
        Assert.True(looks.TrySetPreview("blue"));
        // A preview only fills OverrideSprite. Sprite stays red, so clearing the preview needs no
        // second lookup.
        Assert.Equal((red, blue, null), (coin.Sprite, coin.OverrideSprite, frame.OverrideSprite));
        looks.ClearPreview();
        Assert.Null(coin.OverrideSprite);
    }

    private static Sprite Paint(string name) => Sprite.Whole(Sprite.Solid.Texture, name);
}
