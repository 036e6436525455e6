using Vostrel.Services.Savegame.Submodules.SaveLoad;

namespace Pelorin;

/// <summary>Reads and writes single saved values.</summary>
public sealed partial class PlayerAccountService
{
    /// <param name="setterMethod">Stores the default at the first read, for values that later ones build on.</param>
    private static T GenericGet<T>(string blobId, T defaultValue, Action<T>? setterMethod = null)
    {
        var saved = ServiceManager.GetService<SaveLoadService>();
        if (saved.BlobExists(blobId, BlobType.Blob))
        {
            return saved.GetSavedData<T>(blobId, BlobType.Blob) ?? defaultValue;
        }

        setterMethod?.Invoke(defaultValue);
        return defaultValue;
    }

    /// <param name="save">False leaves it to the next save, whoever asks for that.</param>
    private void GenericSet<T>(string blobId, T newValue, bool save)
        where T : notnull
    {
        ServiceManager.GetService<SaveLoadService>().SetSaveData(blobId, BlobType.Blob, newValue);
        if (save)
        {
            Save();
        }
    }
}
