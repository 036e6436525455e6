/*
 * Turns levels into the rows of two sheets and writes each sheet as one JSON file. Both files hold
 * one row for each level, in the order of the list, and are tied together by the level's number.
 * The folder must exist already, and files of the same names are overwritten.
 */
using Vostrel.Engine.Json;

namespace Pelorin.LevelPacker;

/// <summary>Writes levels down as the game reads them.</summary>
internal static class LevelSheets
{
    public static void Write(IReadOnlyList<DrawnLevel> levels, string folder)
    {
        File.WriteAllText(Path.Combine(folder, "Level.json"), JsonText.Write(levels.Select(ToRow)));
        File.WriteAllText(Path.Combine(folder, "Objectives.json"), JsonText.Write(levels.Select(ToObjectives)));
    }

    /// <summary>
    /// The lists are spread into new ones, so adding to a row's list leaves the level's record
    /// alone. Their elements are not cloned.
    /// </summary>
    private static LevelTemplate ToRow(DrawnLevel level) => new()
    {
        Id = level.Record.Id,
        Name = level.Record.Name,
        BackgroundName = level.Record.BackgroundName,
        ColumnDataDeserialized = [.. level.Record.Columns],
        AllowedBubbleColorsDeserialized = [.. level.Record.AllowedBubbleColors],
        AllowedPowerupsDeserialized = [.. level.Record.AllowedPowerups],
        AllowedBoostersDeserialized = [.. level.Record.AllowedBoosters],
        GeneratorConfigList = [.. level.Record.GeneratorConfigs],
        AdditionalBubbleConfigsDeserialized = [.. level.Record.AdditionalBubbleConfigs],
        TutorialPopupConfigDeserialized = level.Record.TutorialPopupConfig,
    };

    /// <summary>
    /// Each level has one row of objectives, so the level's number serves both as the row's own Id
    /// and as the link to the level.
    /// </summary>
    private static ObjectivesTemplate ToObjectives(DrawnLevel level) => new()
    {
        Id = level.Record.Id,
        LevelId = level.Record.Id,
        Difficulty = level.Difficulty,
        ObjectiveData = level.Objectives,
    };
}
