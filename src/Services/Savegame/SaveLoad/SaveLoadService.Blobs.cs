namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Reads and writes single values.</summary>
public sealed partial class SaveLoadService
{
    // What the server may not have yet, and goes there with the next save.
    private HashSet<BlobId> changed = [];

    // Something is not in the file yet.
    private bool fileIsBehind;

    public int Premium
    {
        get => Store.Premium;
        set => Store.Premium = value;
    }

    /// <summary>Keeps the value for the next save.</summary>
    public void SetSaveData(string blobId, BlobType blobType, object data)
    {
        if (data is null)
        {
            throw NoData();
        }

        var id = ControlBlobId(blobId);
        Store.SetBlob(id, SavedValue.Of(data), blobType);
        changed.Add(new(blobType, id));
        fileIsBehind = true;
    }

    /// <summary>An empty text is no state.</summary>
    public void SetSerializedSaveData(string blobId, BlobType blobType, string text) =>
        SetSaveData(blobId, blobType, string.IsNullOrEmpty(text) ? throw NoData() : text);

    public bool BlobExists(string blobId, BlobType blobType) => Store.BlobExists(blobId, blobType);

    /// <summary>What is missing reads as the default of its type.</summary>
    public T? GetSavedData<T>(string blobId, BlobType blobType) =>
        Store.TryGetBlob(ControlBlobId(blobId), blobType) is { } value ? value.Read<T>() : default;

    /// <inheritdoc cref="SavedValue.Peek"/>
    public T? PeekSavedData<T>(string blobId, BlobType blobType) =>
        Store.TryGetBlob(ControlBlobId(blobId), blobType) is { } value ? value.Peek<T>() : default;

    public bool TryToGetSaveData<T>(string blobId, BlobType blobType, out T? instance)
    {
        instance = GetSavedData<T>(blobId, blobType);
        return instance is not null;
    }

    /// <summary>None unless the value is a text.</summary>
    public string? GetSerializedSaveData(string blobId, BlobType blobType) =>
        Store.TryGetBlob(ControlBlobId(blobId), blobType) is { IsText: true } value ? value.Read<string>() : null;

    /// <summary>Whether a savegame from another device could still win that knows nothing of the value: the server doesn't have it yet.</summary>
    public bool CanBeOverruled(string blobId, BlobType blobType)
    {
        var id = new BlobId(blobType, ControlBlobId(blobId));
        return Savegame.IsShared && (changed.Contains(id) || underWay.Exists(sent => sent.Contains(id)));
    }

    /// <summary>Gone from this machine with the next save.</summary>
    public bool RemoveSavedData(string blobId, BlobType blobType)
    {
        var isRemoved = Store.Remove(blobId, blobType);
        fileIsBehind |= isRemoved;
        return isRemoved;
    }

    /// <summary>The next save sends everything to the server.</summary>
    public void SetAllBlobsAsChanged() => changed =
    [
        .. Store.GetBlobs(BlobType.Blob).Keys.Select(id => new BlobId(BlobType.Blob, id)),
        .. Store.GetBlobs(BlobType.UserBlob).Keys.Select(id => new BlobId(BlobType.UserBlob, id)),
    ];

    private static InvalidDataException NoData()
    {
        Log.Error("data-parameter empty");
        return new InvalidDataException("data-parameter empty");
    }

    private static string ControlBlobId(string id) => id.Contains(' ') ? id.Replace(' ', '_').Trim() : id;
}
