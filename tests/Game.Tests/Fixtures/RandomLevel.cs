/*
 * Generates a playable board description from a seed, together with its objectives. Build draws
 * the column segments, fills them with pieces, then lays belts and pairs keys with padlocks. Until
 * then everything is kept in dictionaries by cell; at the end each segment picks up the pieces and
 * special cells at its own positions. All draws come from one Random, so a seed repeats its level,
 * and an added or reordered draw changes the levels of all seeds.
 */
namespace Pelorin.Tests.Board;

/// <summary>Draws sound levels with any mixture of shapes, obstacles and special cells.</summary>
internal sealed class RandomLevel
{
    /// <summary>
    /// Relies on the order of the enum: whatever is declared with a value above Normal counts as an
    /// obstacle.
    /// </summary>
    private static readonly BubbleType[] Obstacles = [.. Enum.GetValues<BubbleType>().Where(type => type > BubbleType.Normal)];

    private readonly Random random;
    private readonly Dictionary<BubblePosition, BubbleTypeWithColor> pieces = [];
    private readonly Dictionary<BubblePosition, SpecialCellData> specialCells = [];
    private readonly List<GeneratorConfigStruct> generators = [];
    private readonly List<BubblePositionWithConfig> hits = [];
    private readonly BubbleType[] kinds;
    private readonly double obstacleShare;

    private RandomLevel(Random random)
    {
        this.random = random;
        // One to four draws, which may repeat, so a level sticks to few kinds of obstacle and some
        // can be more frequent than others.
        kinds = random.GetItems(Obstacles, random.Next(1, 5));
        obstacleShare = random.NextDouble() * 0.3;
    }

    public static (LevelRecord Level, ObjectiveDataForConfig[] Objectives) Create(int seed) => new RandomLevel(new(seed)).Build();

    private (LevelRecord, ObjectiveDataForConfig[]) Build()
    {
        var columns = Enumerable.Range(0, 9).Select(column => new ColumnDataStruct(column, [.. DrawSegments(column)])).ToArray();
        foreach (var column in columns)
        {
            FillColumn(column);
        }

        // Belts go first, because keys are only put on cells that have nothing special yet. Both
        // need the pieces to be there already.
        PlaceBelts();
        PlaceKeys();
        foreach (var segment in columns.SelectMany(column => column.ColumnData))
        {
            var cells = Enumerable.Range(0, segment.MaxSpawns).Select(segment.PositionOf).ToArray();
            // Cells that were left empty have no entry and get the default value, so the arrays
            // keep one element for each cell of the segment.
            segment.StartSpawns = [.. cells.Select(cell => pieces.GetValueOrDefault(cell))];
            segment.StoredSpecialCellDatas = [.. cells.Select(cell => specialCells.GetValueOrDefault(cell))];
        }

        // Three to seven colours. The first three have turn 0 and the others follow one by one:
        // with five colours the turns are 0, 0, 0, 1, 2.
        var colors = random.Next(3, 8);
        return (new()
        {
            Columns = columns,
            AllowedBubbleColors = [.. Enumerable.Range(0, colors).Select(i => new BubbleColorTurn(BubbleColor.Pink + i, i < 3 ? 0 : i - 2))],
            AllowedPowerups =
            [
                .. new[] { BubbleType.Dynamite, BubbleType.CrossColorChanger, BubbleType.ColorBang, BubbleType.ColorBomb }
                    .Select(powerup => new BubbleTypeWithBool(powerup, random.Next(4) > 0)),
            ],
            GeneratorConfigs = generators,
            AdditionalBubbleConfigs = hits,
        },
        [
            new(ObjectiveType.Bubble, ObjectiveJson.Write(new BubbleObjectiveWithCount(random.Next(20, 200), BubbleType.Normal, BubbleColor.Random))),
            new(ObjectiveType.Highscore, "2000"),
        ]);
    }

    private IEnumerable<ColumnData> DrawSegments(int column)
    {
        var cells = column % 2 == 0 ? 11 : 10;
        var start = random.Next(3);
        // One column in four is split by a gap of one cell. With 11 cells, start 1 and split 5,
        // the segments cover cells 1 to 4 and 6 to 10. The bounds leave each part at least two
        // cells.
        var split = random.Next(4) == 0 ? random.Next(start + 2, cells - 2) : cells;
        yield return new() { Column = column, StartPosition = start, MaxSpawns = split - start };
        if (split < cells)
        {
            yield return new() { Column = column, StartPosition = split + 1, MaxSpawns = cells - split - 1 };
        }
    }

    private void FillColumn(ColumnDataStruct column)
    {
        // One column in six may begin with up to four empty cells. What is left of the count
        // carries over into the next segment.
        var emptyCells = random.Next(6) == 0 ? random.Next(5) : 0;
        foreach (var segment in column.ColumnData)
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                // The count also drops when it is 0, which does no harm because each placed piece
                // sets it anew below.
                if (emptyCells-- > 0)
                {
                    continue;
                }

                var cell = segment.PositionOf(i);
                var type = random.NextDouble() < obstacleShare ? kinds[random.Next(kinds.Length)] : BubbleType.Normal;
                pieces[cell] = new(type.HasColor ? BubbleColor.Random : BubbleColor.NoColor, type);
                // Only a fixed piece can have a gap after it, of up to three cells and in one case
                // out of four at most.
                emptyCells = type.IsFixed && random.Next(4) == 0 ? random.Next(4) : 0;
                Equip(cell, type);
            }
        }
    }

    /// <summary>
    /// Adds what a piece needs besides itself, such as hits, a shelf or a generator's
    /// configuration. The branches exclude each other, so carpets and multiplicators only come to
    /// cells whose piece needs nothing, and a multiplicator only where no carpet was drawn.
    /// </summary>
    private void Equip(BubblePosition cell, BubbleType type)
    {
        if (type.HasHits)
        {
            hits.Add(new(cell, $"{random.Next(5)}"));
        }
        else if (type == BubbleType.FlowerPot)
        {
            specialCells[cell] = new(SpecialCellType.FlowerShelf, random.Next(-1, 3), 0);
        }
        else if (type == BubbleType.PadlockBlocker)
        {
            // The id is provisional; PlaceKeys replaces this entry when it pairs the padlock with
            // a key.
            specialCells[cell] = new(SpecialCellType.Padlock, -1, 0);
        }
        else if (type == BubbleType.Generator)
        {
            generators.Add(new(cell, [new(new(BubbleColor.Random, BubbleType.Normal), 90), new(new(BubbleColor.NoColor, BubbleType.Bone), 10)], "", 20));
        }
        else if (random.Next(20) == 0)
        {
            specialCells[cell] = new(SpecialCellType.Carpet, -1, 0);
        }
        else if (random.Next(40) == 0)
        {
            specialCells[cell] = new(SpecialCellType.Multiplicator, 3, 0);
        }
    }

    /// <summary>Lays rings of six curved belts wherever they fit.</summary>
    private void PlaceBelts()
    {
        // The bound is drawn anew before each pass, so the chance to go on is 3/4, then 2/4, then
        // 1/4, and there are never more than three tries.
        for (var group = 0; group < random.Next(4); group++)
        {
            // Centres keep to columns 1 to 7, so that the ring around them stays within columns 0
            // to 8.
            var center = new BubblePosition(random.Next(1, 8), random.Next(-3, 7));
            var ring = Enumerable.Range(0, 6).Select(side => ((Direction)side).From(center)).ToArray();
            // Each of the six cells needs a piece and must have nothing special, which also keeps
            // rings from overlapping. The centre itself isn't checked.
            if (!ring.All(cell => pieces.ContainsKey(cell) && !specialCells.ContainsKey(cell)))
            {
                continue;
            }

            var shape = random.Next(2) == 0 ? ConveyorBeltType.CurvedTop : ConveyorBeltType.CurvedTopCCW;
            for (var side = 0; side < 6; side++)
            {
                // Counts on the six curved belts of one sense of rotation having consecutive enum
                // values, in the same order as the directions.
                specialCells[ring[side]] = new(SpecialCellType.ConveyerBelt, (int)shape + side, group);
            }
        }
    }

    private void PlaceKeys()
    {
        // Copied into an array, because the loop below writes to the dictionary that this reads.
        var padlocks = specialCells.Where(cell => cell.Value.Type == SpecialCellType.Padlock).Select(cell => cell.Key).ToArray();
        var carriers = pieces.Where(piece => piece.Value.Type == BubbleType.Normal && !specialCells.ContainsKey(piece.Key))
            .Select(piece => piece.Key).ToArray();
        random.Shuffle(carriers);
        for (var i = 0; i < padlocks.Length; i++)
        {
            // A key and its padlock get the same id: their own number in one case out of three,
            // otherwise -1.
            var id = random.Next(3) == 0 ? i : -1;
            specialCells[padlocks[i]] = new(SpecialCellType.Padlock, id, 0);
            specialCells[carriers[i]] = new(SpecialCellType.PadlockKey, id, 0);
        }
    }
}
