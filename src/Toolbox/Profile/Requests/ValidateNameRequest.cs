/*
 * Asks the server about a name without taking it: SavegameUserService.ValidateName passes the
 * reply's name to EventValidateNameSuccess and leaves UserData as it is, whereas the reply to a
 * NameUpdateRequest is stored.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

public sealed class ValidateNameRequest(string name, SavegameId id) : BaseRequest<ValidateNameResponseData>(
    "/api/savegame/name/valid", WebRequestMethod.Post, new ValidateNameRequestData(name, id.SgId, id.DeviceId));

public sealed record ValidateNameRequestData(
    [property: JsonPropertyName("name")] string Name,
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId);

public sealed class ValidateNameResponseData : BaseResponseData
{
    [JsonPropertyName("name")]
    public string Name { get; set; } = "";
}
