/*
 * Posts a search by name, by number or by both, with a limit. SavegameUserService.SearchUser
 * checks the input before it builds this request; nothing is checked here.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

public sealed class SearchUserRequest(string username, int? battleTag, int limit, SavegameId id) : BaseRequest<SearchUserResponseData>(
    "/api/savegame/searchuser", WebRequestMethod.Post, new SearchUserRequestData(username, battleTag, limit, id.SgId, id.DeviceId));

/// <summary>
/// The number's key is "battletag" here but "battleTag" in the reply to a name change;
/// System.Text.Json tells such spellings apart by default.
/// </summary>
public sealed record SearchUserRequestData(
    [property: JsonPropertyName("username")] string Username,
    [property: JsonPropertyName("battletag")] int? BattleTag,
    [property: JsonPropertyName("limit")] int Limit,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

public sealed class SearchUserResponseData : BaseResponseData
{
    [JsonPropertyName("users")]
    public List<Data.UserData> Users { get; set; } = [];

    [JsonPropertyName("limit")]
    public int Limit { get; set; }
}
