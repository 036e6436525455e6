/*
 * Gives PaymentModule's events and the PaymentService events that pass them on their signatures.
 */
namespace Vostrel.Modules.Payment;

public delegate void PaymentCallback();

public delegate void PaymentErrorCallback(string msg);

public delegate void PaymentPurchaseCallback(PaymentStorePackageDefinition definition);

public delegate void PaymentEventCallback(AbstractPaymentEventPackage package);
