using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.User.Data;

/// <summary>What other players see of one.</summary>
public sealed class UserData
{
    [JsonPropertyName("sgId")]
    public string? SgId { get; set; }

    [JsonPropertyName("name")]
    public string? Username { get; set; }

    [JsonPropertyName("avatarId")]
    public int AvatarId { get; set; }

    /// <summary>Tells players of the same name apart.</summary>
    [JsonPropertyName("BattleTag")]
    public int BattleTag { get; set; }
}
