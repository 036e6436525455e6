/*
 * Collects the problems of a level and its objectives in two stages. The shape check runs first,
 * and if it finds something that prevents play, its findings are returned alone, because the later
 * checks index runs and positions that must then be valid. Otherwise its milder findings are
 * joined with those of the other iterators, some of which stand in the other part of the class.
 * PreventsPlay separates levels that can't be played from those that are merely flawed.
 */
using System.Text.Json;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Tells whether a level is sound: that nothing floats, nothing is missing and everything has its counterpart.</summary>
public static partial class LevelCheck
{
    public static IReadOnlyList<LevelProblem> FindProblems(LevelRecord level, IReadOnlyList<ObjectiveDataForConfig> objectives)
    {
        // The array runs the iterator once, so that its findings can be both tested and returned.
        var shape = FindShapeProblems(level).ToArray();
        return shape.Any(problem => problem.PreventsPlay)
            ? shape
            : [
                .. shape,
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
        // Each column may have one entry only; fewer distinct numbers than entries means that one
        // is repeated.
        if (level.Columns.Any(column => column.Column is < 0 or >= Grid.Columns)
            || level.Columns.DistinctBy(column => column.Column).Count() < level.Columns.Count)
        {
            yield return new($"The board has the columns 0 to {Grid.Columns - 1}, each once at most.", PreventsPlay: true);
        }

        // A missing list gives null, which differs from false, so it is reported like a list
        // holding a null run. An empty list is fine as long as another column has cells.
        if (!level.Columns.Any(column => column.ColumnData is { Length: > 0 }) || level.Columns.Any(column => column.ColumnData?.Contains(null!) != false))
        {
            yield return new("The board, or one of its columns, has no cells.", PreventsPlay: true);
            // The loop below would fail on a null list or run, so nothing more is checked.
            yield break;
        }

        foreach (var column in level.Columns)
        {
            // Starts so high that the first run can't collide with anything above it.
            var lowestSoFar = int.MaxValue;
            foreach (var segment in column.ColumnData)
            {
                // The property names the row above the run. Column 2 with StartPosition 0 and
                // MaxSpawns 3 gives 10 - 1 - 0 = 9, so its cells are in rows 8, 7 and 6.
                var top = segment.HighestRowValueThatThisColumnCanSpawn - 1;
                if (segment.Column != column.Column)
                {
                    yield return new($"Column {column.Column} holds cells of column {segment.Column}.", PreventsPlay: true);
                }
                else if (segment.MaxSpawns < 0 || top > Grid.HighestRow || segment.LowestRowValueThatThisColumnCanSpawn < Grid.LowestRow)
                {
                    yield return new($"Column {column.Column} reaches beyond the board.", PreventsPlay: true);
                }
                else if (top >= lowestSoFar - 1)
                {
                    yield return new($"The runs of cells in column {column.Column} need a gap between them, the topmost first.", PreventsPlay: top >= lowestSoFar);
                }
                else if (segment.StartSpawns?.Length != segment.MaxSpawns || segment.StarSpecialCellData.Length != segment.MaxSpawns)
                {
                    yield return new($"Column {column.Column} needs one piece and one special cell, or none, for each of its cells.", PreventsPlay: true);
                }

                lowestSoFar = segment.LowestRowValueThatThisColumnCanSpawn;
            }
        }

        // LevelLayout turns these positions into indexes of its arrays, so each must lie on the
        // grid.
        foreach (var config in level.AdditionalBubbleConfigs)
        {
            if (!Grid.Contains(config.Position))
            {
                yield return new("A setting belongs to no cell.", config.Position, PreventsPlay: true);
            }
        }
    }

    private static IEnumerable<LevelProblem> FindColorProblems(LevelRecord level)
    {
        var colors = level.AllowedBubbleColors.Select(entry => entry.Color).ToHashSet();
        if (colors.Count < level.AllowedBubbleColors.Count)
        {
            yield return new("A colour is listed twice.");
        }

        // A turn of 0 or less counts as the start. A list whose colours all come later is reported
        // but playable; an empty list prevents play.
        if (!level.AllowedBubbleColors.Any(entry => entry.Turn <= 0))
        {
            yield return new("No colour is there from the start.", PreventsPlay: colors.Count == 0);
        }

        if (colors.Any(color => color is < BubbleColor.Pink or > BubbleColor.Red))
        {
            yield return new("A colour of the list does not exist.", PreventsPlay: true);
        }

        foreach (var (cell, piece, _) in Cells(level))
        {
            if (!Enum.IsDefined(piece.Type))
            {
                yield return new("There is no such piece.", cell, PreventsPlay: true);
            }
            else if (piece.Type.HasColor && piece.Color != BubbleColor.Random && !colors.Contains(piece.Color))
            {
                yield return new($"{piece.Color} is not among the colours of the level.", cell, PreventsPlay: !Exists(piece));
            }
        }
    }

    /// <summary>Room without a piece is fine above all others, and below a chained piece that holds up what is above it.</summary>
    private static IEnumerable<LevelProblem> FindFloatingPieces(ColumnDataStruct column)
    {
        // Kept across the runs, so a piece at the bottom of one run is also checked against room
        // at the top of the next.
        BubbleTypeWithColor? above = null;
        foreach (var segment in column.ColumnData)
        {
            for (var i = 0; i < segment.MaxSpawns; i++)
            {
                var piece = segment.StartSpawns[i];
                if (piece.Type != BubbleType.Nothing)
                {
                    above = piece;
                }
                else if (above is { Type.IsFixed: false })
                {
                    yield return new($"{above} has nothing to rest on.", segment.PositionOf(i));
                }
            }
        }
    }

    private static IEnumerable<LevelProblem> FindObjectiveProblems(IReadOnlyList<ObjectiveDataForConfig> objectives)
    {
        if (objectives.Count == 0)
        {
            yield return new("A level without objectives can't be won.", PreventsPlay: true);
        }

        foreach (var objective in objectives)
        {
            // Must come first: the next condition builds ObjectiveProgress again and relies on its
            // not throwing. Highscore and SoapBubble may have nothing missing at progress 0.
            if (!IsReadable(objective))
            {
                yield return new($"The objective {objective.ObjectiveType} does not say how much it wants: \"{objective.ObjectiveData}\".", PreventsPlay: true);
            }
            else if (objective.ObjectiveType is not (ObjectiveType.Highscore or ObjectiveType.SoapBubble) && new ObjectiveProgress(objective, 0).Missing == 0)
            {
                yield return new("An objective wants nothing.");
            }
        }
    }

    /// <summary>
    /// Building the progress is itself the test, so this check accepts what the game's own type
    /// accepts. Exceptions outside the filter pass through to the caller.
    /// </summary>
    private static bool IsReadable(ObjectiveDataForConfig objective)
    {
        try
        {
            _ = new ObjectiveProgress(objective, 0);
            return true;
        }
        catch (Exception exception) when (exception is JsonException or FormatException or OverflowException or ArgumentException)
        {
            return false;
        }
    }

    /// <summary>
    /// Walks the runs anew on each enumeration, from the top of each run down. It needs both arrays
    /// to hold MaxSpawns entries, which the shape check ensures.
    /// </summary>
    private static IEnumerable<(BubblePosition Position, BubbleTypeWithColor Piece, SpecialCellData Special)> Cells(LevelRecord level) =>
        from segment in level.Segments
        from i in Enumerable.Range(0, segment.MaxSpawns)
        select (segment.PositionOf(i), segment.StartSpawns[i], segment.StarSpecialCellData[i]);
}
