/*
 * Posts a wanted name with the player's two ids; the reply carries the name and the number that
 * SavegameUserService.TakeName then stores and announces.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

public sealed class NameUpdateRequest(string username, SavegameId id) : BaseRequest<NameUpdateResponseData>(
    "/api/savegame/name/update", WebRequestMethod.Post, new NameUpdateRequestData(username, id.SgId, id.DeviceId));

public sealed record NameUpdateRequestData(
    [property: JsonPropertyName("username")] string Username,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

public sealed class NameUpdateResponseData : BaseResponseData
{
    /// <summary>
    /// Stays empty, not null, where the reply leaves the key out.
    /// </summary>
    [JsonPropertyName("username")]
    public string Username { get; set; } = "";

    [JsonPropertyName("battleTag")]
    public int BattleTag { get; set; }
}
