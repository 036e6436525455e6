namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Two savegames that differ: whoever is asked calls one of the two actions.</summary>
public sealed record ChooseSaveData(
    DateTime LocalSaveDate,
    Action LoadLocalAction,
    IReadOnlyDictionary<string, SavedValue> LocalBlobs,
    DateTime CloudSaveDate,
    Action LoadCloudAction,
    IReadOnlyDictionary<string, SavedValue> CloudBlobs);
