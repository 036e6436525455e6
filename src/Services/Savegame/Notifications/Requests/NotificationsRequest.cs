/*
 * Asks for the waiting notifications of one player. Each entry of the reply gets its class from
 * NotificationConverter, and a missing list stays empty.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Requests;

public sealed class NotificationsRequest(SavegameId id)
    : BaseRequest<NotificationsResponseData>("/api/savegame/notifications", WebRequestMethod.Post, id);

public sealed class NotificationsResponseData : BaseResponseData
{
    [JsonConverter(typeof(GoodItems<Notification>))]
    public List<Notification> Notifications { get; set; } = [];
}
