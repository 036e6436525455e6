namespace Pelorin.Tests.Overworld;

/// <summary>A player who has won the levels that introduce the powerups, whatever the levels of the game teach.</summary>
internal static class TaughtPowerups
{
    private static readonly string[] Lessons = ["dynamite", "paintbucket", "colorbomb"];

    public static void Teach()
    {
        var sheets = StartedGame.Get<ConfigWrapper>();
        var steps = (IList<TutorialStepsTemplate>)sheets.GetAllTutorialStepsTemplates();
        var levels = sheets.GetAllLevelConfigs().Take(Lessons.Length).ToList();
        foreach (var (level, lesson) in levels.Zip(Lessons))
        {
            steps.Add(new() { Identifier = lesson });
            level.TutorialPopupConfigDeserialized = new(lesson, 1);
        }

        StartedGame.Get<PlayerAccountService>().SetFinishedLevels(levels.ConvertAll(level => level.Id));
    }
}
