namespace Vostrel.Services.Payment;

/// <summary>How a purchase goes. Each that was started ends with one of success, error and cancellation.</summary>
public partial class PaymentService
{
    public event PaymentErrorCallback? EventPaymentError;

    public event PaymentEventCallback? EventOnGetPaymentEvent;

    /// <summary>The store was asked.</summary>
    public event Action<PaymentStorePackageDefinition?>? EventPurchaseInitiated;

    /// <summary>It was paid for, now or in an earlier run. Raised before the goods are given.</summary>
    public event Action<PaymentStorePackageDefinition, PaymentItem?>? EventPurchaseComplete;

    public event PaymentCallback? EventPurchaseCanceled;

    /// <summary>The store has taken what the player was just asked for.</summary>
    public event PaymentPurchaseCallback? EventStorePurchase;

    /// <summary>The store has been asked and has not answered yet.</summary>
    public bool PurchasePending { get; private set; }

    /// <returns>Whether the store was asked. Its answer comes later, as an event.</returns>
    public bool Purchase(string packageId, string paymentEventIdentifier)
    {
        if (!Module.Purchase(packageId, paymentEventIdentifier))
        {
            return false;
        }

        PurchasePending = true;
        EventPurchaseInitiated?.Invoke(Module.GetStorePackageDefinition(packageId));
        return true;
    }

    protected override void PreRegisterModule()
    {
        Module.OnPurchase += definition =>
        {
            EventStorePurchase?.Invoke(definition);
            OnStorePurchase(definition);
        };
        Module.OnPaymentSuccessfully += CompletePurchase;
        Module.OnUserCanceled += EndWithoutGoods;
        Module.OnError += message =>
        {
            PurchasePending = false;
            ServiceLogger.Log(this, message, ServiceLogger.LogTypes.Error);
            OnPaymentError(message);
            EventPaymentError?.Invoke(message);
        };
        Module.OnGetPaymentEvent += package => EventOnGetPaymentEvent?.Invoke(package);
    }

    protected virtual void OnStorePurchase(PaymentStorePackageDefinition definition)
    {
    }

    /// <summary>Gives the goods.</summary>
    /// <param name="package">What was bought, and in which transaction.</param>
    /// <param name="item">None where the server no longer knows the package.</param>
    protected virtual void OnPurchaseComplete(PaymentStorePackageDefinition package, PaymentItem? item)
    {
    }

    protected virtual void OnPaymentError(string message)
    {
    }

    /// <summary>Stores may report a purchase again whose goods the player has.</summary>
    protected virtual bool WasCompletedBefore(PaymentStorePackageDefinition definition) => false;

    private void CompletePurchase(PaymentStorePackageDefinition definition)
    {
        var isAwaited = Module.ProductPurchaseInProgress == definition.Identifier;
        if (WasCompletedBefore(definition))
        {
            if (isAwaited)
            {
                EndWithoutGoods();
            }

            return;
        }

        PurchasePending &= !isAwaited;
        var item = Module.GetPaymentItem(definition.Identifier);
        EventPurchaseComplete?.Invoke(definition, item);
        OnPurchaseComplete(definition, item);
        var product = Module.GetStorePackageDefinition(definition.Identifier);
        ServiceManager.GetService<AdjustService>().AutoSendPurchase(
            definition.TransactionID, (double)(product?.LocalizedPrice ?? 0), product?.IsoCurrencyCode ?? "");
    }

    private void EndWithoutGoods()
    {
        PurchasePending = false;
        EventPurchaseCanceled?.Invoke();
    }
}
