using System.Text.Json.Serialization;

namespace Pelorin.BubbleMinigame.Rules;

/// <summary>An unbroken run of cells in one column, with what stands on them at the start, from the top down.</summary>
public sealed class ColumnData
{
    [JsonPropertyName("column")]
    public int Column { get; set; }

    [JsonPropertyName("maxSpawns")]
    public int MaxSpawns { get; set; }

    /// <summary>How many rows below the top of the column the run begins.</summary>
    [JsonPropertyName("startPosition")]
    public int StartPosition { get; set; }

    [JsonPropertyName("startSpawns")]
    public BubbleTypeWithColor[] StartSpawns { get; set; } = [];

    [JsonPropertyName("startSpecialCellDatas")]
    public SpecialCellData[]? StoredSpecialCellDatas { get; set; }

    /// <summary>The special cells under the run. Records may leave them out or their list empty; then no cell is special.</summary>
    [JsonIgnore]
    public SpecialCellData[] StarSpecialCellData =>
        StoredSpecialCellDatas is { Length: > 0 } stored ? stored : StoredSpecialCellDatas = new SpecialCellData[StartSpawns.Length];

    /// <summary>The row above the run.</summary>
    [JsonIgnore]
    public int HighestRowValueThatThisColumnCanSpawn => 10 - (Column + 1) / 2 - StartPosition;

    /// <summary>The lowest row of the run.</summary>
    [JsonIgnore]
    public int LowestRowValueThatThisColumnCanSpawn => HighestRowValueThatThisColumnCanSpawn - MaxSpawns;

    public BubblePosition PositionOf(int indexFromTop) =>
        new(Column, HighestRowValueThatThisColumnCanSpawn - 1 - indexFromTop);
}
