/*
 * Gives the news about letters their shapes: one brings a whole letter, the other only its changed
 * marks. Neither marks itself as handled, so a listener must do it.
 */
namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

public abstract class MessageNotification<TData> : Notification<TData> where TData : NotificationData, new();

public sealed class MessageNewReceivedNotification : MessageNotification<MessageNewReceivedNotificationData>;

public sealed class MessageReadStatusUpdatedNotification : MessageNotification<MessageReadStatusUpdatedNotificationData>;

public sealed class MessageNewReceivedNotificationData : NotificationData
{
    public string? MessageId { get; set; }

    /// <summary>
    /// Null when the reply brings no letter, even if MessageId is set.
    /// </summary>
    public MessageData? Message { get; set; }
}

public sealed class MessageReadStatusUpdatedNotificationData : NotificationData
{
    public string? MessageId { get; set; }

    public bool Read { get; set; }

    public bool ItemsDelivered { get; set; }
}
