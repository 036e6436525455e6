using System.Text.Json;

namespace Pelorin.BubbleMinigame;

/// <summary>Reads levels from the config sheets. Those come from outside, so nothing is taken on trust.</summary>
internal static class LevelRecords
{
    /// <summary>Stands in for a level that can't be played, so that the scene is whole until the player has left it.</summary>
    public static readonly LevelRecord Nothing = new()
    {
        Id = -1,
        Columns = [.. Enumerable.Range(0, 9).Select(column => new ColumnDataStruct(column, []))],
        AllowedBubbleColors = [new(BubbleColor.Pink, 0)],
    };

    /// <summary>None, with an error line that says why, if there is no such level or it can't be played.</summary>
    public static (LevelRecord, IReadOnlyList<ObjectiveDataForConfig>)? Find(int id)
    {
        var config = ServiceManager.GetService<ConfigWrapper>();
        if (config.GetConfig<LevelTemplate>(ConfigIds.LevelTemplate, id) is { } row)
        {
            return Read(row, config.GetObjectiveTemplateBasedOnLevelId(id));
        }

        Log.Error($"There is no level {id}.");
        return null;
    }

    public static (LevelRecord, IReadOnlyList<ObjectiveDataForConfig>)? Read(LevelTemplate row, ObjectivesTemplate? goals)
    {
        try
        {
            var record = Read(row);
            var objectives = goals?.ObjectiveData ?? [];
            var problems = LevelCheck.FindProblems(record, objectives);
            var canBePlayed = !problems.Any(problem => problem.PreventsPlay);
            if (problems.Count > 0)
            {
                Log.Error($"Level {row.Id} {(canBePlayed ? "is flawed" : "can't be played")}: {string.Join(" ", problems)}");
            }

            if (canBePlayed)
            {
                return (record, objectives);
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"Level {row.Id} can't be read: {exception.Message}");
        }

        return null;
    }

    /// <summary>As it stands there, sound or not.</summary>
    public static LevelRecord Read(LevelTemplate row) => new()
    {
        Id = row.Id,
        Name = row.Name ?? "",
        BackgroundName = row.BackgroundName,
        Columns = row.ColumnDataDeserialized,
        AllowedBubbleColors = row.AllowedBubbleColorsDeserialized,
        AllowedPowerups = row.AllowedPowerupsDeserialized,
        AllowedBoosters = row.AllowedBoostersDeserialized,
        GeneratorConfigs = row.GeneratorConfigList,
        AdditionalBubbleConfigs = row.AdditionalBubbleConfigsDeserialized,
        TutorialPopupConfig = row.TutorialPopupConfigDeserialized,
    };
}
