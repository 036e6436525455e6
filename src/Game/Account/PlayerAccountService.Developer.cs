namespace Pelorin;

/// <summary>Lets developers' tools play single levels and cutscenes without a trace in the savegame.</summary>
public sealed partial class PlayerAccountService
{
    private Dictionary<string, string>? customSaveFile;

    /// <summary>
    /// While it is on, all that happens does so to a copy of the savegame. Switching it off brings back the player's own, and
    /// with it the player's own levels.
    /// </summary>
    public bool DontSave
    {
        get => Saved.IsRehearsing;
        set
        {
            if (value)
            {
                Saved.BeginRehearsal();
                return;
            }

            CustomLevel.Current.Clear();
            customSaveFile = null;
            Saved.EndRehearsal();
        }
    }

    /// <summary>Plays as soon as the clinic is there.</summary>
    public Task? TaskForTestingPurpose { get; set; }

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
