/*
 * Posts a list of savegame ids with the player's own two ids and gets back a list of UserBlobData,
 * which SavegameUserService hands on through EventLoadUserBlobsSuccess without storing it.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Requests;

/// <summary>What other players let everybody see.</summary>
public sealed class LoadForeignUserBlobsRequest(List<string> foreignSgIds, SavegameId id) : BaseRequest<LoadForeignUserBlobsResponseData>(
    "/api/savegame/load/userblobs", WebRequestMethod.Post, new LoadForeignUserBlobsRequestData(id.SgId, id.DeviceId, foreignSgIds));

/// <summary>
/// No JSON names are pinned here, so the serializer's settings decide how the members are spelled.
/// </summary>
public sealed record LoadForeignUserBlobsRequestData(string? SgId, string? DeviceId, List<string> ForeignSgIds);

public sealed class LoadForeignUserBlobsResponseData : BaseResponseData
{
    /// <summary>
    /// Stays empty, not null, where the reply leaves the key out.
    /// </summary>
    [JsonPropertyName("list")]
    public List<UserBlobData> List { get; set; } = [];
}

public sealed class UserBlobData
{
    [JsonPropertyName("sgId")]
    public string? SgId { get; set; }

    [JsonPropertyName("username")]
    public string? Username { get; set; }

    [JsonPropertyName("avatarId")]
    public int AvatarId { get; set; }

    [JsonPropertyName("userBlobs")]
    public List<BlobData> UserBlobs { get; set; } = [];
}
