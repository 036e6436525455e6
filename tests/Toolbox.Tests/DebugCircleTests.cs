/*
 * Draws a debug circle through a camera and checks that its line is visible on all four sides
 * while its middle stays black.
 */
using System.Numerics;

namespace Pelorin.Tests.Toolbox;

public sealed class DebugCircleTests
{
    [Fact]
    public void RunsAroundItsMiddle()
    {
        var host = new HeadlessHost();
        new Node("camera").Spawn().Add(new Camera { HalfHeight = 9.6f });
        var lines = host.Runtime.Renderer.DebugLines;
        lines.AreShown = true;
        lines.AddCircle(Vector2.Zero, 4, Color.White);

        using var picture = host.Render(108, 192);
        // The view is 19.2 units high on 192 pixels, so radius 4 is 40 pixels around (54, 96).
        Assert.All([(94, 96), (14, 96), (54, 56), (54, 136)], place => Assert.True(picture[place.Item1, place.Item2].R > 0.3f));
        Assert.Equal(0, picture[54, 96].R);
    }
}
