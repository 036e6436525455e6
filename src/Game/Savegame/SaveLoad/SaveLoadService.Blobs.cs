namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Reads and writes single values.</summary>
public sealed partial class SaveLoadService
{
    /// <summary>Keeps the value for the next save.</summary>
    public void SetSaveData(string blobId, BlobType blobType, object data)
    {
        if (data is null or "")
        {
            Log.Error("data-parameter empty");
            throw new InvalidDataException("data-parameter empty");
        }

        store.SetBlob(ControlBlobId(blobId), SavedValue.Of(data), blobType);
    }

    public void SetSerializedSaveData(string blobId, BlobType blobType, string text) => SetSaveData(blobId, blobType, text);

    public bool BlobExists(string blobId, BlobType blobType) => store.BlobExists(blobId, blobType);

    /// <summary>What is missing reads as the default of its type.</summary>
    public T? GetSavedData<T>(string blobId, BlobType blobType) =>
        store.TryGetBlob(ControlBlobId(blobId), blobType) is { } value ? value.Read<T>() : default;

    public bool TryToGetSaveData<T>(string blobId, BlobType blobType, out T? instance)
    {
        instance = GetSavedData<T>(blobId, blobType);
        return instance is not null;
    }

    /// <summary>None unless the value is a text.</summary>
    public string? GetSerializedSaveData(string blobId, BlobType blobType) =>
        store.TryGetBlob(ControlBlobId(blobId), blobType) is { IsText: true } value ? value.Read<string>() : null;

    private static string ControlBlobId(string id) => id.Contains(' ') ? id.Replace(' ', '_').Trim() : id;
}
