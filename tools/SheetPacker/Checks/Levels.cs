using Pelorin.BubbleMinigame.Rules;

namespace Pelorin.SheetPacker.Checks;

/// <summary>All levels can be played, one after the other, and again when they are all won.</summary>
internal static class Levels
{
    /// <summary>Levels from here on are those that players get who have won all others.</summary>
    private const int FirstReplay = 100000;

    public static IEnumerable<Fault> FindFaults(Sheets sheets)
    {
        var objectives = sheets.Of<ObjectivesTemplate>().ToLookup(row => row.Item.LevelId, row => row.Item);
        var last = sheets.Of<GameConstantTemplate>().First().Item.MaxLevelId;
        var treated = sheets.Of<AnimalTreatmentTemplate>().SelectMany(row => row.Item.Steps.SelectMany(step => step)).ToHashSet();
        foreach (var (row, level) in sheets.Of<LevelTemplate>())
        {
            if (level.Id > last && level.Id < FirstReplay && !treated.Contains(level.Id))
            {
                yield return row.Fault(nameof(level.Id), $"There is no level {last + 1} that would lead here.");
            }

            if (objectives[level.Id].FirstOrDefault() is not { } goals)
            {
                yield return row.Fault(nameof(level.Id), $"Nothing says how level {level.Id} is won.");
            }
            else
            {
                foreach (var problem in LevelCheck.FindProblems(RecordOf(level), goals.ObjectiveData))
                {
                    yield return row.Fault(nameof(level.ColumnData), $"Level {level.Id}: {problem}");
                }
            }
        }

        foreach (var difficulty in Enum.GetValues<DifficultyEnum>())
        {
            if (!sheets.Of<ObjectivesTemplate>().Any(row => row.Item.LevelId >= FirstReplay && row.Item.Difficulty == difficulty))
            {
                yield return sheets.Of(typeof(ObjectivesTemplate))[0].Fault("", $"From {FirstReplay} on there must be a level that is {difficulty}.");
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
