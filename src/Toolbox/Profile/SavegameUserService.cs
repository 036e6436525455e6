/*
 * Holds the player's UserData and keeps it in step with the save data. It can come from the
 * server's meta reply, the stored blob, an old profile or a new default, and Initialize settles
 * which of them counts. Later changes pass through UpdateUserData, which also writes them to
 * SaveLoadService. OnAllRegistered subscribes to the two services that report changes, and
 * OnUnRegister undoes this and clears the state.
 */
using System.Collections;
using UserData = Vostrel.Services.Savegame.Submodules.User.Data.UserData;

namespace Vostrel.Services.Savegame.Submodules.User;

/// <summary>The player's public face: a name that the server has accepted, and an avatar. A game registers it that shows them.</summary>
public partial class SavegameUserService : IInitializeableService
{
    private const string UserBlobId = "user";

    /// <summary>None until it is known.</summary>
    public UserData? UserData { get; private set; }

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading UserData";

    public int Priority => (int)GameInitializingPriorities.SavegameOther;

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    private static SaveLoadService Saved => ServiceManager.GetService<SaveLoadService>();

    private static SavegameNotificationService Notifications => ServiceManager.GetService<SavegameNotificationService>();

    public void OnAllRegistered()
    {
        Notifications.EventReceivedNotification += OnNotification;
        Saved.EventLoadMetaSuccess += OnLoadMeta;
    }

    public void OnUnRegister()
    {
        Notifications.EventReceivedNotification -= OnNotification;
        Saved.EventLoadMetaSuccess -= OnLoadMeta;
        UserData = null;
        IsInitialized = false;
    }

    public IEnumerator Initialize()
    {
        var stored = Saved.GetSavedData<UserData>(UserBlobId, BlobType.UserBlob);
        // OnLoadMeta may have filled UserData before this runs. Then the server's values win over
        // the stored ones, and they are written again only if the names differ.
        if (UserData is null)
        {
            UserData = stored;
        }
        else if (UserData.Username != stored?.Username)
        {
            UpdateUserData();
        }

        // TryUpgradeV1 sets UserData itself when it succeeds, so the default is made only if no
        // source had a profile.
        if (UserData is null && !TryUpgradeV1())
        {
            // The name counts once the server has accepted it.
            UserData = new();
            SetUsername(GetDefaultUserName());
        }

        // Set once the request for a default name has been issued, not in its callback, so
        // Username may still be unset here.
        IsInitialized = true;
        yield break;
    }

    /// <summary>
    /// Takes six digits of the clock: the last seven without the very last. Ticks ending in 4567890
    /// give "Player456789". Names can repeat, since these digits start over every second.
    /// </summary>
    public virtual string GetDefaultUserName() => $"Player{$"{DateTime.UtcNow.Ticks}"[^7..^1]}";

    /// <summary>
    /// Null means keep: UpdateUserData(avatarId: 7) changes the avatar alone. An empty name is not
    /// null and does overwrite.
    /// </summary>
    private void UpdateUserData(string? userName = null, int? battleTag = null, int? avatarId = null)
    {
        UserData ??= new();
        UserData.Username = userName ?? UserData.Username;
        UserData.BattleTag = battleTag ?? UserData.BattleTag;
        UserData.AvatarId = avatarId ?? UserData.AvatarId;
        Saved.SetSaveData(UserBlobId, BlobType.UserBlob, UserData);
    }

    private void OnLoadMeta(LoadMetaResponseData reply)
    {
        // A reply without a name leaves the profile untouched, its number and avatar included.
        if (!string.IsNullOrEmpty(reply.Username))
        {
            UpdateUserData(reply.Username, reply.BattleTag, reply.AvatarId);
        }
    }

    private void OnNotification(Notification notification)
    {
        // Ignored while there is no profile to change.
        if (UserData is not null && notification is UsernameChangedByAdminNotification { Data: { } changed })
        {
            TakeName(changed.Username ?? "", changed.BattleTag);
        }
    }
}
