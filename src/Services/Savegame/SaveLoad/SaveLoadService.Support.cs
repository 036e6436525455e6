namespace Vostrel.Services.Savegame.Submodules.SaveLoad;

/// <summary>Hears of it when the support works on the player's savegame.</summary>
public sealed partial class SaveLoadService
{
    public event Action? EventSavegameEditedReloadNeeded;

    public event Action<InventoryChangedNotificationData>? EventInventoryChangedBySupport;

    public event Action? EventSupportIsActive;

    public bool SupportIsActive { get; set; }

    /// <summary>The support has changed the savegame, and that isn't here yet. Gifts would be saved over the change, or go with the old state.</summary>
    public bool IsOutdated { get; private set; }

    private void LookForChanges(NotificationsResponseData reply) =>
        IsOutdated = reply.Notifications.Exists(static notification => notification is SavegameEditedReloadNeededNotification);

    private void OnNotification(Notification notification)
    {
        switch (notification)
        {
            case SavegameEditedReloadNeededNotification:
                // The server says so until the changes are here, or one that fails now would lose them.
                LoadCloud(isForced: true, notification.MarkAsDeliver);
                SupportIsActive = false;
                EventSavegameEditedReloadNeeded?.Invoke();
                break;
            case InventoryChangedNotification inventory:
                EventInventoryChangedBySupport?.Invoke(inventory.Data);
                break;
            case SupportIsActiveNotification:
                SupportIsActive = true;
                EventSupportIsActive?.Invoke();
                notification.MarkAsDeliver();
                break;
        }
    }
}
