/*
 * Posts the wanted avatar together with the two ids of the player's savegame. SavegameUserService
 * stores the avatarId of the reply, not the one sent, so the server has the last word.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

public sealed class AvatarUpdateRequest(int avatarId, SavegameId id) : BaseRequest<AvatarUpdateResponseData>(
    "/api/savegame/avatar/update", WebRequestMethod.Post, new AvatarUpdateRequestData(avatarId, id.SgId, id.DeviceId));

public sealed record AvatarUpdateRequestData(
    [property: JsonPropertyName("avatarId")] int AvatarId,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

public sealed class AvatarUpdateResponseData : BaseResponseData
{
    [JsonPropertyName("avatarId")]
    public int AvatarId { get; set; }
}
