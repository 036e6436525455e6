/*
 * Checks that screen and world canvases fill windows of different shapes and that the camera's
 * conversions between world, screen and viewport agree. One test resizes the screen of a headless
 * runtime and compares sizes and positions; the other renders a canvas whose camera is gone.
 */
using Vostrel.Engine.Drawing;
using Vostrel.Engine.Hosts;
using Vostrel.Engine.Interface;

namespace Vostrel.Engine.Tests.Drawing;

public sealed class CanvasTests
{
    private readonly Runtime runtime = new HeadlessHost().Runtime;

    /// <summary>
    /// The expected sizes follow from scaling the window by the larger of 1080 / width and 1920 /
    /// height. For 300 by 1200 that is 3.6, which gives 1080 by 4320; for 1920 by 1080 it is 1.78,
    /// which gives 3413 by 1920.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 9.6f, 1080, 1920)]
    [InlineData(540, 960, 4, 1080, 1920)]
    [InlineData(1920, 1080, 15, 3413.333f, 1920)]
    [InlineData(300, 1200, 9.25f, 1080, 4320)]
    public void CanvasesFillEveryWindowAtEveryZoom(int width, int height, float halfHeight, float unitsWide, float unitsHigh)
    {
        var camera = new Node("camera") { LocalPosition = new(3, -2) }.Spawn().Add(new Camera { HalfHeight = halfHeight });
        var popups = new UiNode("popups").Spawn().Add<ScreenCanvas>().Node;
        var board = new UiNode("board").Spawn().Add<WorldCanvas>().Node;
        var corner = new UiNode("corner", popups).AnchorTo(1, 0);
        runtime.Screen.Resize(width, height);
        runtime.Step(0);

        AssertNear(new(unitsWide, unitsHigh), ((UiNode)popups).Size);
        // A world canvas has 100 units to one of the world, hence its scale of 0.01.
        AssertNear(camera.VisibleArea.Size * 100, ((UiNode)board).Size);
        Assert.Equal(0.01f, board.WorldScale.X, 5);
        AssertNear(new(camera.VisibleArea.Max.X, camera.VisibleArea.Min.Y), corner.Position);
        AssertNear(new(unitsWide, 0), camera.ToScreen(corner.Position));
        AssertNear(new(unitsWide, 0), runtime.Screen.FromPixels(new(width, height)));
        AssertNear(new(3.5f, 1), camera.ToWorld(camera.ToScreen(new(3.5f, 1))));
        AssertNear(new(0.5f, 0.5f), camera.ToViewport(new(3, -2)));
    }

    [Fact]
    public void WithoutItsCameraACanvasStillFillsTheWindow()
    {
        var host = new HeadlessHost();
        var camera = new Node("camera").Spawn().Add(new Camera { HalfHeight = 3 });
        var canvas = new UiNode("loading").Spawn().Add(new ScreenCanvas { Camera = camera });
        // Scaled by 100, the cover measures 1080 by 1920 canvas units, so pixels near opposite
        // corners must both be white.
        new UiNode("cover", canvas.Node) { LocalScale = new(100), SizeDelta = new(10.8f, 19.2f) }.Add(new Patch(Pictures.Plain(1080, 1920)));
        camera.Node.Destroy();
        host.Step();

        Assert.True(canvas.LacksCamera);
        using var picture = host.Render(108, 192);
        Assert.Equal(Color.White, picture[1, 1]);
        Assert.Equal(Color.White, picture[106, 190]);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
