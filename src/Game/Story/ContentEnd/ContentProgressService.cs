namespace Pelorin.Manager;

/// <summary>Notices when everything is played, goes on with levels to replay, and opens what an update brings.</summary>
public sealed class ContentProgressService : Component, IService
{
    /// <summary>Raised with the tasks that an update has brought.</summary>
    public event Action<List<Task>>? OnNewCutscenesAvailable;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static ConfigWrapper Sheets => ServiceManager.GetService<ConfigWrapper>();

    private static int LastLevelId => Sheets.GetGameConstantTemplate().MaxLevelId;

    /// <summary>Of the levels that this version leads through, whichever was won last.</summary>
    private static int FarthestLevel => Account.GetFinishedLevels().Where(level => level <= LastLevelId).DefaultIfEmpty().Max();

    /// <summary>The player replays levels.</summary>
    public bool AllLevelsArePlayed() => Account.GetLastLevelPlayed();

    public bool AllCutscenesArePlayed() => Account.GetLastCutscenePlayed();

    public int GetNextRandomLevelId() =>
        ReplayLevels.DrawNext(Sheets.GetAllObjectiveTemplates(), Account.GetFinishedLevelsReservedPool(), Runtime.Random);

    internal void CheckForPopups()
    {
        RepeatUnreadNews();
        CheckForLastLevel();
        CheckForNewCutscenes();
        CheckForNewLevel();
    }

    internal void OnCutsceneEnded(int cutsceneId)
    {
        CheckForLastCutscene(cutsceneId);
        CheckForLastLevel();
        CheckForNewLevel();
    }

    /// <summary>The game was closed before the player had read of it.</summary>
    private static void RepeatUnreadNews()
    {
        if (!CmdListService.CutsceneIsRunning && !ServiceManager.GetService<PLPopupService>().IsOpenOrPending<ContentFinishedPopup>())
        {
            Account.GetUnreadContentNews().ForEach(EnqueuePopup);
        }
    }

    /// <summary>Asked until it was answered, since a player without a level could never play again.</summary>
    private void CheckForLastLevel()
    {
        if (HasNothingToPlay() && !CmdListService.CutsceneIsRunning && FarthestLevel >= LastLevelId)
        {
            Account.SetLastLevelPlayed(true);
            Account.SetAvailableLevels([GetNextRandomLevelId()]);
            ShowContentFinishedPopup(ContentProgressType.LastLevel);
        }
    }

    private void CheckForNewLevel()
    {
        if ((AllLevelsArePlayed() || HasNothingToPlay()) && !CmdListService.CutsceneIsRunning && FarthestLevel < LastLevelId)
        {
            Account.SetLastLevelPlayed(false);
            Account.SetAvailableLevels([FarthestLevel + 1]);
            ShowContentFinishedPopup(ContentProgressType.NewLevel);
        }
    }

    private void CheckForLastCutscene(int cutsceneId)
    {
        if (cutsceneId == Sheets.GetGameConstantTemplate().MaxCutsceneId)
        {
            Account.SetLastCutscenePlayed(true);
            ShowContentFinishedPopup(ContentProgressType.LastCutscene);
        }
    }

    /// <summary>Where several tasks were on offer at the end, any of them may lead on. One that an update has taken out is on offer no more.</summary>
    private void CheckForNewCutscenes()
    {
        var (finished, available) = (Account.GetFinishedCutscenes(), Account.GetAvailableCutscenes());
        var rows = Sheets.GetAllCutsceneConfigs();
        if (!AllCutscenesArePlayed() && rows.Any(row => available.Contains(row.Id)))
        {
            return;
        }

        var unlocked = rows.WhereReadable(row => finished.Contains(row.Id) && row.UnlockIds.Count > 0)
            .SelectMany(row => row.UnlockIds)
            .Intersect(rows.Select(row => row.Id))
            .Except([.. finished, .. available])
            .ToList();
        if (unlocked.Count > 0)
        {
            Account.SetAvailableCutscenes([.. available, .. unlocked]);
            Account.SetLastCutscenePlayed(false);
            var tasks = ServiceManager.GetService<TaskService>();
            tasks.CreateTasks(CutsceneAccount.NoCutscene);
            OnNewCutscenesAvailable?.Invoke(unlocked.Select(tasks.CreateTaskFromId).OfType<Task>().ToList());
        }
    }

    /// <summary>The next level may also be one that only another version of the game has.</summary>
    private static bool HasNothingToPlay() => !Account.FirstStart()
        && (Account.GetAvailableLevels() is not [var next, ..] || Sheets.GetObjectiveTemplateBasedOnLevelId(next) == null);

    private static void ShowContentFinishedPopup(ContentProgressType type)
    {
        Account.SetUnreadContentNews([.. Account.GetUnreadContentNews().Union([type])]);
        EnqueuePopup(type);
    }

    private static void EnqueuePopup(ContentProgressType type) =>
        ServiceManager.GetService<PLPopupService>().EnqueuePopup<ContentFinishedPopup, ContentFinishedPopupData>(
            new(type), overrides: PopupOverrides.WithPrefabName($"{type}Popup"));
}
