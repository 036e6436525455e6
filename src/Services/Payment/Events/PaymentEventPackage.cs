/*
 * Holds the shapes into which PaymentModule.ReadEvent reads the server's campaigns, one class for
 * each layout of the reply.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Modules.Payment;

public enum PaymentEventType
{
    /// <summary>
    /// Being 0, it is what a package made with new() has, which is how ReadEvent says that there is
    /// no campaign.
    /// </summary>
    inactive = 0,
    flatrate = 1,
    coinsOnTop = 2,
    firstPay = 3,
    loyalty = 4,
}

/// <summary>A campaign of the payment server, or none.</summary>
public class AbstractPaymentEventPackage
{
    public string? Event { get; set; }

    /// <summary>
    /// Not read from the reply: ReadEvent sets it from the "event" text, which tells firstPay and
    /// loyalty apart although they share a class.
    /// </summary>
    [JsonIgnore]
    public PaymentEventType Type { get; set; }

    public int Coins { get; set; }
}

public class BaseEventPaymentPackage : AbstractPaymentEventPackage
{
    public string? Identifier { get; set; }

    public int Bonus { get; set; }

    public bool IsBestPrice { get; set; }

    public bool IsProductPackage { get; set; }
}

public sealed class CoinsOnTopEventPackage : AbstractPaymentEventPackage
{
    [JsonPropertyName("minCoins")]
    public int MinimumCoins { get; set; }
}

public sealed class FlatratePaymentPackage : BaseEventPaymentPackage
{
    public int DailyCoins { get; set; }
}

public sealed class FirstPayLoyaltyPaymentPackage : BaseEventPaymentPackage
{
    [JsonPropertyName("card_rewards")]
    public List<List<int>> RewardCards { get; set; } = [];
}
