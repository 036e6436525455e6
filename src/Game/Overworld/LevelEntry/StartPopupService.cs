/*
 * Opens the start popup for a level. The overload without a number picks an ordinary level and
 * hands it to the other one, which looks up its row and goals, clears the screen of other popups
 * and queues a StartPopup. Whether the level counts as special is read from the account, not
 * passed along.
 */
namespace Pelorin.Overworld;

/// <summary>The way into a level.</summary>
public sealed class StartPopupService : Component, IService
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static MainUIService MainInterface => ServiceManager.GetService<MainUIService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>Introduces the next level in order.</summary>
    public void ShowPopup()
    {
        // Data left from an event would otherwise make the next ordinary level open as a special
        // one.
        Account.ResetSpecialLevelData();
        // Level 1 stands in when the list of available levels is empty.
        ShowPopup(Account.GetAvailableLevels().FirstOrDefault(1));
    }

    /// <summary>Introduces a level of an event, if one was chosen before.</summary>
    public void ShowPopup(int levelId)
    {
        if (ServiceManager.GetService<ConfigWrapper>().GetObjectiveTemplateBasedOnLevelId(levelId) is not { } row)
        {
            Log.Error($"Level {levelId} has no objectives, so it can't be played.");
            // StartPopup does this when it opens, but no popup comes on this path, so the buttons
            // would otherwise not be released here.
            MainInterface.SetPlayButtonsInteractable(true);
            return;
        }

        MainInterface.MoveOutUI(topUI: true, bottomUI: false, moveSettings: false, sideMenu: true);
        Popups.CloseAllPopups();
        var goals = LevelRecords.Find(levelId) is (_, var known) ? known : [];
        // A special level goes by its type whatever the difficulty of its row; an ordinary
        // difficult one asks for "LevelStartPopupDifficult".
        var kind = Account.IsSpecialLevelDataInUse() ? Account.GetSpecialLevelData().Type.ToString() : row.Difficulty.ToString();
        Popups.EnqueuePopup<StartPopup, StartPopupData>(
            new() { LevelId = row.LevelId, Difficulty = row.Difficulty, ObjectiveDataFromConfig = goals },
            overrides: PopupOverrides.WithPrefabName("LevelStartPopup" + kind));
    }
}
