/*
 * Matches the lessons shown by won levels against the known tutorial steps, then maps each powerup
 * to its lesson name through NameOf to tell which ones have been learned.
 */
namespace Pelorin.UI;

/// <summary>A powerup can be taken along once the player has won the level that introduced it.</summary>
internal static class StartPowerupLessons
{
    private static ConfigWrapper Sheets => ServiceManager.GetService<ConfigWrapper>();

    public static IReadOnlySet<StartPopupPowerupType> FindLearned()
    {
        var lessons = Sheets.GetAllTutorialStepsTemplates().Select(lesson => lesson.Identifier).ToHashSet();
        var won = ServiceManager.GetService<PlayerAccountService>().GetFinishedLevels().ToHashSet();
        var learned = Sheets.GetAllLevelConfigs()
            .WhereReadable(level => won.Contains(level.Id) && lessons.Contains(level.TutorialPopupConfigDeserialized.Identifier ?? ""))
            .Select(level => level.TutorialPopupConfigDeserialized.Identifier)
            .ToHashSet();
        return Enum.GetValues<StartPopupPowerupType>().Where(type => learned.Contains(NameOf(type))).ToHashSet();
    }

    /// <summary>
    /// The names must equal the tutorial identifiers in the level configs. ColorBang has no arm of
    /// its own, so a newly added kind would also count as "colorbomb" until it gets one.
    /// </summary>
    private static string NameOf(StartPopupPowerupType type) => type switch
    {
        StartPopupPowerupType.Dynamite => "dynamite",
        StartPopupPowerupType.CrossColorChangerAndColorBomb => "paintbucket",
        _ => "colorbomb",
    };
}
