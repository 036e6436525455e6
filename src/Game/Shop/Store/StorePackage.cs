using System.Text.Json.Serialization;

namespace Pelorin.Payment;

/// <summary>Something that can be bought with real money, with its price in the game's own store.</summary>
public sealed class StorePackage : PaymentPackageData
{
    /// <summary>In euros.</summary>
    [JsonPropertyName("price")]
    public decimal Price { get; set; }
}
