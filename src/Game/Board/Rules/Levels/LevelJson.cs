/*
 * Converts between the JSON texts of a level's row and typed values, in both directions with the
 * type information generated in LevelJsonContext. Columns, colours and powerups are required and
 * go through ReadRequired, which throws if there is no list. Boosters, generators and cell
 * settings may be absent and go through ReadOptional, which then gives an empty list. The tutorial
 * is a single value and has a rule of its own.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Reads and writes the texts that the columns of a level's row hold.</summary>
public static class LevelJson
{
    /// <summary>
    /// Text that is not valid JSON for the type throws a JsonException, which is left to the
    /// caller.
    /// </summary>
    public static ColumnDataStruct[] ReadColumns(string text) => ReadRequired(text, LevelJsonContext.Default.ColumnDataStructArray);

    public static BubbleColorTurn[] ReadColors(string text) => ReadRequired(text, LevelJsonContext.Default.BubbleColorTurnArray);

    public static BubbleTypeWithBool[] ReadPowerups(string text) => ReadRequired(text, LevelJsonContext.Default.BubbleTypeWithBoolArray);

    public static BoosterTypeWithBool[] ReadBoosters(string? text) => ReadOptional(text, LevelJsonContext.Default.BoosterTypeWithBoolArray);

    public static GeneratorConfigStruct[] ReadGenerators(string? text) =>
        ReadOptional(text, LevelJsonContext.Default.GeneratorConfigStructArray);

    public static BubblePositionWithConfig[] ReadCellConfigs(string? text) =>
        ReadOptional(text, LevelJsonContext.Default.BubblePositionWithConfigArray);

    /// <summary>
    /// The tutorial is one object, so an empty list would not parse as one; "[]" is therefore
    /// caught beforehand and, like a missing text, means the default.
    /// </summary>
    public static TutorialPopupConfig ReadTutorial(string? text) =>
        text is null or "" or "[]" ? default : JsonSerializer.Deserialize(text, LevelJsonContext.Default.TutorialPopupConfig);

    /// <summary>
    /// The argument's type selects the overload. A further type needs its own JsonSerializable
    /// entry on LevelJsonContext, or there is no type information to pass.
    /// </summary>
    public static string Write(ColumnDataStruct[] columns) => JsonSerializer.Serialize(columns, LevelJsonContext.Default.ColumnDataStructArray);

    public static string Write(BubbleColorTurn[] colors) => JsonSerializer.Serialize(colors, LevelJsonContext.Default.BubbleColorTurnArray);

    public static string Write(BubbleTypeWithBool[] powerups) =>
        JsonSerializer.Serialize(powerups, LevelJsonContext.Default.BubbleTypeWithBoolArray);

    public static string Write(BoosterTypeWithBool[] boosters) =>
        JsonSerializer.Serialize(boosters, LevelJsonContext.Default.BoosterTypeWithBoolArray);

    public static string Write(GeneratorConfigStruct[] generators) =>
        JsonSerializer.Serialize(generators, LevelJsonContext.Default.GeneratorConfigStructArray);

    public static string Write(BubblePositionWithConfig[] configs) =>
        JsonSerializer.Serialize(configs, LevelJsonContext.Default.BubblePositionWithConfigArray);

    public static string Write(TutorialPopupConfig tutorial) => JsonSerializer.Serialize(tutorial, LevelJsonContext.Default.TutorialPopupConfig);

    /// <summary>
    /// The JSON literal null parses without an error but yields no array, so it is turned into an
    /// exception here.
    /// </summary>
    private static T[] ReadRequired<T>(string text, System.Text.Json.Serialization.Metadata.JsonTypeInfo<T[]> type) =>
        JsonSerializer.Deserialize(text, type) ?? throw new JsonException("The text holds no list.");

    /// <summary>
    /// Only a missing or empty text counts as absent; the literal null still reaches ReadRequired
    /// and throws.
    /// </summary>
    private static T[] ReadOptional<T>(string? text, System.Text.Json.Serialization.Metadata.JsonTypeInfo<T[]> type) =>
        string.IsNullOrEmpty(text) ? [] : ReadRequired(text, type);
}

[JsonSerializable(typeof(ColumnDataStruct[]))]
[JsonSerializable(typeof(BubbleColorTurn[]))]
[JsonSerializable(typeof(BubbleTypeWithBool[]))]
[JsonSerializable(typeof(BoosterTypeWithBool[]))]
[JsonSerializable(typeof(GeneratorConfigStruct[]))]
[JsonSerializable(typeof(BubblePositionWithConfig[]))]
[JsonSerializable(typeof(TutorialPopupConfig))]
[JsonSerializable(typeof(ObjectiveDataForConfig[]))]
[JsonSerializable(typeof(BubbleObjectiveWithCount))]
[JsonSerializable(typeof(IconTypeWithCount))]
internal sealed partial class LevelJsonContext : JsonSerializerContext;
