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
            .Where(level => won.Contains(level.Id))
            .Select(level => level.TutorialPopupConfigDeserialized.Identifier)
            .Where(lesson => lesson != null && lessons.Contains(lesson))
            .ToHashSet();
        return Enum.GetValues<StartPopupPowerupType>().Where(type => learned.Contains(NameOf(type))).ToHashSet();
    }

    private static string NameOf(StartPopupPowerupType type) => type switch
    {
        StartPopupPowerupType.Dynamite => "dynamite",
        StartPopupPowerupType.CrossColorChangerAndColorBomb => "paintbucket",
        _ => "colorbomb",
    };
}
