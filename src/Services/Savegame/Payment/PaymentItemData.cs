/*
 * Holds one entry of PaymentItemsResponseData as plain data.
 */
using System.Text.Json;

namespace Vostrel.Services.Savegame.Submodules.Payment;

/// <summary>What comes on top of a payment.</summary>
public sealed class PaymentItemData
{
    public int CoinsMax { get; set; }

    public int CoinsMin { get; set; }

    public long EndTimeStamp { get; set; }

    public string? GameId { get; set; }

    public string? Identifier { get; set; }

    /// <summary>
    /// Kept as raw JSON. Its ValueKind is Undefined when the reply has no items, so check that
    /// before reading.
    /// </summary>
    public JsonElement Items { get; set; }

    public string? MongoId { get; set; }

    public long StartTimeStamp { get; set; }
}
