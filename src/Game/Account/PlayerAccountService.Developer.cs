namespace Pelorin;

/// <summary>Lets developers' tools play single levels and cutscenes without a trace in the savegame.</summary>
public sealed partial class PlayerAccountService
{
    private Dictionary<string, string>? customSaveFile;
    private bool dontSave;
    private Action? restoreProgress;

    /// <summary>While it is on, the account saves nothing. Switching it off brings back the progress from before.</summary>
    public bool DontSave
    {
        get => dontSave;
        set
        {
            dontSave = value;
            if (!value)
            {
                CustomLevel.Current.Clear();
                restoreProgress?.Invoke();
                restoreProgress = null;
            }
        }
    }

    /// <summary>Plays as soon as the clinic is there.</summary>
    public Miscellaneous.Task? TaskForTestingPurpose { get; set; }

    /// <param name="saveFile">JSON by the id of the value. What it lacks is read from the player's savegame.</param>
    public void SetCustomSaveFile(Dictionary<string, string> saveFile)
    {
        customSaveFile = saveFile;
        DontSave = true;
    }

    /// <summary>No intro and no tutorial gets in the way of what a tool wants to show.</summary>
    public void SetAllTutorialStuffAsFinished(bool dontSaveTutorial, bool setFinishedLevelsAndCutscenes)
    {
        DontSave = dontSaveTutorial;
        RememberProgress();
        SetFirstVideoPlayed(true);
        SetSecondVideoPlayed(true);
        SetFinishedTutorialParts([1, 2, 3, 4]);
        if (setFinishedLevelsAndCutscenes)
        {
            SetFinishedLevels([0]);
            SetFinishedCutscenes([0]);
        }
    }

    private void RememberProgress()
    {
        var firstVideo = GetFirstVideoPlayed();
        var secondVideo = GetSecondVideoPlayed();
        var tutorialParts = GetFinishedTutorialParts();
        var availableLevels = GetAvailableLevels();
        var finishedLevels = GetFinishedLevels();
        var availableCutscenes = GetAvailableCutscenes();
        var finishedCutscenes = GetFinishedCutscenes();
        restoreProgress = () =>
        {
            SetFirstVideoPlayed(firstVideo);
            SetSecondVideoPlayed(secondVideo);
            SetFinishedTutorialParts(tutorialParts);
            SetAvailableLevels(availableLevels);
            SetFinishedLevels(finishedLevels);
            SetAvailableCutscenes(availableCutscenes);
            SetFinishedCutscenes(finishedCutscenes);
        };
    }

    private bool TryGetCustom<T>(string blobId, out T? value)
    {
        var json = customSaveFile?.GetValueOrDefault(blobId);
        value = json is null ? default : JsonText.Read<T>(json);
        return json is not null;
    }
}
