/*
 * Holds one level as data that is set only on creation, with lists that start out empty, so that a
 * level without generators or boosters can be queried without null checks.
 */
namespace Pelorin.BubbleMinigame.Rules;

/// <summary>A level as it is written down: one row of the sheet "Level" with its texts read.</summary>
public sealed record LevelRecord
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string BackgroundName { get; init; } = "Standard";
    public IReadOnlyList<ColumnDataStruct> Columns { get; init; } = [];
    public IReadOnlyList<BubbleColorTurn> AllowedBubbleColors { get; init; } = [];
    public IReadOnlyList<BubbleTypeWithBool> AllowedPowerups { get; init; } = [];
    public IReadOnlyList<BoosterTypeWithBool> AllowedBoosters { get; init; } = [];
    public IReadOnlyList<GeneratorConfigStruct> GeneratorConfigs { get; init; } = [];
    public IReadOnlyList<BubblePositionWithConfig> AdditionalBubbleConfigs { get; init; } = [];
    public TutorialPopupConfig TutorialPopupConfig { get; init; }

    /// <summary>
    /// Flattens the columns in their order, for callers to whom the column of a segment does not
    /// matter.
    /// </summary>
    public IEnumerable<ColumnData> Segments => Columns.SelectMany(column => column.ColumnData);
}
