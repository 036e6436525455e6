namespace Pelorin;

/// <summary>Puts the player where a tool needs them.</summary>
public static class ToolAccount
{
    extension(PlayerAccountService account)
    {
        /// <summary>No intro and no tutorial gets in the way of what a tool wants to show.</summary>
        public void SetAllTutorialStuffAsFinished(bool dontSaveTutorial, bool setFinishedLevelsAndCutscenes)
        {
            account.DontSave = dontSaveTutorial;
            account.RememberProgress();
            account.SetFirstVideoPlayed(true);
            account.SetSecondVideoPlayed(true);
            account.SetFinishedTutorialParts([1, 2, 3, 4]);
            if (setFinishedLevelsAndCutscenes)
            {
                account.SetFinishedLevels([0]);
                account.SetFinishedCutscenes([0]);
            }
        }

        private void RememberProgress()
        {
            var firstVideo = account.GetFirstVideoPlayed();
            var secondVideo = account.GetSecondVideoPlayed();
            var tutorialParts = account.GetFinishedTutorialParts();
            var availableLevels = account.GetAvailableLevels();
            var finishedLevels = account.GetFinishedLevels();
            var availableCutscenes = account.GetAvailableCutscenes();
            var finishedCutscenes = account.GetFinishedCutscenes();
            account.RestoreProgress = () =>
            {
                account.SetFirstVideoPlayed(firstVideo);
                account.SetSecondVideoPlayed(secondVideo);
                account.SetFinishedTutorialParts(tutorialParts);
                account.SetAvailableLevels(availableLevels);
                account.SetFinishedLevels(finishedLevels);
                account.SetAvailableCutscenes(availableCutscenes);
                account.SetFinishedCutscenes(finishedCutscenes);
            };
        }
    }
}
