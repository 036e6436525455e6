namespace Pelorin;

/// <summary>Lets developers' tools play single levels and cutscenes without a trace in the savegame.</summary>
public sealed partial class PlayerAccountService
{
    private Dictionary<string, string>? customSaveFile;
    private bool dontSave;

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
                RestoreProgress?.Invoke();
                RestoreProgress = null;
            }
        }
    }

    /// <summary>Brings back what a tool has changed, once <see cref="DontSave"/> is switched off.</summary>
    internal Action? RestoreProgress { get; set; }

    /// <summary>Plays as soon as the clinic is there.</summary>
    public Miscellaneous.Task? TaskForTestingPurpose { get; set; }

    /// <param name="saveFile">JSON by the id of the value. What it lacks is read from the player's savegame.</param>
    public void SetCustomSaveFile(Dictionary<string, string> saveFile)
    {
        customSaveFile = saveFile;
        DontSave = true;
    }

    private bool TryGetCustom<T>(string blobId, out T? value)
    {
        var json = customSaveFile?.GetValueOrDefault(blobId);
        value = json is null ? default : JsonText.Read<T>(json);
        return json is not null;
    }
}
