/*
 * Works out what a cell becomes when something is laid under its piece, without touching the map;
 * GridService.Use writes the result. TryUse asks TypeOf what lies there: if it is the same, a
 * click moves on through Next and a stroke leaves it, otherwise the new thing replaces the old.
 */
namespace Pelorin.LevelEditor;

/// <summary>
/// Lays something under a piece. A click where it lies already changes its number, turns the belt, or takes the carpet away.
/// </summary>
public sealed class GridSpecialCellTool(GridToolTypes type, string hint, SpecialCellType under) : IGridTool
{
    private const int LeastFactor = 2;
    private const int MostPairs = 9;

    public GridToolTypes Type => type;

    public string Hint => hint;

    public SpecialCellType Under => under;

    public bool TryUse(ref CellSign? cell, bool isClick)
    {
        var old = cell ?? CellSign.Empty;
        if (TypeOf(old) == under)
        {
            cell = isClick ? Next(old) : old;
            return true;
        }

        // A pot or a padlock goes with its cell.
        var rest = old.Piece.Type is BubbleType.FlowerPot or BubbleType.PadlockBlocker ? CellSign.Empty : old;
        // A shelf or a padlock makes a wholly new cell, so the piece there is lost; the others
        // keep it. A belt clears what lay under the piece, and the rest set the hour to 0, so the
        // two never lie together.
        cell = under switch
        {
            SpecialCellType.FlowerShelf => CellSign.Of(new(BubbleColor.NoColor, BubbleType.FlowerPot)),
            SpecialCellType.Padlock => CellSign.Of(new(BubbleColor.NoColor, BubbleType.PadlockBlocker)),
            SpecialCellType.ConveyerBelt => rest with { Cell = CellSign.Empty.Cell, Hour = 12 },
            SpecialCellType.Multiplicator => rest with { Cell = new(under, LeastFactor, 0), Hour = 0 },
            _ => rest with { Cell = new(under, -1, 0), Hour = 0 },
        };
        return true;
    }

    /// <summary>
    /// The belt is asked for first, as it is known by its hour alone, and a shelf by its pot.
    /// </summary>
    public static SpecialCellType TypeOf(CellSign cell) =>
        cell.Hour > 0 ? SpecialCellType.ConveyerBelt
        : cell.Piece.Type == BubbleType.FlowerPot ? SpecialCellType.FlowerShelf
        : cell.Cell.Type;

    private CellSign Next(CellSign cell) => under switch
    {
        SpecialCellType.ConveyerBelt => cell with { Hour = cell.Hour % 12 + 2 },
        SpecialCellType.Multiplicator => cell with { Cell = cell.Cell with { Id = cell.Cell.Id == 9 ? LeastFactor : cell.Cell.Id + 1 } },
        SpecialCellType.Padlock or SpecialCellType.PadlockKey =>
            cell with { Cell = cell.Cell with { Id = cell.Cell.Id == MostPairs ? -1 : Math.Max(0, cell.Cell.Id) + 1 } },
        SpecialCellType.Carpet => cell with { Cell = CellSign.Empty.Cell },
        _ => cell,
    };
}
