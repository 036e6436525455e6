/*
 * Puts states into the savegame: a player data text becomes a UserBlob, the others a Blob. KindOf
 * makes that choice for reading and writing alike, so a text is found where it was put. Flush
 * saves the file and then starts the upload.
 */
namespace Vostrel.Services.Serialization;

/// <summary>Stores states with the savegame.</summary>
internal sealed class SavegameServerDataProcessor(SaveLoadService savegame) : ISaveDataProcessor
{
    public string? LoadSaveData(string key, bool isPlayerData) => savegame.GetSerializedSaveData(key, KindOf(isPlayerData));

    public void WriteSaveData(string key, string content, bool isPlayerData) =>
        savegame.SetSerializedSaveData(key, KindOf(isPlayerData), content);

    public bool DeleteSaveData(string key) =>
        savegame.RemoveSavedData(key, BlobType.Blob) || savegame.RemoveSavedData(key, BlobType.UserBlob);

    public bool DeleteAllData()
    {
        savegame.ClearAllSaveData();
        return true;
    }

    public void Flush() => savegame.Save();

    private static BlobType KindOf(bool isPlayerData) => isPlayerData ? BlobType.UserBlob : BlobType.Blob;
}
