/*
 * Gives all payments made outside the game one common base and one payload, and only the class
 * tells the kinds apart. SavegamePaymentService relies on this: it chooses an event by class and
 * passes the notification on as the base.
 */
using System.Text.Json.Serialization;

namespace Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications;

/// <summary>The player has paid outside the game.</summary>
public abstract class PaymentReceivedNotifcation : Notification<PaymentReceivedNotifcationData>;

/// <summary>
/// Has no event of its own in SavegamePaymentService, and reaches only those who listen to
/// EventReceivedNotification.
/// </summary>
public sealed class PaymentCoinsReceivedNotification : PaymentReceivedNotifcation;

public sealed class PaymentReceivedCrosspromoNotification : PaymentReceivedNotifcation;

public sealed class PaymentReceivedPortalNotification : PaymentReceivedNotifcation;

public sealed class PaymentReceivedStarterpaketNotification : PaymentReceivedNotifcation;

/// <summary>A payment was taken back.</summary>
public sealed class PaymentReceivedStornoNotification : PaymentReceivedNotifcation;

public sealed class PaymentReceivedTeamPayNotification : PaymentReceivedNotifcation;

/// <summary>
/// The spelling of this name and of the base class never meets the server, as NotificationConverter
/// uses only the names of the concrete classes.
/// </summary>
public sealed class PaymentReceivedNotifcationData : NotificationData
{
    /// <summary>
    /// Null when the reply has no "payment" member, so listeners must check it.
    /// </summary>
    [JsonPropertyName("payment")]
    public PaymentData? PaymentData { get; set; }
}

public sealed class PaymentData
{
    /// <summary>The premium currency that was paid for.</summary>
    public int Coins { get; set; }

    public string? Free { get; set; }

    public string? Action { get; set; }

    public string? Package { get; set; }

    public string? Option { get; set; }

    public string? TransactionId { get; set; }

    public int EventBonus { get; set; }

    /// <summary>
    /// False also when the reply leaves it out.
    /// </summary>
    [JsonPropertyName("first_pay")]
    public bool FirstPay { get; set; }

    public string? AdditionalAction { get; set; }
}
