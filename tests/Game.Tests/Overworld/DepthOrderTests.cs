/*
 * Checks the order in which people and furniture cover each other, with a long sofa and a shelf as
 * the furniture. Smaller values are nearer to the viewer, and the distance of Step between pieces
 * leaves room for people in between.
 */
using System.Numerics;

namespace Pelorin.Tests.Overworld;

public class DepthOrderTests
{
    private const int Sofa = 2 * DepthOrder.Step;
    private const int Shelf = DepthOrder.Step;

    private static readonly DepthOrder Order = new(
    [
        (new Footprint(new(4, 0), new(8, 1.5f)), Sofa),
        (new Footprint(new(0, 0), new(0.7f, 4)), Shelf),
    ]);

    /// <summary>The sofa is so long that its far end is farther away than a person behind its near end.</summary>
    [Theory]
    [InlineData(4.2f, 2, Sofa, 3 * DepthOrder.Step)]
    [InlineData(7.8f, 2, Sofa, 3 * DepthOrder.Step)]
    [InlineData(7, -0.5f, 0, Sofa)]
    [InlineData(8.5f, 0.5f, Sofa, 3 * DepthOrder.Step)]
    [InlineData(1.2f, 3, Shelf, Sofa)]
    [InlineData(6.5f, 0.2f, Sofa, 3 * DepthOrder.Step)]
    public void PeopleStandBeforeWhatIsBehindThem(float x, float y, int above, int below) =>
        Assert.InRange(Order.At(Tiles.ToWorld(new(x, y))), above + 1, below - 1);

    [Fact]
    public void TheNearerOfTwoPeopleIsInFront() =>
        Assert.True(Order.At(Tiles.ToWorld(new(3, 3))) < Order.At(Tiles.ToWorld(new(3.2f, 3.1f))));

    [Fact]
    public void TilesAreFoundWhereTheyAreSeen()
    {
        var tile = new Vector2(3.5f, -2);
        // There and back again must give the same tile, here also with a fraction and a negative
        // coordinate.
        Assert.Equal(0, Vector2.Distance(tile, Tiles.FromWorld(Tiles.ToWorld(tile))), 4);
    }
}
