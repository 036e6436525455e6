using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.SupportSession;

/// <summary>What the player's support code says.</summary>
public sealed record QrData(
    [property: JsonPropertyName("sgid")] string Sgid,
    [property: JsonPropertyName("supportKey")] string SupportKey);
