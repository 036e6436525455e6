/*
 * Gives the news about friends their shapes. NotificationConverter picks the class by its name
 * without the ending, so "FriendUpdated" becomes a FriendUpdatedNotification. None of these marks
 * itself as handled, so a listener must call MarkAsDeliver or the same object is announced again
 * with later polls.
 */
namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

public abstract class FriendNotification<TData> : Notification<TData> where TData : NotificationData, new();

public sealed class FriendNameUpdatedNotification : FriendNotification<FriendNameUpdatedNotificationData>;

public sealed class FriendNewRequestNotification : FriendNotification<FriendNewRequestNotificationData>;

public sealed class FriendUpdatedNotification : FriendNotification<FriendUpdatedNotificationData>;

public sealed class FriendNameUpdatedNotificationData : NotificationData
{
    public string? FriendSgid { get; set; }

    public string? Username { get; set; }

    public int AvatarId { get; set; }
}

public class FriendNewRequestNotificationData : NotificationData
{
    public string? SentBy { get; set; }

    public int Status { get; set; }

    public string? UsernameFriend { get; set; }

    public int AvatarId { get; set; }

    public string? FriendShipId { get; set; }
}

/// <summary>
/// Has the same fields as a new request, but is a type of its own.
/// </summary>
public sealed class FriendUpdatedNotificationData : FriendNewRequestNotificationData;
