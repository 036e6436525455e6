/*
 * Builds the full board that the tap and level benchmarks play on: nine columns with 11 and 10
 * cells in turn, 95 in all. Colours count up from Pink, so 3 allows Pink and the next two values.
 */
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.Benchmarks;

internal static class FullBoard
{
    /// <summary>A level whose cells all hold plain bubbles at the start.</summary>
    public static LevelRecord Of(int colors, params BubbleType[] powerups) => new()
    {
        Columns = [.. Enumerable.Range(0, 9).Select(column => new ColumnDataStruct(column, [FullColumn(column, column % 2 == 0 ? 11 : 10)]))],
        AllowedBubbleColors = [.. Enumerable.Range(0, colors).Select(color => new BubbleColorTurn(BubbleColor.Pink + color, 0))],
        AllowedPowerups = [.. powerups.Select(powerup => new BubbleTypeWithBool(powerup, true))],
    };

    /// <summary>
    /// As many spawns as cells, each asking for a random colour.
    /// </summary>
    private static ColumnData FullColumn(int column, int cells) => new()
    {
        Column = column,
        MaxSpawns = cells,
        StartSpawns = [.. Enumerable.Repeat(new BubbleTypeWithColor(BubbleColor.Random, BubbleType.Normal), cells)],
    };
}
