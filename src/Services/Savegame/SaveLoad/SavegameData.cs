/*
 * Holds the saved values in memory, in one dictionary for each BlobType, so the same key can stand
 * in both without a clash. Each access goes through Of, which picks the dictionary and throws for
 * an unknown type.
 */
namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Everything that is saved, by kind and id, and whose it is.</summary>
public class SavegameData
{
    private Dictionary<string, SavedValue> blobs = [];
    private Dictionary<string, SavedValue> userBlobs = [];

    public virtual bool CanSave => true;

    public virtual string? Sgid { get; set; }

    public virtual string? SupportKey { get; set; }

    public virtual string? SignKey { get; set; }

    public virtual string? PaymentId { get; set; }

    public virtual string? DeviceId { get; set; }

    public int Premium { get; set; }

    /// <summary>
    /// A live view, not a copy: later calls of SetBlob and Remove show in it, but after LoadBlobs
    /// it still shows the old values.
    /// </summary>
    public IReadOnlyDictionary<string, SavedValue> GetBlobs(BlobType type) => Of(type);

    public virtual void LoadBlobs(Dictionary<string, SavedValue> newBlobs, Dictionary<string, SavedValue> newUserBlobs)
    {
        // Copied, so that the caller's dictionaries and these don't change each other.
        blobs = new(newBlobs);
        userBlobs = new(newUserBlobs);
    }

    public void SetBlob(string key, SavedValue data, BlobType type) => Of(type)[key] = data;

    public SavedValue? TryGetBlob(string key, BlobType type) => Of(type).GetValueOrDefault(key);

    public bool BlobExists(string key, BlobType type) => Of(type).ContainsKey(key);

    public bool Remove(string key, BlobType type) => Of(type).Remove(key);

    private Dictionary<string, SavedValue> Of(BlobType type) => type switch
    {
        BlobType.Blob => blobs,
        BlobType.UserBlob => userBlobs,
        _ => throw new ArgumentOutOfRangeException("blobType", type, "BlobType not found"),
    };
}
