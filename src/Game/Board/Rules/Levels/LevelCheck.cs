/*
 * Collects the reasons why a level can't be played; an empty list means that the checks found
 * none. The shape of the board is checked first, and if it is broken, only those problems are
 * reported. The other checks rely on it: they walk the cells through Cells, which reads pieces and
 * special cells by index. Each check is an iterator that yields its problems and goes on, so one
 * pass can report many.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Tells whether a level can be played: that nothing floats, nothing is missing and everything has its counterpart.</summary>
public static class LevelCheck
{
    public static IReadOnlyList<LevelProblem> FindProblems(LevelRecord level, IReadOnlyList<ObjectiveDataForConfig> objectives)
    {
        // ToArray runs the shape check to its end before another check touches a cell.
        var shape = FindShapeProblems(level).ToArray();
        return shape.Length > 0
            ? shape
            : [
                .. FindColorProblems(level),
                .. level.Columns.SelectMany(FindFloatingPieces),
                .. FindGeneratorProblems(level),
                .. FindBeltProblems(level),
                .. FindPartnerProblems(level),
                .. FindPadlockProblems(level),
                .. FindObjectiveProblems(objectives),
            ];
    }

    /// <summary>What would make the other checks, and the game, reach beyond the board.</summary>
    private static IEnumerable<LevelProblem> FindShapeProblems(LevelRecord level)
    {
        // Sorting makes the order of the columns irrelevant, while a missing, doubled or surplus
        // number breaks the match.
        if (!level.Columns.Select(column => column.Column).Order().SequenceEqual(Enumerable.Range(0, Grid.Columns)))
        {
            yield return new($"The board needs each of the columns 0 to {Grid.Columns - 1} once.");
        }

        foreach (var column in level.Columns)
        {
            // The first run has nothing above it, and this start value lets it pass the test for a
            // gap.
            var lowestSoFar = int.MaxValue;
            foreach (var segment in column.ColumnData ?? [])
            {
                // The upper bound is exclusive, so the topmost row of the run is one less. The
                // tests below form a chain: a run is reported for the first one it fails only.
                var top = segment.HighestRowValueThatThisColumnCanSpawn - 1;
                if (segment.Column != column.Column)
                {
                    yield return new($"Column {column.Column} holds cells of column {segment.Column}.");
                }
                else if (segment.MaxSpawns < 0 || top > Grid.HighestRow || segment.LowestRowValueThatThisColumnCanSpawn < Grid.LowestRow)
                {
                    yield return new($"Column {column.Column} reaches beyond the board.");
                }
                else if (top >= lowestSoFar - 1)
                {
                    // If the run above ends at row 5, a top of 4 would touch it and is refused,
                    // while 3 leaves row 4 as the gap. A run listed out of order fails the same
                    // test.
                    yield return new($"The runs of cells in column {column.Column} need a gap between them, the topmost first.");
                }
                else if (segment.StartSpawns?.Length != segment.MaxSpawns || segment.StarSpecialCellData.Length != segment.MaxSpawns)
                {
                    // Missing StartSpawns fail too, since null differs from every number.
                    yield return new($"Column {column.Column} needs one piece and one special cell, or none, for each of its cells.");
                }

                // This moves on even after a problem, so the next run is compared with its direct
                // predecessor.
                lowestSoFar = segment.LowestRowValueThatThisColumnCanSpawn;
            }
        }

        foreach (var config in level.AdditionalBubbleConfigs)
        {
            if (!Grid.Contains(config.Position))
            {
                yield return new("A setting belongs to no cell.", config.Position);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindColorProblems(LevelRecord level)
    {
        var colors = level.AllowedBubbleColors.Select(entry => entry.Color).ToHashSet();
        // The set drops repeated colours, so it is smaller than the list if one occurs twice.
        if (colors.Count < level.AllowedBubbleColors.Count)
        {
            yield return new("A colour is listed twice.");
        }

        // Turn 0 or less means available from the start; an empty list is reported here as well.
        if (!level.AllowedBubbleColors.Any(entry => entry.Turn <= 0))
        {
            yield return new("No colour is there from the start.");
        }

        // The range test depends on Pink and Red being the first and last playable colours in the
        // order of the enum.
        if (colors.Any(color => color is < BubbleColor.Pink or > BubbleColor.Red))
        {
            yield return new("A colour of the list does not exist.");
        }

        foreach (var (cell, piece, _) in Cells(level))
        {
            if (!Enum.IsDefined(piece.Type))
            {
                yield return new("There is no such piece.", cell);
            }
            else if (piece.Type.HasColor && piece.Color != BubbleColor.Random && !colors.Contains(piece.Color))
            {
                // Pieces without a colour and those set to Random never get here.
                yield return new($"{piece.Color} is not among the colours of the level.", cell);
            }
        }
    }

    /// <summary>Room without a piece is fine above all others, and below a chained piece that holds up what is above it.</summary>
    private static IEnumerable<LevelProblem> FindFloatingPieces(ColumnDataStruct column)
    {
        // Kept across the runs of a column: a piece at the bottom of one run would also fall into
        // an empty cell at the top of the next.
        BubbleTypeWithColor? above = null;
        foreach (var segment in column.ColumnData)
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                var piece = segment.StartSpawns[i];
                if (piece.Type != BubbleType.Nothing)
                {
                    // The latest piece decides. Plain piece, then empty cell is a problem; plain,
                    // fixed, empty is not, because the fixed one carries what is above it.
                    above = piece;
                }
                else if (above is { Type.IsFixed: false })
                {
                    yield return new($"{above} has nothing to rest on.", segment.PositionOf(i));
                }
            }
        }
    }

    private static IEnumerable<LevelProblem> FindGeneratorProblems(LevelRecord level)
    {
        foreach (var (cell, piece, _) in Cells(level))
        {
            if (piece.Type != BubbleType.Generator)
            {
                continue;
            }

            var configs = level.GeneratorConfigs.Where(config => config.BubblePosition == cell).ToArray();
            if (configs.Length != 1)
            {
                // Both no list and several for the same cell are refused.
                yield return new("A generator needs one list of what it makes.", cell);
            }
            else if (configs[0].SpawnChances is not { } chances || chances.Any(chance => chance.SpawnChance < 0)
                || chances.Sum(chance => chance.SpawnChance) <= 0)
            {
                // Reached if the chances are missing, one is negative, or their sum is not above
                // zero, as with an empty list.
                yield return new("A generator makes nothing.", cell);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindBeltProblems(LevelRecord level)
    {
        // A position occurring twice would throw here; the shape check has already ruled that out
        // by demanding unique columns and separate runs.
        var cells = Cells(level).ToDictionary(cell => cell.Position);
        foreach (var (cell, _, belt) in cells.Values.Where(cell => cell.Special.Type == SpecialCellType.ConveyerBelt))
        {
            if (!Enum.IsDefined((ConveyorBeltType)belt.Id))
            {
                yield return new("There is no such belt.", cell);
                // Without a known type there is no target to look up.
                continue;
            }

            // A target off the board is not in the dictionary and so leads nowhere. Otherwise an
            // empty cell will do, or a belt with the same ExtraId, which marks the group.
            var leadsOn = cells.TryGetValue(((ConveyorBeltType)belt.Id).Target().From(cell), out var target)
                && (target.Piece.Type == BubbleType.Nothing
                    || target.Special.Type == SpecialCellType.ConveyerBelt && target.Special.ExtraId == belt.ExtraId);
            if (!leadsOn)
            {
                yield return new("A belt leads neither to another of its group nor to an empty cell.", cell);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindPartnerProblems(LevelRecord level)
    {
        foreach (var (cell, piece, special) in Cells(level))
        {
            // This goes one way only: a flower pot without a shelf is fine.
            if (special.Type == SpecialCellType.FlowerShelf && piece.Type != BubbleType.FlowerPot)
            {
                yield return new("A shelf needs a flower pot.", cell);
            }

            // True if exactly one of the two is there, so it catches a lone piece as well as a
            // lone special cell.
            if (special.Type == SpecialCellType.Padlock != (piece.Type == BubbleType.PadlockBlocker))
            {
                yield return new("A padlock needs both its piece and its special cell.", cell);
            }

            if (special.Type == SpecialCellType.PadlockKey && !piece.Type.IsPlain)
            {
                yield return new("Only plain pieces carry keys.", cell);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindPadlockProblems(LevelRecord level)
    {
        var padlocks = IdsOf(SpecialCellType.Padlock);
        var keys = IdsOf(SpecialCellType.PadlockKey);

        // Ids from 0 up tie one padlock to one key. Joining both lists first also finds an id that
        // only one side uses.
        foreach (var id in padlocks.Concat(keys).Where(id => id >= 0).Distinct())
        {
            if (padlocks.Count(other => other == id) != 1 || keys.Count(other => other == id) != 1)
            {
                yield return new($"Padlock {id} needs one key, and the key one padlock.");
            }
        }

        // Negative ids form no pairs, so only their numbers are compared, and not even those once
        // the level has a generator.
        if (padlocks.Count(id => id < 0) != keys.Count(id => id < 0) && level.GeneratorConfigs.Count == 0)
        {
            yield return new("There are not as many keys as padlocks.");
        }

        int[] IdsOf(SpecialCellType type) =>
            [.. Cells(level).Where(cell => cell.Special.Type == type).Select(cell => cell.Special.Id)];
    }

    private static IEnumerable<LevelProblem> FindObjectiveProblems(IReadOnlyList<ObjectiveDataForConfig> objectives)
    {
        if (objectives.Count == 0)
        {
            yield return new("A level without objectives can't be won.");
        }

        // All is true for an empty list, so a level without objectives gets both messages.
        if (objectives.All(objective => objective.ObjectiveType != ObjectiveType.Highscore))
        {
            yield return new("The coins after a win fly to the score, so every level needs one to reach.");
        }
    }

    /// <summary>
    /// One index serves the position, the piece and the special cell, which is why both arrays must
    /// be as long as MaxSpawns.
    /// </summary>
    private static IEnumerable<(BubblePosition Position, BubbleTypeWithColor Piece, SpecialCellData Special)> Cells(LevelRecord level) =>
        from segment in level.Segments
        from i in Enumerable.Range(0, segment.MaxSpawns)
        select (segment.PositionOf(i), segment.StartSpawns[i], segment.StarSpecialCellData[i]);
}
