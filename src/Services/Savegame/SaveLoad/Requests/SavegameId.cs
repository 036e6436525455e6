using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.SaveLoad.Requests;

/// <summary>Says whose savegame is meant, and who asks.</summary>
public sealed record SavegameId(
    [property: JsonPropertyName("sgId")] string? SgId,
    [property: JsonPropertyName("deviceId")] string? DeviceId)
{
    public static SavegameId Of(SavegameData data) => new(data.Sgid, data.DeviceId);
}
