/*
 * Draws frames around sets of cells and probes single pixels, at cell centres and along a side, to
 * see that gaps neither leave cells uncovered nor bend the edge.
 */
using System.Numerics;

namespace Pelorin.Tests.Board.Screen;

public sealed class FramePictureTests
{
    [Fact]
    public void CellsWithGapsBetweenThemAreFramed()
    {
        BubblePosition[] cells = [new(7, 6), new(7, 2), new(8, 6), new(8, 4), new(8, 2), new(8, 0)];

        var frame = Draw(cells);

        Assert.All(cells, cell => Assert.Equal(1, frame.ColorAt(cell.ToWorld()).A));
    }

    [Fact]
    public void ASideRunsStraightPastAMissingCell()
    {
        // Row 3 is missing between rows 4 and 2, yet 0.86 to the right of its centre the colour
        // must match that beside row 4.
        var frame = Draw(new(4, 4), new(4, 2));

        var edge = new Vector2(0.86f, 0);
        Assert.Equal(frame.ColorAt(new BubblePosition(4, 4).ToWorld() + edge), frame.ColorAt(new BubblePosition(4, 3).ToWorld() + edge));
    }

    private static SpriteView Draw(params BubblePosition[] cells)
    {
        _ = new HeadlessHost(Platform.ForTests());
        var picture = new FramePicture(cells.Select(cell => new[] { cell }));
        return new Node("frame") { LocalPosition = picture.Center }.Add(new SpriteView { Sprite = picture.DrawAll() });
    }
}
