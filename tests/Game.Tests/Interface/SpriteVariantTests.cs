/*
 * Checks that VariantController finds sprites under library, category and node name, as in
 * "looks/red/coin", and that a preview can be laid over the chosen look and taken off again.
 */
namespace Pelorin.Tests.Ui;

public sealed class SpriteVariantTests
{
    /// <summary>What the other look does not have stays as it is.</summary>
    [Fact]
    public void ALookCanBeTriedOnWithoutKeepingIt()
    {
        var host = new HeadlessHost();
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
        Assert.Equal((red, plain), (coin.Sprite, frame.Sprite));

        // No asset lies under "looks/green", so the preview is refused.
        Assert.False(looks.TrySetPreview("green"));
        Assert.True(looks.TrySetPreview("blue"));
        // The preview goes into OverrideSprite and leaves Sprite red. The frame has no sprite in
        // the blue look, so it gets no override.
        Assert.Equal((red, blue, null), (coin.Sprite, coin.OverrideSprite, frame.OverrideSprite));
        looks.ClearPreview();
        Assert.Null(coin.OverrideSprite);
    }

    private static Sprite Paint(string name) => Sprite.Whole(Sprite.Solid.Texture, name);
}
