/*
 * Brings the sheets into the form that LevelOrder and LevelCheck take, and turns the problems they
 * find into faults of rows. LevelOrder judges the levels together, by difficulty and by the levels
 * that treatments name; LevelCheck then judges each level with its objectives. RowNumbers must
 * have passed before, since levels are kept by Id.
 */
using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.SheetPacker.Checks;

/// <summary>All levels can be played, one after the other, and again when they are all won.</summary>
internal static class Levels
{
    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        // A lookup gives an empty list for a level without objectives, so its difficulty becomes
        // null. Of several rows for one level the first counts.
        var objectives = sheets.Of<ObjectivesTemplate>().ToLookup(row => row.Item.LevelId, row => row.Item);
        var levels = sheets.Of<LevelTemplate>().ToDictionary(row => row.Item.Id);
        var treated = sheets.Of<AnimalTreatmentTemplate>().SelectMany(row => row.Item.Steps.SelectMany(step => step)).ToHashSet();
        var difficulties = levels.Keys.ToDictionary(id => id, id => objectives[id].FirstOrDefault()?.Difficulty);
        foreach (var (level, problem) in LevelOrder.FindProblems(difficulties, treated))
        {
            // A problem without a level concerns the order as a whole and goes to the first row of
            // objectives.
            yield return level is { } id
                ? levels[id].Row.Fault(nameof(ConfigItem.Id), $"Level {id}: {problem}")
                : sheets.Of(typeof(ObjectivesTemplate))[0].Fault("", problem);
        }

        foreach (var (row, level) in levels.Values)
        {
            foreach (var problem in LevelCheck.FindProblems(RecordOf(level), objectives[level.Id].FirstOrDefault()?.ObjectiveData ?? []))
            {
                yield return row.Fault(nameof(level.ColumnData), $"Level {level.Id}: {problem}");
            }
        }
    }

    private static LevelRecord RecordOf(LevelTemplate level) => new()
    {
        Id = level.Id,
        Columns = level.ColumnDataDeserialized,
        AllowedBubbleColors = level.AllowedBubbleColorsDeserialized,
        AllowedPowerups = level.AllowedPowerupsDeserialized,
        AllowedBoosters = level.AllowedBoostersDeserialized,
        GeneratorConfigs = level.GeneratorConfigList,
        AdditionalBubbleConfigs = level.AdditionalBubbleConfigsDeserialized,
        TutorialPopupConfig = level.TutorialPopupConfigDeserialized,
    };
}
