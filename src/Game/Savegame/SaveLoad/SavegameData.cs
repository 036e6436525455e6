/*
 * Keeps saved values in memory in two separate dictionaries, so the same id can exist once in each
 * kind. Every access by kind goes through Of, which picks the dictionary; loading swaps the
 * contents but keeps the dictionaries themselves.
 */
namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Everything that is saved, by kind and id.</summary>
public class SavegameData
{
    private readonly Dictionary<string, SavedValue> blobs = [];
    private readonly Dictionary<string, SavedValue> userBlobs = [];

    public virtual bool CanSave => true;

    /// <summary>
    /// The live dictionary, not a copy: later changes show in it.
    /// </summary>
    public IReadOnlyDictionary<string, SavedValue> GetBlobs(BlobType type) => Of(type);

    public void LoadBlobs(IEnumerable<KeyValuePair<string, SavedValue>> loaded, IEnumerable<KeyValuePair<string, SavedValue>> loadedUser)
    {
        Replace(blobs, loaded);
        Replace(userBlobs, loadedUser);
    }

    public void SetBlob(string key, SavedValue data, BlobType type) => Of(type)[key] = data;

    public SavedValue? TryGetBlob(string key, BlobType type) => Of(type).GetValueOrDefault(key);

    public bool BlobExists(string key, BlobType type) => Of(type).ContainsKey(key);

    private Dictionary<string, SavedValue> Of(BlobType type) => type switch
    {
        BlobType.Blob => blobs,
        BlobType.UserBlob => userBlobs,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, "BlobType not found"),
    };

    private static void Replace(Dictionary<string, SavedValue> target, IEnumerable<KeyValuePair<string, SavedValue>> loaded)
    {
        // Copied before the clearing, as the source may be the very dictionary that GetBlobs
        // handed out and would then be emptied too.
        var values = loaded.ToList();
        target.Clear();
        foreach (var (id, value) in values)
        {
            // Of two entries with the same id the later one wins.
            target[id] = value;
        }
    }
}
