namespace Pelorin;

/// <summary>Puts the player where a tool needs them.</summary>
public static class ToolAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>Begins with the player's own savegame, whatever other tools have done to their copies, and changes only a new one.</summary>
        public void PrepareForTool()
        {
            ServiceManager.GetService<SaveLoadService>().BeginRehearsalAnew();
            account.SetAllTutorialStuffAsFinished(dontSaveTutorial: true, setFinishedLevelsAndCutscenes: true);
            account.SetStartedCutscene(CutsceneAccount.NoCutscene); // The player's own would play in place of another.
        }

        /// <summary>No intro and no tutorial gets in the way of what a tool wants to show.</summary>
        public void SetAllTutorialStuffAsFinished(bool dontSaveTutorial, bool setFinishedLevelsAndCutscenes)
        {
            if (dontSaveTutorial)
            {
                account.DontSave = true;
            }

            account.SetFirstVideoPlayed(true);
            account.SetSecondVideoPlayed(true);
            account.SetFinishedTutorialParts([1, 2, 3, 4]);
            if (setFinishedLevelsAndCutscenes)
            {
                account.SetFinishedLevels([0]);
                account.SetFinishedCutscenes([0]);
            }
        }

        /// <summary>What a tool does to the player's own savegame, also while it plays on a copy.</summary>
        public void ChangeForGood(Action change)
        {
            var wasRehearsing = account.DontSave;
            account.DontSave = false;
            account.SaveTogether(change);
            account.DontSave = wasRehearsing;
        }
    }
}
