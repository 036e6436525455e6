/*
 * Posts a request for suggested players: a type, a filter of any shape, a range and a limit, plus
 * the player's two ids. The type travels as text that ToString makes from the enum member, so
 * SuggestionTypes.highscore is sent as "highscore", and renaming a member changes what the server
 * receives.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

public sealed class SuggestionListRequest(SuggestionTypes type, object? filter, int rangeMin, int rangeMax, int limit, SavegameId id)
    : BaseRequest<SuggestionListResponseData>(
        "/api/savegame/suggestion/list",
        WebRequestMethod.Post,
        new SuggestionListRequestData(type.ToString(), filter, rangeMin, rangeMax, limit, id.SgId, id.DeviceId));

public sealed record SuggestionListRequestData(
    [property: JsonPropertyName("type")] string Type,
    [property: JsonPropertyName("filter")] object? Filter,
    [property: JsonPropertyName("rangeMin")] int RangeMin,
    [property: JsonPropertyName("rangeMax")] int RangeMax,
    [property: JsonPropertyName("limit")] int Limit,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

public sealed class SuggestionListResponseData : BaseResponseData
{
    [JsonPropertyName("users")]
    public List<Data.UserData> Users { get; set; } = [];

    [JsonPropertyName("limit")]
    public int Limit { get; set; }
}
