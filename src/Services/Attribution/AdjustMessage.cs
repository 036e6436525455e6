/*
 * Holds the messages that AdjustService queues and saves, one class for each kind of event. A
 * message keeps its own data until it is sent; then ConfigureEvent copies that data into the
 * outgoing AdjustEvent. The converter at the end pairs type names with the classes, so that a
 * saved queue gets its concrete kinds back.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Adjust;

/// <summary>One event, as it waits in the savegame.</summary>
[JsonConverter(typeof(AdjustMessageConverter))]
public abstract class AdjustMessage
{
    [JsonPropertyName("_token")]
    public string Token { get; set; } = "";

    [JsonPropertyName("_callbackParams")]
    public Dictionary<string, string> CallbackParams { get; set; } = [];

    /// <summary>What this kind of event says besides.</summary>
    internal virtual void ConfigureEvent(AdjustEvent told)
    {
    }
}

public sealed class AdjustLevelMessage : AdjustMessage
{
    [JsonPropertyName("_level")]
    public int Level { get; set; }

    /// <summary>
    /// The indexer replaces a callback parameter that is also called "value", where Add would
    /// throw.
    /// </summary>
    internal override void ConfigureEvent(AdjustEvent told) => told.Parameters["value"] = $"{Level}";
}

public sealed class AdjustPurchaseMessage : AdjustMessage
{
    [JsonPropertyName("_transactionId")]
    public string TransactionId { get; set; } = "";

    [JsonPropertyName("_price")]
    public double Price { get; set; }

    [JsonPropertyName("_currencyCode")]
    public string CurrencyCode { get; set; } = "";

    internal override void ConfigureEvent(AdjustEvent told) =>
        (told.Revenue, told.Currency, told.TransactionId) = (Price, CurrencyCode, TransactionId);
}

/// <summary>
/// This kind and the two below carry no data of their own; their token alone tells the server what
/// happened.
/// </summary>
public sealed class AdjustTutorialCompletedMessage : AdjustMessage;

public sealed class AdjustLevel5Message : AdjustMessage;

public sealed class AdjustLevel10Message : AdjustMessage;

/// <summary>
/// Two of these names have another namespace than their classes, so they can't be derived from the
/// types.
/// </summary>
internal sealed class AdjustMessageConverter() : NamedTypeConverter<AdjustMessage>(
    "Pelorin",
    ("Vostrel.Services.Adjust.AdjustLevelMessage", typeof(AdjustLevelMessage)),
    ("Vostrel.Services.Adjust.AdjustPurchaseMessage", typeof(AdjustPurchaseMessage)),
    ("Vostrel.Services.Adjust.AdjustTutorialCompletedMessage", typeof(AdjustTutorialCompletedMessage)),
    ("Manager.Adjust.AdjustLevel5Message", typeof(AdjustLevel5Message)),
    ("Manager.Adjust.AdjustLevel10Message", typeof(AdjustLevel10Message)));
