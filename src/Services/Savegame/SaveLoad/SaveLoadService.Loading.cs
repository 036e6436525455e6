namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Takes the newer one of two savegames: this machine's or the server's.</summary>
public sealed partial class SaveLoadService
{
    private LocalSaveData localSaveData = new();
    private bool isLoading;
    private bool serverIsBehind;
    private bool showSaveDialog;

    /// <summary>Another state has taken the place of the one so far.</summary>
    public event Action? EventBlobsLoaded;

    public event Action<LoadMetaResponseData>? EventLoadMetaSuccess;

    public event Action<string>? EventLoadMetaFailed;

    public event Action? EventLoadCloudSaveDataSuccess;

    public event Action<string?>? EventLoadCloudSaveDataFailed;

    public event Action? EventLoadLocalSaveDataSuccess;

    public event Action<string>? EventLoadLocalSaveDataFailed;

    /// <summary>Only for loads with a dialog: somebody must choose.</summary>
    public event Action<ChooseSaveData>? EventSaveDataDifference;

    /// <param name="showSaveDialog">Lets whoever listens choose where the two differ.</param>
    public void Load(bool showSaveDialog)
    {
        this.showSaveDialog = showSaveDialog && EventSaveDataDifference != null;
        isLoading = true;
        serverIsBehind = false;
        localSaveData = file.Read();
        if (Savegame is { OnlineState: true, UserCreated: true })
        {
            LoadMeta();
            return;
        }

        LoadLocal();
        EventLoadCloudSaveDataFailed?.Invoke("No Internet Connection or no user created.");
    }

    /// <summary>Reads from the file as it was at the last load.</summary>
    public T? GetLocalSavedData<T>(string blobId)
    {
        var value = localSaveData.UserBlobs.GetValueOrDefault(blobId)
            ?? localSaveData.Blobs.GetValueOrDefault(blobId)
            ?? throw new KeyNotFoundException("FATAL : Unable to find local user blob.");
        return value.Read<T>();
    }

    private void LoadMeta() => Savegame.WebRequestHandler.Ask(
        new LoadMetaRequest(SavegameId.Of(Store)),
        reply =>
        {
            file.GoOnFrom(reply.LastSaveDate);
            if (IsCloudWanted(reply))
            {
                LoadCloud(reply.ForcedReload);
            }
            else
            {
                serverIsBehind = true;
                LoadLocal();
            }

            EventLoadMetaSuccess?.Invoke(reply);
        },
        error =>
        {
            var message = error?.Error?.Message ?? nameof(EventLoadMetaFailed);
            EventLoadMetaFailed?.Invoke(message);
            EventLoadCloudSaveDataFailed?.Invoke(message);
            LoadLocal();
        });

    private bool IsCloudWanted(LoadMetaResponseData reply) => reply.ForcedReload || (showSaveDialog
        ? reply.LastSaveDate.Ticks != localSaveData.SaveDate.Ticks
        : reply.LastSaveDate.Ticks > localSaveData.SaveDate.Ticks || Savegame.Settings.CloudLoadOnly);

    /// <param name="isForced">The server may also take everything away.</param>
    private void LoadCloud(bool isForced, Action? received = null) => Savegame.WebRequestHandler.Ask(
        new LoadRequest(SavegameId.Of(Store)),
        reply =>
        {
            var (blobs, userBlobs) = (BlobData.MapOf(reply.Blobs), BlobData.MapOf(reply.UserBlobs));

            // A server that has lost the savegame gets it back from here.
            serverIsBehind = !isForced && blobs is not null && blobs.Values.All(value => value.IsNull);
            if (serverIsBehind || blobs is null || userBlobs is null)
            {
                FailCloud("The server has sent no savegame.");
                return;
            }

            void Apply() => LoadBlobs(blobs, userBlobs, fromServer: true);
            if (showSaveDialog)
            {
                EventSaveDataDifference?.Invoke(new ChooseSaveData(
                    localSaveData.SaveDate, LoadLocal, localSaveData.Blobs, reply.LastSaveDate, Apply, blobs));
            }
            else
            {
                Apply();
            }

            received?.Invoke();
            EventLoadCloudSaveDataSuccess?.Invoke();
        },
        error => FailCloud(error?.Error?.Message));

    private void FailCloud(string? message)
    {
        EventLoadCloudSaveDataFailed?.Invoke(message);

        // Asked for in the middle of a game, what has been played since the start must not go back to the file as it was then.
        if (isLoading)
        {
            LoadLocal();
        }
    }

    private void LoadLocal()
    {
        if (localSaveData.IsEmpty)
        {
            EventLoadLocalSaveDataFailed?.Invoke("No Local SaveData found.");
            EndLoading();
            return;
        }

        LoadBlobs(localSaveData.Blobs, localSaveData.UserBlobs, fromServer: false);
        EventLoadLocalSaveDataSuccess?.Invoke();
    }

    private void LoadBlobs(Dictionary<string, SavedValue> blobs, Dictionary<string, SavedValue> userBlobs, bool fromServer)
    {
        Store.LoadBlobs(blobs, userBlobs);
        if (fromServer)
        {
            fileIsBehind = true;
        }
        else if (serverIsBehind)
        {
            SetAllBlobsAsChanged();
        }
        else
        {
            // Where the server has not answered, all else may be newer there.
            changed.UnionWith(localSaveData.Unsent);
        }

        EndLoading();
        EventBlobsLoaded?.Invoke();
    }

    private void EndLoading()
    {
        isLoading = false;
        IsInitialized = true;
    }
}
