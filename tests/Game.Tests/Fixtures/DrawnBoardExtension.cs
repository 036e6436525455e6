using static Pelorin.Tests.Board.DrawnBoard;

namespace Pelorin.Tests.Board;

internal static class DrawnBoardExtension
{
    /// <summary>Taps the piece so many places from the top of a column, which has to do something.</summary>
    public static LevelPlay TapAt(this LevelPlay play, int column, int index)
    {
        Assert.True(play.Tap(Cell(column, index)));
        return play;
    }

    public static Piece? At(this LevelPlay play, int column, int index) => play.Board[Cell(column, index)];

    public static BoardEvent[] Happened(this LevelPlay play, BoardEventKind kind) =>
        [.. play.Events.All.ToArray().Where(happened => happened.Kind == kind)];

    /// <summary>The kinds of all removed pieces, in order.</summary>
    public static BubbleType[] Removed(this LevelPlay play) =>
        [.. play.Happened(BoardEventKind.Removed).Select(removed => removed.Identity.Type)];
}
