/*
 * Keeps an old level as it is stored, with its lists as JSON text inside strings, and offers each
 * list in parsed form for the converter. Where reading gives null, the parsed list is empty.
 */
using System.Text.Json.Serialization;

namespace Pelorin.LevelEditor.Old;

/// <summary>A level from before there were generators, boosters and special cells.</summary>
public sealed class LevelTemplateOld : ConfigItem
{
    public string ColumnData { get; set; } = "";

    public string AllowedBubbleTypes { get; set; } = "";

    public string BackgroundName { get; set; } = "";

    public string AllowedPowerups { get; set; } = "";

    /// <summary>
    /// Each access reads the text again, so keep the result when using it repeatedly. It is ignored
    /// in JSON because ColumnData already holds the same content.
    /// </summary>
    [JsonIgnore]
    public ColumnDataStructOld[] ColumnDataDeserialized => JsonText.Read<ColumnDataStructOld[]>(ColumnData) ?? [];

    [JsonIgnore]
    public List<BubbleTypeTurnOld> AllowedBubbleTypesDeserialized => JsonText.Read<List<BubbleTypeTurnOld>>(AllowedBubbleTypes) ?? [];

    [JsonIgnore]
    public List<BubbleTypeWithBoolOld> AllowedPowerupsDeserialized => JsonText.Read<List<BubbleTypeWithBoolOld>>(AllowedPowerups) ?? [];
}

/// <summary>
/// Equality compares the array by reference, not by its entries.
/// </summary>
public readonly record struct ColumnDataStructOld(int Column, ColumnDataOld[] ColumnData);

/// <summary>
/// The JSON names are fixed here, so renaming a property does not stop old levels from being read.
/// </summary>
public readonly record struct ColumnDataOld(
    [property: JsonPropertyName("column")] int Column,
    [property: JsonPropertyName("maxSpawns")] int MaxSpawns,
    [property: JsonPropertyName("startPosition")] int StartPosition,
    [property: JsonPropertyName("startSpawns")] BubbleTypes[] StartSpawns);

public readonly record struct BubbleTypeTurnOld(BubbleTypes Type, int Turn);

public readonly record struct BubbleTypeWithBoolOld(BubbleTypes BubbleType, bool Bool);
