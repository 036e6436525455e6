/*
 * Gives shapes to what the support does to an account: editing the savegame, working on it,
 * renaming the player, and giving or taking items. The renaming counts as handled from the start,
 * while the other three are announced again until a listener calls MarkAsDeliver.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

/// <summary>The support has changed the savegame: it must be loaded anew.</summary>
public sealed class SavegameEditedReloadNeededNotification : Notification<SavegameEditedReloadNeededNotificationData>;

/// <summary>
/// Carries nothing: that the notification came is the whole message.
/// </summary>
public sealed class SavegameEditedReloadNeededNotificationData : NotificationData;

/// <summary>The support works on the savegame.</summary>
public sealed class SupportIsActiveNotification : Notification<SupportIsActiveNotificationData>;

public sealed class SupportIsActiveNotificationData : NotificationData;

/// <summary>
/// Still announced to listeners, but confirmed to the server with the next delivery whether or not
/// anybody used it. A listener that needs the new name must take it at once.
/// </summary>
public sealed class UsernameChangedByAdminNotification : AutoDeliveredNotification<UsernameChangedByAdminNotificationData>;

public sealed class UsernameChangedByAdminNotificationData : NotificationData
{
    public string? Username { get; set; }

    public int BattleTag { get; set; }

    public int Role { get; set; }
}

/// <summary>A gift of the support, or something that they took back.</summary>
public sealed class InventoryChangedNotification : Notification<InventoryChangedNotificationData>;

/// <summary>
/// One notification may both give and take. A list that the reply leaves out stays empty, so both
/// can be walked through without asking which was meant.
/// </summary>
public sealed class InventoryChangedNotificationData : NotificationData
{
    [JsonPropertyName("added_items")]
    [JsonConverter(typeof(GoodItems<ItemData>))]
    public List<ItemData> AddedItems { get; set; } = [];

    [JsonPropertyName("removed_items")]
    [JsonConverter(typeof(GoodItems<ItemData>))]
    public List<ItemData> RemovedItems { get; set; } = [];

    public string? Sender { get; set; }

    public string? Header { get; set; }

    public string? Message { get; set; }

    public bool Translate { get; set; }

    public string? Reason { get; set; }

    public string? Optional { get; set; }
}

public sealed class ItemData
{
    /// <summary>A package of the reward catalogue.</summary>
    public string? ItemIdentifier { get; set; }

    /// <summary>
    /// Is 0 when the reply leaves it out. In RemovedItems it is the list, not a sign, that tells of
    /// taking away.
    /// </summary>
    public int Amount { get; set; }

    public string? GameUniqueData { get; set; }
}
