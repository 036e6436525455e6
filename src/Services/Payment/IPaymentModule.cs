/*
 * Offers the store to callers in a fixed order: set the items, call Initialize and wait for
 * OnPaymentInitialized; in PaymentModule, Purchase returns false before that and while the player
 * id is 0.
 */
namespace Vostrel.Modules.Payment;

/// <summary>What parts of the game ask that don't know the payment service.</summary>
public interface IPaymentModule : IModule
{
    event PaymentCallback? OnPaymentInitialized;

    event PaymentErrorCallback? OnError;

    event PaymentPurchaseCallback? OnPurchase;

    event PaymentPurchaseCallback? OnPaymentSuccessfully;

    event PaymentCallback? OnUserCanceled;

    bool IsInitialized { get; }

    void Initialize();

    void SetGameId(int id);

    void SetPlayerId(long playerId);

    void SetPaymentItems(IEnumerable<PaymentItem> items);

    bool Purchase(string packageId, string paymentEventIdentifier = "");

    string GetLocalizedCurrencySymbol();
}
