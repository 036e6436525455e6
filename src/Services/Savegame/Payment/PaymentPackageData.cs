using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Payment;

/// <summary>Something that can be bought with real money.</summary>
public class PaymentPackageData
{
    [JsonPropertyName("action")]
    public string? Action { get; set; }

    /// <summary>Premium currency, without the bonus.</summary>
    [JsonPropertyName("base")]
    public int BaseValue { get; set; }

    [JsonPropertyName("bonusPremium")]
    public int BonusValue { get; set; }

    [JsonPropertyName("id")]
    public string? MongoId { get; set; }

    /// <summary>The product's id in the store.</summary>
    [JsonPropertyName("packageName")]
    public string? PackageName { get; set; }

    /// <summary>Names the price.</summary>
    [JsonPropertyName("tier")]
    public string? Tier { get; set; }

    [JsonPropertyName("total")]
    public int TotalValue { get; set; }
}
