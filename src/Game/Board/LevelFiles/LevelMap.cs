namespace Pelorin.LevelFiles;

/// <summary>
/// The drawing of a level. Its lines hold the even and the odd columns in turn, so that every cell stands where it does on the
/// board: half a cell lower than its neighbours to the left and right.
/// </summary>
public sealed class LevelMap
{
    public const int Columns = 9;
    private const string NoCell = ".";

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

    /// <summary>Every place that a cell can have, column by column from the top.</summary>
    public static IReadOnlyList<BubblePosition> Places { get; } =
    [
        .. from column in Enumerable.Range(0, Columns)
           from index in Enumerable.Range(0, HeightOf(column))
           select new ColumnData { Column = column }.PositionOf(index),
    ];

    public IReadOnlyDictionary<BubblePosition, CellSign> Cells => cells;

    /// <summary>Draws a cell anew, also in the text. None takes it away.</summary>
    public void Change(BubblePosition cell, CellSign? sign)
    {
        if (sign == (cells.TryGetValue(cell, out var old) ? old : null))
        {
            return;
        }

        text.ChangeSign(LineOf(cell) - text.FirstMapLine, cell.Column / 2, sign?.ToString() ?? NoCell);
        if (sign is { } drawn)
        {
            cells[cell] = drawn;
        }
        else
        {
            cells.Remove(cell);
        }
    }

    /// <summary>The line of the file that shows a cell.</summary>
    public int LineOf(BubblePosition cell) =>
        text.FirstMapLine + (new ColumnData { Column = cell.Column }.PositionOf(0).Row - cell.Row) * 2 + cell.Column % 2;

    public ColumnDataStruct[] ToColumns()
    {
        var special = new BeltPaths(cells).Find().Concat(FlowerClusters.Find(cells)).ToDictionary();
        return [.. Enumerable.Range(0, Columns).Select(column => new ColumnDataStruct(column, [.. SegmentsOf(column, special)]))];
    }

    public Fault Fault(BubblePosition cell, string problem) => new CellFault(text.Path, LineOf(cell), problem, cell);

    private static int HeightOf(int column) => LevelText.MapLines / 2 + 1 - column % 2;

    private void ReadLine(int line)
    {
        var signs = text.Map[line];
        var first = line % 2;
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
        var height = HeightOf(column);
        for (var start = 0; start < height; start++)
        {
            var run = Enumerable.Range(start, height - start).Select(top.PositionOf).TakeWhile(cells.ContainsKey).ToArray();
            if (run.Length == 0)
            {
                continue;
            }

            var below = run.Select(cell => special.GetValueOrDefault(cell, cells[cell].Cell)).ToArray();
            yield return new()
            {
                Column = column,
                MaxSpawns = run.Length,
                StartPosition = start,
                StartSpawns = [.. run.Select(cell => cells[cell].Piece)],
                StoredSpecialCellDatas = below.All(cell => cell.Type == SpecialCellType.None) ? null : below,
            };
            start += run.Length;
        }
    }
}
