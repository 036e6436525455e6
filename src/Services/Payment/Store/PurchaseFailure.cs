/*
 * A store passes one to IStoreListener.OnPurchaseFailed, together with the product's id.
 */
namespace Vostrel.Modules.Payment;

/// <summary>Why nothing was bought.</summary>
public enum PurchaseFailure
{
    PurchasingUnavailable = 0,
    ProductUnavailable = 1,
    UserCancelled = 2,
    PaymentDeclined = 3,
    Unknown = 4,
}
