namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>What stands in the savegame file of this machine.</summary>
public sealed class LocalSaveData
{
    public Dictionary<string, SavedValue> Blobs { get; set; } = [];

    public Dictionary<string, SavedValue> UserBlobs { get; set; } = [];

    public DateTime SaveDate { get; set; }

    /// <summary>What the server has not confirmed. Files of older versions don't say.</summary>
    public HashSet<BlobId> Unsent { get; set; } = [];

    internal bool IsEmpty => Blobs.Count + UserBlobs.Count == 0;
}
