using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

/// <summary>
/// The server's word that something happened to the player's account elsewhere. It comes again with every poll until
/// somebody has handled it and marked it so.
/// </summary>
[JsonConverter(typeof(NotificationConverter))]
public abstract class Notification
{
    public string Id { get; set; } = "";

    [JsonPropertyName("type")]
    public string Type { get; set; } = "";

    /// <summary>Handled: the server may forget it.</summary>
    [JsonIgnore]
    public bool Deliver { get; private set; }

    [JsonIgnore]
    public abstract NotificationData DataTypeless { get; }

    public void MarkAsDeliver() => Deliver = true;
}

/// <inheritdoc/>
public abstract class Notification<TData> : Notification where TData : NotificationData, new()
{
    public TData Data { get; set => field = value ?? new(); } = new();

    public override NotificationData DataTypeless => Data;
}

/// <summary>For news that needs no handling.</summary>
public abstract class AutoDeliveredNotification<TData> : Notification<TData> where TData : NotificationData, new()
{
    protected AutoDeliveredNotification() => MarkAsDeliver();
}

/// <summary>A later version of the game may know what to do with it.</summary>
public sealed class UnknownNotification : Notification<NotificationData>;

public class NotificationData;
