/*
 * Turns the text of a drawing into cells by position, and those into the columns of a level. The
 * constructor reads all lines and throws at the first bad one, so an existing map is fully read.
 * ToColumns then lets BeltPaths and FlowerClusters work on the cells and cuts each column into
 * unbroken runs.
 */
namespace Pelorin.LevelPacker;

/// <summary>
/// The drawing of a level. Its lines hold the even and the odd columns in turn, so that every cell stands where it does on the
/// board: half a cell lower than its neighbours to the left and right.
/// </summary>
internal sealed class LevelMap
{
    private const string NoCell = ".";
    private const int Columns = 9;

    private readonly LevelText text;
    private readonly Dictionary<BubblePosition, CellSign> cells = [];

    public LevelMap(LevelText text)
    {
        this.text = text;
        for (var line = 0; line < text.Map.Count; line++)
        {
            ReadLine(line);
        }
    }

    public IReadOnlyDictionary<BubblePosition, CellSign> Cells => cells;

    /// <summary>The line of the file that shows a cell.</summary>
    public int LineOf(BubblePosition cell) =>
        text.FirstMapLine + (new ColumnData { Column = cell.Column }.PositionOf(0).Row - cell.Row) * 2 + cell.Column % 2;

    public ColumnDataStruct[] ToColumns()
    {
        // Belts and flower clusters must not share a cell, since ToDictionary throws on a key that
        // comes twice.
        var special = new BeltPaths(this).Find().Concat(FlowerClusters.Find(cells)).ToDictionary();
        return [.. Enumerable.Range(0, Columns).Select(column => new ColumnDataStruct(column, [.. SegmentsOf(column, special)]))];
    }

    public Fault Fault(BubblePosition cell, string problem) => text.Fault(LineOf(cell), problem);

    private void ReadLine(int line)
    {
        var signs = text.Map[line];
        var first = line % 2;
        // Even lines hold columns 0, 2, 4, 6 and 8, so (10 - 0) / 2 = 5 cells. Odd lines hold 1,
        // 3, 5 and 7, so (10 - 1) / 2 = 4.
        var wanted = (Columns + 1 - first) / 2;
        if (signs.Length != wanted)
        {
            throw text.Fault(text.FirstMapLine + line, $"This line of the map needs {wanted} cells, not {signs.Length}.");
        }

        for (var i = 0; i < signs.Length; i++)
        {
            if (signs[i] == NoCell)
            {
                continue;
            }

            cells[new ColumnData { Column = first + 2 * i }.PositionOf(line / 2)] = CellSign.Read(signs[i])
                ?? throw text.Fault(text.FirstMapLine + line, $"\"{signs[i]}\" is no sign of the map.");
        }
    }

    private IEnumerable<ColumnData> SegmentsOf(int column, IReadOnlyDictionary<BubblePosition, SpecialCellData> special)
    {
        var top = new ColumnData { Column = column };
        var height = text.Map.Count / 2 + 1 - column % 2;
        for (var start = 0; start < height; start++)
        {
            var run = Enumerable.Range(start, height - start).Select(top.PositionOf).TakeWhile(cells.ContainsKey).ToArray();
            if (run.Length == 0)
            {
                continue;
            }

            // What belts and clusters say about a cell goes before what its own sign says.
            var below = run.Select(cell => special.GetValueOrDefault(cell, cells[cell].Cell)).ToArray();
            yield return new()
            {
                Column = column,
                MaxSpawns = run.Length,
                StartPosition = start,
                StartSpawns = [.. run.Select(cell => cells[cell].Piece)],
                StoredSpecialCellDatas = below.All(cell => cell.Type == SpecialCellType.None) ? null : below,
            };
            // The loop's own step then skips the gap that ended the run. With cells at 0 to 2 and
            // at 5, the segments start at 0 and 5.
            start += run.Length;
        }
    }
}
