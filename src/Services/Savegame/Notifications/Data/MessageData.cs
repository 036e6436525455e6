/*
 * Holds one letter as plain data, the way MessageNewReceivedNotificationData brings it. Only
 * CreatedDate is worked out, from Created.
 */
namespace Vostrel.Services.Savegame.Submodules.Messages.Data;

/// <summary>A letter to the player, with what is enclosed.</summary>
public sealed class MessageData
{
    public string? SenderId { get; set; }

    public string? SenderName { get; set; }

    public string? ReceiverId { get; set; }

    public string? ReceiverName { get; set; }

    public bool Read { get; set; }

    public bool ItemsDelivered { get; set; }

    public string? Title { get; set; }

    public string? Text { get; set; }

    /// <summary>
    /// Stays empty when the reply names no items.
    /// </summary>
    public List<MessageItem> Items { get; set; } = [];

    public bool SystemMessage { get; set; }

    public string? MessageId { get; set; }

    public bool IsInboxMessage { get; set; }

    public bool IsOutBoxMessage { get; set; }

    public bool IsSystemBoxMessage { get; set; }

    public int SenderAvatarId { get; set; }

    public int ReceiverAvatarId { get; set; }

    /// <summary>Seconds since 1970.</summary>
    public int Created { get; set; }

    /// <summary>
    /// In UTC, not local time: a Created of 86400 gives midnight of 2 January 1970.
    /// </summary>
    public DateTime CreatedDate => DateTime.UnixEpoch.AddSeconds(Created);
}

/// <summary>
/// Compared by value, so two entries with the same Id and Amount are equal.
/// </summary>
public sealed record MessageItem(string Id, int Amount);
