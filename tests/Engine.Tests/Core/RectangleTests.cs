/*
 * Checks the overlap of two rectangles: those that merely touch share one of zero width, while
 * those that lie apart give null.
 */
namespace Vostrel.Engine.Tests.Core;

public sealed class RectangleTests
{
    private static readonly Rectangle Square = new(0, 0, 4, 4);

    [Fact]
    public void TheOverlapIsWhatBothCover()
    {
        // From (1, 2) to the square's end at 4 there remain 3 by 2.
        Assert.Equal(new(1, 2, 3, 2), Square.GetOverlap(new(1, 2, 9, 9)));
        Assert.Equal(new(1, 1, 1, 1), Square.GetOverlap(new(1, 1, 1, 1)));
        Assert.Equal(new(4, 0, 0, 4), Square.GetOverlap(new(4, 0, 4, 4)));
        Assert.Null(Square.GetOverlap(new(5, 0, 4, 4)));
        Assert.Null(Square.GetOverlap(new(0, -3, 4, 2)));
    }
}
