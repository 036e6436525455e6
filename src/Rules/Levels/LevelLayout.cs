using System.Globalization;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>
/// A level worked out for playing: its cells and what starts on them. It never changes, so any number of plays share one.
/// </summary>
public sealed class LevelLayout
{
    private readonly short[] cells;
    private readonly int[] columnStarts = new int[Grid.Columns + 1];
    private readonly BubbleTypeWithColor[] startPieces = new BubbleTypeWithColor[Grid.Size];
    private readonly SpecialCellData[] specialCells = new SpecialCellData[Grid.Size];
    private readonly int[] startHits = new int[Grid.Size];
    private readonly bool[] isCell = new bool[Grid.Size];
    private readonly int allowedPowerups;

    public LevelLayout(LevelRecord record)
    {
        Record = record;

        var all = new List<short>();
        foreach (var segment in record.Segments)
        {
            var special = segment.StarSpecialCellData;
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                var cell = Grid.CellAt(segment.PositionOf(i));
                all.Add((short)cell);
                isCell[cell] = true;
                startPieces[cell] = segment.StartSpawns[i];
                specialCells[cell] = special[i];
            }
        }

        all.Sort();
        cells = [.. all];
        for (var column = 0; column <= Grid.Columns; column++)
        {
            columnStarts[column] = all.Count(cell => Grid.ColumnOf(cell) < column);
        }

        foreach (var config in record.AdditionalBubbleConfigs)
        {
            if (int.TryParse(config.Config, NumberStyles.Integer, CultureInfo.InvariantCulture, out var hits))
            {
                startHits[Grid.CellAt(config.Position)] = hits;
            }
        }

        foreach (var powerup in record.AllowedPowerups)
        {
            if (powerup.Bool)
            {
                allowedPowerups |= 1 << (int)powerup.BubbleType;
            }
        }

        HasSoapAtStart = startPieces.Any(piece => piece.Type == BubbleType.SoapBubble);
        HasCarpet = specialCells.Any(cell => cell.Type == SpecialCellType.Carpet);
    }

    public LevelRecord Record { get; }

    /// <summary>Soap spreads only in levels that begin with some.</summary>
    public bool HasSoapAtStart { get; }

    /// <summary>Carpet spreads only in levels that begin with some.</summary>
    public bool HasCarpet { get; }

    public int NumberOfCells => cells.Length;

    public IEnumerable<BubblePosition> GetAllValidBubblePositions() => cells.Select(cell => Grid.PositionOf(cell));

    public bool IsAllowed(BubbleType powerup) => (allowedPowerups & 1 << (int)powerup) != 0;

    public bool IsAllowed(BoosterType booster) => Record.AllowedBoosters.Any(entry => entry.BoosterType == booster && entry.Bool);

    /// <summary>All cells, column by column and from the bottom up: the order in which everything happens.</summary>
    internal ReadOnlySpan<short> Cells => cells;

    /// <summary>The cells of a column from the bottom up, with gaps left out.</summary>
    internal ReadOnlySpan<short> Column(int column) => cells.AsSpan(columnStarts[column]..columnStarts[column + 1]);

    internal bool IsCell(int cell) => isCell[cell];

    internal BubbleTypeWithColor StartPiece(int cell) => startPieces[cell];

    internal SpecialCellData SpecialCell(int cell) => specialCells[cell];

    /// <summary>The hits that a chained or frozen piece takes when it starts on this cell.</summary>
    internal int StartHits(int cell) => startHits[cell] is >= 1 and <= 3 and var hits ? hits : 1;
}
