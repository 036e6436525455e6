/*
 * Builds the frame each time a level has been created. Segments that hold cells become runs of
 * positions, from which one FramePicture draws the sprites, and these hang on a node placed at the
 * picture's centre on the board.
 */
namespace Pelorin.BubbleMinigame;

/// <summary>Puts the frame around the cells of a level.</summary>
public sealed class BorderService : Component, IService
{
    private static LevelService Level => ServiceManager.GetService<LevelService>();

    public void OnRegister() => Level.OnFinishedLevelCreation += CreateSideBorder;

    private void CreateSideBorder()
    {
        // FramePicture reads the first and last cell of each run, so empty segments must go.
        var runs = Level.Record.Segments.Where(segment => segment.MaxSpawns > 0).Select(CellsOf).ToArray();
        if (runs.Length == 0)
        {
            return;
        }

        var picture = new FramePicture(runs);
        var frame = new Node("Frame", ServiceManager.GetService<GameService>().Board) { LocalPosition = picture.Center };
        frame.Add(new SpriteView { Sprite = picture.DrawAll(), Order = BoardOrder.Frame });
        frame.Add(new FrameGlow(picture));
        // Special cells other than padlocks and keys call for a second copy of the frame, ordered
        // above them.
        if (Level.Record.Segments.Any(segment => segment.StarSpecialCellData.Any(LiesUnderCell)))
        {
            frame.Add(new SpriteView { Sprite = picture.DrawFrameOnly(), Order = BoardOrder.FrameOverCells });
        }
    }

    private static bool LiesUnderCell(SpecialCellData cell) =>
        cell.Type is not (SpecialCellType.None or SpecialCellType.Padlock or SpecialCellType.PadlockKey);

    private static BubblePosition[] CellsOf(ColumnData segment) =>
        [.. Enumerable.Range(0, segment.MaxSpawns).Select(segment.PositionOf)];
}
