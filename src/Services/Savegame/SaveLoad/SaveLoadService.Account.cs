using System.Text.Json;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Moves whole accounts: to a new one, from another device, and out of the world.</summary>
public sealed partial class SaveLoadService
{
    /// <summary>The profile of an older version of the game.</summary>
    public const string OldProfileName = "playerdata.dat";

    private const string OldFileName = "game.dat";

    public event Action<LoadByTokenResponseData>? EventLoadByTokenSuccess;

    public event Action<string?>? EventLoadByTokenFailed;

    public event Action<DeletionResponseData>? EventDeletionSuccess;

    public event Action<string?>? EventDeletionFailed;

    /// <summary>A new account on the server takes over what there is on this machine.</summary>
    internal void MoveIntoNewAccount()
    {
        if (!IsInitialized && file.Read() is { IsEmpty: false } found)
        {
            Store.LoadBlobs(found.Blobs, found.UserBlobs);
        }

        SetAllBlobsAsChanged();
        fileIsBehind |= changed.Count > 0;
        Save();
    }

    /// <summary>Reads the savegame of an older version of the game, unless the player has gone on from there.</summary>
    internal void LoadOldData()
    {
        if (!file.Read().IsEmpty)
        {
            return;
        }

        try
        {
            var bytes = Runtime.Current.Platform.Data.Read(OldFileName) ?? throw new FileNotFoundException($"There is no {OldFileName}.");
            Store.LoadBlobs(JsonText.Read<LocalSaveData>(GZipCompressor.Decompress(bytes))!.Blobs, []);
            SetAllBlobsAsChanged();
            fileIsBehind = true;
            SaveLocal(toDisk: false);
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or JsonException)
        {
            Log.Error(exception.Message);
        }
    }

    /// <summary>Takes over the account of another device. Nothing is saved until the server has answered.</summary>
    /// <param name="transferToken">Shown to the player on that device.</param>
    public void LoadByToken(string transferToken)
    {
        savingAllowed = false;
        Savegame.WebRequestHandler.Ask(
            new LoadByTokenRequest(transferToken, Runtime.Current.Platform.Device), TakeOver, error => KeepAccount(error?.Error?.Message));
    }

    /// <summary>Nothing is saved from now on, or what waits behind the request would make the server know the player again.</summary>
    public void DeleteSavegameAccount()
    {
        savingAllowed = false;
        Savegame.WebRequestHandler.Ask(
            new DeletionRequest(Store.DeviceId, Store.Sgid),
            reply =>
            {
                DeleteLocalSavegameAccount();
                EventDeletionSuccess?.Invoke(reply);
            },
            error =>
            {
                savingAllowed = true;
                EventDeletionFailed?.Invoke(error?.Error?.Message);
            });
    }

    /// <summary>The game runs on without a savegame, and saves nothing until it is started again.</summary>
    public void DeleteLocalSavegameAccount()
    {
        savingAllowed = false;
        localSaveData = new();
        Store.LoadBlobs([], []);
        changed = [];
        ClearAllSaveData();
        var preferences = Runtime.Current.Platform.Preferences;
        preferences.Delete(LastSaveKey);
        preferences.Flush();
    }

    /// <summary>Deletes the file, also those of an older version and of the server within the game, and who the player is to the server.</summary>
    public void ClearAllSaveData()
    {
        V2Upgrader.ForgetOldAccount();
        Savegame.UserData.DeleteKeys();
        file.Delete();
        var platform = Runtime.Current.Platform;
        platform.Data.Delete(OldFileName);
        platform.Data.Delete(OldProfileName);
        (platform.Web.Transport as OwnServer)?.Forget();
    }

    private void TakeOver(LoadByTokenResponseData account)
    {
        if (string.IsNullOrEmpty(account.SgId)
            || string.IsNullOrEmpty(account.NewSignKey)
            || BlobData.MapOf(account.Blobs) is not { } blobs
            || BlobData.MapOf(account.UserBlobs) is not { } userBlobs)
        {
            Log.Warning("The server has sent no account for the token.");
            KeepAccount(reason: null);
            return;
        }

        Store.LoadBlobs(blobs, userBlobs);
        SetAllBlobsAsChanged();
        fileIsBehind = true;

        // First of all, or a game that is killed now would go on from the old state and overwrite the account with it.
        SaveLocal(toDisk: true);
        V2Upgrader.ForgetOldAccount();
        Savegame.UserData.UpdateUserData(
            new UserData(account.SgId, account.SupportKey, account.NewSignKey, account.PaymentId, account.NewDeviceId));
        Store.Premium = account.Premium;
        savingAllowed = true;
        EventLoadByTokenSuccess?.Invoke(account);
    }

    private void KeepAccount(string? reason)
    {
        savingAllowed = true;
        EventLoadByTokenFailed?.Invoke(reason);
    }
}
