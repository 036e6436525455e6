/*
 * Turns a drawn level into its two rows, copying the record into one and the difficulty and
 * objectives into the other. Both carry the level's number, which ties the goals to their board.
 */
namespace Pelorin.LevelFiles;

/// <summary>Levels as the game reads them: one row with the board, one with the goals.</summary>
public static class LevelRows
{
    public static LevelConfigStruct ToRows(this DrawnLevel level) => new(ToRow(level.Record), ToObjectives(level));

    /// <summary>
    /// Columns without segments are left out, so the row can hold fewer columns than the board. The
    /// lists are spread into new collections, not shared with the record.
    /// </summary>
    private static LevelTemplate ToRow(LevelRecord level) => new()
    {
        Id = level.Id,
        Name = level.Name,
        BackgroundName = level.BackgroundName,
        ColumnDataDeserialized = [.. level.Columns.Where(column => column.ColumnData.Length > 0)],
        AllowedBubbleColorsDeserialized = [.. level.AllowedBubbleColors],
        AllowedPowerupsDeserialized = [.. level.AllowedPowerups],
        AllowedBoostersDeserialized = [.. level.AllowedBoosters],
        GeneratorConfigList = [.. level.GeneratorConfigs],
        AdditionalBubbleConfigsDeserialized = [.. level.AdditionalBubbleConfigs],
        TutorialPopupConfigDeserialized = level.TutorialPopupConfig,
    };

    private static ObjectivesTemplate ToObjectives(DrawnLevel level) => new()
    {
        Id = level.Record.Id,
        LevelId = level.Record.Id,
        Difficulty = level.Difficulty,
        ObjectiveData = level.Objectives,
    };
}
