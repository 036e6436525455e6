/*
 * Sends the ids of handled notifications together with the player's and the device's id, and
 * receives those that the server confirms. The ids are copied into a list when the request is
 * built, so the caller may change its own set while the request is under way.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Requests;

/// <summary>Tells the server which notifications were handled.</summary>
public sealed class NotificationDeliveredRequest(IEnumerable<string> ids, SavegameData savegame)
    : BaseRequest<NotificationDeliveredResponseData>(
        "/api/savegame/notifications/delivered/list",
        WebRequestMethod.Post,
        new NotificationDeliveredRequestData(
            ids.Select(id => new NotificationDeliverData(id)).ToList(), savegame.Sgid, savegame.DeviceId));

public sealed record NotificationDeliveredRequestData(
    [property: JsonPropertyName("notifications")] List<NotificationDeliverData> Notifications,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

/// <summary>
/// Used in both directions: for each id sent, and for each id confirmed in the reply.
/// </summary>
public sealed record NotificationDeliverData(
    [property: JsonPropertyName("nid")] string NotificationId,
    [property: JsonPropertyName("delivered")] bool Delivered = false);

public sealed class NotificationDeliveredResponseData : BaseResponseData
{
    /// <summary>
    /// Stays empty when the reply names none. Then nothing counts as confirmed, and the ids are
    /// sent again.
    /// </summary>
    public List<NotificationDeliverData> DeliveredNotifications { get; set; } = [];
}
