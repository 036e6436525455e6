using System.Text.Json;

namespace Pelorin;

/// <summary>Reads and writes single saved values.</summary>
public sealed partial class PlayerAccountService
{
    /// <param name="setterMethod">Stores the default at the first read, for values that later ones build on.</param>
    internal T GenericGet<T>(string blobId, T defaultValue, Action<T>? setterMethod = null)
    {
        if (TryGetCustom<T>(blobId, out var custom))
        {
            return custom ?? defaultValue;
        }

        if (Saved.BlobExists(blobId, BlobType.Blob) && TryReadSaved<T>(blobId, out var saved))
        {
            return saved ?? defaultValue;
        }

        setterMethod?.Invoke(defaultValue);
        return defaultValue;
    }

    /// <summary>For what is read often and large. The value is shared by all who ask: copy what you keep or change.</summary>
    internal T? GenericPeek<T>(string blobId) where T : class =>
        TryGetCustom<T>(blobId, out var value) || TryReadSaved(blobId, out value, onlyLook: true) ? value : null;

    /// <param name="onlyLook">The value is shared by all who ask.</param>
    private static bool TryReadSaved<T>(string blobId, out T? value, bool onlyLook = false)
    {
        try
        {
            value = onlyLook ? Saved.PeekSavedData<T>(blobId, BlobType.Blob) : Saved.GetSavedData<T>(blobId, BlobType.Blob);
            return true;
        }
        catch (JsonException exception)
        {
            Log.Error($"The saved \"{blobId}\" can't be read: {exception.Message}");
            value = default;
            return false;
        }
    }

    /// <param name="save">False leaves it to the next save, whoever asks for that.</param>
    internal void GenericSet<T>(string blobId, T newValue, bool save)
        where T : notnull
    {
        Saved.SetSaveData(blobId, BlobType.Blob, newValue);
        if (save)
        {
            Save();
        }
    }
}
