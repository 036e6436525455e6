namespace Pelorin.Tests.Board.Screen;

public sealed class PieceArtTests
{
    [Fact]
    public void EveryPieceHasAPictureInEveryState()
    {
        _ = new HeadlessHost(Platform.ForTests());

        var missing =
            from type in Enum.GetValues<BubbleType>()
            where type != BubbleType.Nothing
            from color in type.HasColor ? Enum.GetValues<BubbleColor>() : [BubbleColor.NoColor]
            from hits in new[] { 1, 2, 3 }
            from isOpen in new[] { false, true }
            let piece = new BubbleTypeWithColor(color, type)
            where PieceArt.Find(piece, hits, isOpen) == null
            select $"{piece}, {hits} hits, open: {isOpen}";

        Assert.Empty(missing);
    }
}
