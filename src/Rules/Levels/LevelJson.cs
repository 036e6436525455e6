/*
 * Converts between JSON texts and the typed lists and settings of a level. Required lists go
 * straight to Read, while optional ones pass through ReadIfAny, which turns a missing text into an
 * empty list. Both directions use the metadata of the same LevelJsonContext, so a type handled
 * here must also be registered there.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>Reads and writes the texts that the columns of a level's row hold.</summary>
public static class LevelJson
{
    private static readonly LevelJsonContext Types = LevelJsonContext.Legible;

    /// <summary>
    /// The text is required: an empty one is not valid JSON and throws a JsonException.
    /// </summary>
    public static ColumnDataStruct[] ReadColumns(string text) => Read(text, Types.ColumnDataStructArray);

    public static BubbleColorTurn[] ReadColors(string text) => Read(text, Types.BubbleColorTurnArray);

    public static BubbleTypeWithBool[] ReadPowerups(string text) => Read(text, Types.BubbleTypeWithBoolArray);

    public static BoosterTypeWithBool[] ReadBoosters(string? text) => ReadIfAny(text, Types.BoosterTypeWithBoolArray);

    public static GeneratorConfigStruct[] ReadGenerators(string? text) => ReadIfAny(text, Types.GeneratorConfigStructArray);

    public static BubblePositionWithConfig[] ReadCellConfigs(string? text) => ReadIfAny(text, Types.BubblePositionWithConfigArray);

    /// <summary>
    /// An empty list also stands for no tutorial; it is caught here because the parser expects a
    /// single object.
    /// </summary>
    public static TutorialPopupConfig ReadTutorial(string? text) =>
        text is null or "" or "[]" ? default : JsonSerializer.Deserialize(text, Types.TutorialPopupConfig);

    public static string Write(ColumnDataStruct[] columns) => JsonSerializer.Serialize(columns, Types.ColumnDataStructArray);

    public static string Write(BubbleColorTurn[] colors) => JsonSerializer.Serialize(colors, Types.BubbleColorTurnArray);

    public static string Write(BubbleTypeWithBool[] powerups) => JsonSerializer.Serialize(powerups, Types.BubbleTypeWithBoolArray);

    public static string Write(BoosterTypeWithBool[] boosters) => JsonSerializer.Serialize(boosters, Types.BoosterTypeWithBoolArray);

    public static string Write(GeneratorConfigStruct[] generators) => JsonSerializer.Serialize(generators, Types.GeneratorConfigStructArray);

    public static string Write(BubblePositionWithConfig[] configs) => JsonSerializer.Serialize(configs, Types.BubblePositionWithConfigArray);

    public static string Write(TutorialPopupConfig tutorial) => JsonSerializer.Serialize(tutorial, Types.TutorialPopupConfig);

    /// <summary>
    /// The JSON text null parses without an error but gives no array, so it is turned into an
    /// exception too.
    /// </summary>
    private static T[] Read<T>(string text, JsonTypeInfo<T[]> type) =>
        JsonSerializer.Deserialize(text, type) ?? throw new JsonException("The text holds no list.");

    /// <summary>
    /// Only null and the empty text count as missing; other texts, the word null included, go
    /// through the strict Read.
    /// </summary>
    private static T[] ReadIfAny<T>(string? text, JsonTypeInfo<T[]> type) => string.IsNullOrEmpty(text) ? [] : Read(text, type);
}
