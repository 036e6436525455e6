namespace Pelorin.LevelLab.Games;

/// <summary>
/// A level without its mechanic: obstacles are plain bubbles, cells are plain cells, and goals that ask for them are gone.
/// A level that plays the same this way doesn't need them.
/// </summary>
internal static class PlainLevel
{
    public static (LevelRecord Record, ObjectiveDataForConfig[] Objectives)? Of(LevelRecord record, ObjectiveDataForConfig[] objectives)
    {
        if (!record.Segments.Any(segment => segment.StartSpawns.Any(IsSpecial) || segment.StarSpecialCellData.Any(cell => cell.Type != SpecialCellType.None)))
        {
            return null;
        }

        var plain = record with
        {
            Columns = [.. record.Columns.Select(column => new ColumnDataStruct(column.Column, [.. column.ColumnData.Select(Plain)]))],
            GeneratorConfigs = [],
            AdditionalBubbleConfigs = [],
        };
        return (plain, [.. objectives.Where(IsPlain)]);
    }

    private static ColumnData Plain(ColumnData segment) => new()
    {
        Column = segment.Column,
        MaxSpawns = segment.MaxSpawns,
        StartPosition = segment.StartPosition,
        StartSpawns = [.. segment.StartSpawns.Select(piece => IsSpecial(piece) ? new(BubbleColor.Random, BubbleType.Normal) : piece)],
    };

    private static bool IsSpecial(BubbleTypeWithColor piece) => !piece.Type.IsPowerup && piece.Type is not (BubbleType.Normal or BubbleType.Nothing);

    private static bool IsPlain(ObjectiveDataForConfig objective) =>
        objective.ObjectiveType == ObjectiveType.Highscore
        || (objective.ObjectiveType == ObjectiveType.Bubble && ObjectiveJson.ReadPieces(objective.ObjectiveData).BubbleType == BubbleType.Normal);
}
