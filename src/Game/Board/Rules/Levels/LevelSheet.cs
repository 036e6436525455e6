/*
 * Builds level records and objectives from JSON rows, fetching each column as text and leaving its
 * parsing to LevelJson or ObjectiveJson.
 */
using System.Text.Json;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Reads rows of the sheets "Level" and "Objectives" as they are shipped.</summary>
public static class LevelSheet
{
    /// <summary>
    /// Id must exist, as GetProperty throws without it. For boosters, generators, cell settings and
    /// the tutorial, null is passed on, and LevelJson answers with an empty list or the default.
    /// </summary>
    public static LevelRecord ReadLevel(JsonElement row) => new()
    {
        Id = row.GetProperty("Id").GetInt32(),
        Name = Text(row, "Name") ?? "",
        BackgroundName = Text(row, "BackgroundName") ?? "Standard",
        Columns = LevelJson.ReadColumns(Text(row, "ColumnData") ?? ""),
        AllowedBubbleColors = LevelJson.ReadColors(Text(row, "AllowedBubbleColors") ?? ""),
        AllowedPowerups = LevelJson.ReadPowerups(Text(row, "AllowedPowerups") ?? ""),
        AllowedBoosters = LevelJson.ReadBoosters(Text(row, "AllowedBoosters")),
        GeneratorConfigs = LevelJson.ReadGenerators(Text(row, "GeneratorConfigs")),
        AdditionalBubbleConfigs = LevelJson.ReadCellConfigs(Text(row, "AdditionalBubbleConfigs")),
        TutorialPopupConfig = LevelJson.ReadTutorial(Text(row, "TutorialPopupConfig")),
    };

    public static ObjectiveDataForConfig[] ReadObjectives(JsonElement row) =>
        ObjectiveJson.Read(Text(row, "ObjectiveDataJsonString") ?? "");

    /// <summary>
    /// A missing column and a JSON null both give null; a value of another kind, such as a number,
    /// makes GetString throw.
    /// </summary>
    private static string? Text(JsonElement row, string column) =>
        row.TryGetProperty(column, out var value) ? value.GetString() : null;
}
