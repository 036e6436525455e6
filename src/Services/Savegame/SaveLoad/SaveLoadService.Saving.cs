using System.Globalization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Writes the savegame file, and sends what has changed to the server.</summary>
public sealed partial class SaveLoadService
{
    private const string LastSaveKey = "LastSave";

    // Sent, and not answered yet: one set for each upload.
    private readonly List<HashSet<BlobId>> underWay = [];

    private bool savingAllowed = true;

    public event Action? EventSaving;

    public event Action? EventLocalSaveSuccess;

    public event Action<string>? EventLocalSaveFailed;

    public event Action? EventCloudSaveSuccess;

    /// <summary>What was sent goes out again with the next save.</summary>
    public event Action<ErrorResponseData?>? EventCloudSaveFailed;

    /// <summary>Nothing was ever saved on this machine.</summary>
    public bool FirstStart => !Runtime.Current.Platform.Preferences.Has(LastSaveKey);

    /// <summary>Handled, but the server may forget them only once their effect is saved.</summary>
    public List<Notification> NotificationsMarkDeliverOnNextSave { get; } = [];

    /// <summary>Whether saving does anything: not while the support works on another player's savegame.</summary>
    public bool CanSave => savingAllowed && Store.CanSave;

    /// <param name="toDisk">What changes now must outlive a power cut from now on.</param>
    /// <returns>Whether everything is in the file.</returns>
    public bool Save(bool toDisk = false)
    {
        if (!CanSave)
        {
            return false;
        }

        EventSaving?.Invoke();
        SaveLocal(toDisk);
        SaveCloud();
        if (!fileIsBehind)
        {
            NotificationsMarkDeliverOnNextSave.ForEach(notification => notification.MarkAsDeliver());
            NotificationsMarkDeliverOnNextSave.Clear();
        }

        return !fileIsBehind;
    }

    private void SaveLocal(bool toDisk)
    {
        if (!fileIsBehind)
        {
            return;
        }

        var unsent = changed.Union(underWay.SelectMany(sent => sent));
        fileIsBehind = !file.Write(Store.GetBlobs(BlobType.Blob), Store.GetBlobs(BlobType.UserBlob), unsent, toDisk);
        if (fileIsBehind)
        {
            EventLocalSaveFailed?.Invoke("The savegame could not be written.");
            return;
        }

        RememberSave();
        EventLocalSaveSuccess?.Invoke();
    }

    /// <summary>What counts is that there was one, so only the first is worth a write of its own.</summary>
    private void RememberSave()
    {
        var isFirst = FirstStart;
        var preferences = Runtime.Current.Platform.Preferences;
        preferences.SetText(LastSaveKey, SavegameService.MachineTime.ToString(CultureInfo.CurrentCulture));
        if (isFirst)
        {
            preferences.Flush();
        }
    }

    private void SaveCloud()
    {
        if (!Savegame.UserCreated || changed.Count == 0)
        {
            return;
        }

        var sent = changed;
        changed = [];
        underWay.Add(sent);
        var data = new SaveRequestData
        {
            SgId = Store.Sgid,
            DeviceId = Store.DeviceId,
            Blobs = Collect(sent, BlobType.Blob),
            UserBlobs = Collect(sent, BlobType.UserBlob),

            // A later one would make the server's copy win over the file, which may hold more.
            LastUpdated = new DateTimeOffset(file.NewestDate).ToUnixTimeSeconds(),
            Premium = Store.Premium,
        };
        Savegame.WebRequestHandler.Ask(
            new SaveRequest(data),
            _ =>
            {
                underWay.Remove(sent);
                EventCloudSaveSuccess?.Invoke();
            },
            error =>
            {
                underWay.Remove(sent);
                changed.UnionWith(sent);
                EventCloudSaveFailed?.Invoke(error);
            });
    }

    private static BlobData[] Collect(HashSet<BlobId> ids, BlobType type)
    {
        var blobs = Store.GetBlobs(type);
        return BlobData.ListOf(ids
            .Where(blob => blob.Type == type && blobs.ContainsKey(blob.Id))
            .Select(blob => KeyValuePair.Create(blob.Id, blobs[blob.Id])));
    }
}
