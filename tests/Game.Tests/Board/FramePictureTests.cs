namespace Pelorin.Tests.Board.Screen;

public sealed class FramePictureTests
{
    [Fact]
    public void CellsWithGapsBetweenThemAreFramed()
    {
        _ = new HeadlessHost(Platform.ForTests());
        BubblePosition[] cells = [new(7, 6), new(7, 2), new(8, 6), new(8, 4), new(8, 2), new(8, 0)];

        var picture = new FramePicture(cells.Select(cell => new[] { cell }));

        var frame = new Node("frame") { LocalPosition = picture.Center }.Add(new SpriteView { Sprite = picture.DrawAll() });
        Assert.All(cells, cell => Assert.Equal(1, frame.ColorAt(cell.ToWorld()).A));
    }
}
