namespace Pelorin;

/// <summary>
/// The first text of each kind takes longer to read than a picture may. So some are read on another thread while the game
/// starts, before somebody watches.
/// </summary>
internal static class Practice
{
    private const int Rows = 10;

    /// <summary>Levels and cutscenes, as soon as their sheets are there.</summary>
    public static void Begin(IInitializeableService ready)
    {
        if (ready is ConfigWrapper)
        {
            var (levels, goals) = (LastRows<LevelTemplate>(), LastRows<ObjectivesTemplate>());
            System.Threading.Tasks.Task.Run(() => Read(levels, goals));
        }
    }

    private static void Read(List<LevelTemplate> levels, List<ObjectivesTemplate> goals)
    {
        goals.ForEach(row => _ = row.ObjectiveData);
        levels.ForEach(row => LevelCheck.FindProblems(LevelRecords.Read(row), []));
        CommandCatalogue.Practise();
    }

    private static List<T> LastRows<T>() where T : ConfigItem => [.. Config.GetSheet<T>()?.ConfigItems.TakeLast(Rows) ?? []];
}
