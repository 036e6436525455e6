using System.Text.Json;
using Vostrel.Services.Savegame.Submodules.SaveLoad;

namespace Pelorin;

/// <summary>Reads and writes single saved values.</summary>
public sealed partial class PlayerAccountService
{
    /// <param name="setterMethod">Stores the default at the first read, for values that later ones build on.</param>
    private T GenericGet<T>(string blobId, T defaultValue, Action<T>? setterMethod = null)
    {
        if (TryGetCustom<T>(blobId, out var custom))
        {
            return custom ?? defaultValue;
        }

        if (Saved.BlobExists(blobId, BlobType.Blob))
        {
            return ReadSaved(blobId, defaultValue);
        }

        setterMethod?.Invoke(defaultValue);
        return defaultValue;
    }

    /// <param name="onlyLook">The value is shared by all who ask.</param>
    private static T ReadSaved<T>(string blobId, T defaultValue, bool onlyLook = false)
    {
        try
        {
            return (onlyLook ? Saved.PeekSavedData<T>(blobId, BlobType.Blob) : Saved.GetSavedData<T>(blobId, BlobType.Blob)) ?? defaultValue;
        }
        catch (JsonException exception)
        {
            Log.Error($"The saved \"{blobId}\" can't be read: {exception.Message}");
            return defaultValue;
        }
    }

    /// <param name="save">False leaves it to the next save, whoever asks for that.</param>
    private void GenericSet<T>(string blobId, T newValue, bool save)
        where T : notnull
    {
        Saved.SetSaveData(blobId, BlobType.Blob, newValue);
        if (save)
        {
            Save();
        }
    }
}
