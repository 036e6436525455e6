/*
 * Answers every id with the same nine-column board and the same two objectives: Find builds a new
 * record at each call and only copies the id into it, while the array of objectives is shared by
 * all callers.
 */
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.BubbleMinigame;

/// <summary>A full board in three colours, until there are levels to choose from.</summary>
internal static class StandInLevels
{
    private static readonly ObjectiveDataForConfig[] objectives =
    [
        new(ObjectiveType.Bubble, ObjectiveJson.Write(new BubbleObjectiveWithCount(45, BubbleType.Normal, BubbleColor.Pink))),
        new(ObjectiveType.Highscore, "7000"),
    ];

    public static (LevelRecord Record, IReadOnlyList<ObjectiveDataForConfig> Objectives) Find(int id) => (FullBoard(id), objectives);

    private static LevelRecord FullBoard(int id) => new()
    {
        Id = id,
        Columns = [.. Enumerable.Range(0, 9).Select(column => new ColumnDataStruct(column, [FullColumn(column)]))],
        AllowedBubbleColors = [new(BubbleColor.Pink, 0), new(BubbleColor.LightBlue, 0), new(BubbleColor.Green, 0), new(BubbleColor.Yellow, 2)],
        AllowedPowerups =
        [
            new(BubbleType.Dynamite, true), new(BubbleType.CrossColorChanger, true),
            new(BubbleType.ColorBomb, true), new(BubbleType.ColorBang, true),
        ],
    };

    private static ColumnData FullColumn(int column)
    {
        // Even columns get 11 cells and odd ones 10, so columns 0 to 8 hold 5 × 11 + 4 × 10 = 95
        // pieces. The one count sets both MaxSpawns and the length of StartSpawns, which keeps the
        // two equal.
        var cells = column % 2 == 0 ? 11 : 10;
        return new()
        {
            Column = column,
            MaxSpawns = cells,
            StartSpawns = [.. Enumerable.Repeat(new BubbleTypeWithColor(BubbleColor.Random, BubbleType.Normal), cells)],
        };
    }
}
