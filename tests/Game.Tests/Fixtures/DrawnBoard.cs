/*
 * Builds levels for tests from a few lines of text and starts a play on them. Draw reads each line
 * into a column through DrawColumn, which also collects the hits of pieces that need several.
 * Begin takes such a map, or a finished record, together with objectives from Collect or Score,
 * and returns a play that has already started.
 */
namespace Pelorin.Tests.Board;

/// <summary>
/// A level drawn as text: one line a column, "4: P P b2 _", from the top down, with the signs of the maps in content/levels.
/// Only belts differ: "P=6" lies on one of type 6.
/// </summary>
internal static class DrawnBoard
{
    public static LevelPlay Begin(string map, params ObjectiveDataForConfig[] objectives) => Begin(Draw(map), objectives);

    public static LevelPlay Begin(LevelRecord level, params ObjectiveDataForConfig[] objectives)
    {
        var play = new LevelPlay(new(level), objectives, new(), 1);
        play.Start();
        return play;
    }

    public static LevelRecord Draw(string map)
    {
        // DrawColumn fills this list while ToArray runs the query, so it is complete before the
        // record takes it.
        var hits = new List<BubblePositionWithConfig>();
        var columns = map.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => DrawColumn(line, hits))
            .ToArray();
        // The allowed colors are the seven values that follow each other from Pink on.
        return new()
        {
            Columns = columns,
            AdditionalBubbleConfigs = hits,
            AllowedBubbleColors = [.. Enumerable.Range(0, 7).Select(color => new BubbleColorTurn(BubbleColor.Pink + color, 0))],
        };
    }

    /// <summary>The cell so many places from the top of a column.</summary>
    public static BubblePosition Cell(int column, int index) => new ColumnData { Column = column }.PositionOf(index);

    public static ObjectiveDataForConfig Collect(int count, BubbleType type, BubbleColor color = BubbleColor.Random) =>
        new(ObjectiveType.Bubble, ObjectiveJson.Write(new BubbleObjectiveWithCount(count, type, color)));

    public static ObjectiveDataForConfig Score(int points) => new(ObjectiveType.Highscore, $"{points}");

    private static ColumnDataStruct DrawColumn(string line, List<BubblePositionWithConfig> hits)
    {
        // The column number is a single digit and the colon after it is skipped: "4: P P b2 _"
        // gives column 4 with four cells.
        var (column, cells) = (int.Parse(line[..1]), line[2..].Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var data = new ColumnData { Column = column, MaxSpawns = cells.Length };
        data.StartSpawns = new BubbleTypeWithColor[cells.Length];
        for (var i = 0; i < cells.Length; i++)
        {
            var parts = cells[i].Split('=');
            // A sign that can't be read gives null, and Value then throws, so a misspelt map fails
            // at once.
            var sign = CellSign.Read(parts[0])!.Value;
            data.StartSpawns[i] = sign.Piece;
            // A belt wins over the rest: "P=6" splits into the sign P and belt type 6. A flower
            // pot gets its shelf, and other cells take what their sign says.
            data.StarSpecialCellData[i] = parts is [_, var belt] ? new(SpecialCellType.ConveyerBelt, int.Parse(belt), 0)
                : sign.Piece.Type == BubbleType.FlowerPot ? new(SpecialCellType.FlowerShelf, 1, 0)
                : sign.Cell;
            if (sign.Piece.Type.HasHits)
            {
                // The hits are stored as text beside the position, since the piece itself has no
                // room for them.
                hits.Add(new(data.PositionOf(i), $"{sign.Count}"));
            }
        }

        return new(column, [data]);
    }
}
