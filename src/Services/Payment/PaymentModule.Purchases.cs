namespace Vostrel.Modules.Payment;

/// <summary>The store keeps each purchase until the player has the goods for certain. Only then it is confirmed.</summary>
public sealed partial class PaymentModule
{
    private const string Damaged = "Product purchase failed! Please contact our support team.";

    private readonly List<StorePurchase> leftovers = [];
    private bool takesLeftovers;
    private string? lastLeftover;

    /// <summary>The store has taken money for what the player has just chosen.</summary>
    public event PaymentPurchaseCallback? OnPurchase;

    /// <summary>Whoever listens gives the goods.</summary>
    public event PaymentPurchaseCallback? OnPaymentSuccessfully;

    public event PaymentCallback? OnUserCanceled;

    /// <summary>What the player is just paying for.</summary>
    public string? ProductPurchaseInProgress { get; private set; }

    /// <summary>Asked once the goods are given: whether they are safe, so that the store may forget the purchase.</summary>
    public Func<PaymentStorePackageDefinition, bool> MayConfirm { get; set; } = static _ => true;

    /// <returns>Whether the store was asked. Its answer comes later.</returns>
    public bool Purchase(string packageId, string paymentEventIdentifier = "")
    {
        if (!IsInitialized)
        {
            return Refuse("Purchasing not yet initialized!");
        }

        if (PlayerId == 0)
        {
            return Refuse("Player ID was not set! Check the module documentation for further informations!");
        }

        ChooseEventOption(packageId, paymentEventIdentifier);
        if (ProductPurchaseInProgress != null)
        {
            Log.Error("A purchase is already in process!");
            return false;
        }

        try
        {
            if (GetProduct(packageId) is not { IsAvailable: true })
            {
                return Refuse("Product not available!");
            }

            ProductPurchaseInProgress = packageId;
            Log.Info($"Purchasing product asynchronously: '{packageId}'");
            PurchasingModule!.Buy(packageId);
            return true;
        }
        catch (Exception exception)
        {
            ProductPurchaseInProgress = null;
            return Refuse($"Error: {exception}");
        }

        bool Refuse(string reason)
        {
            Log.Error($"Purchasing item '{packageId}' failed! {reason}");
            return false;
        }
    }

    /// <summary>From now on the game can give what was paid for in an earlier run.</summary>
    public void TakeLeftovers()
    {
        takesLeftovers = true;
        foreach (var purchase in leftovers.ToArray())
        {
            leftovers.Remove(purchase);
            ProcessPurchase(purchase);
        }
    }

    public void ProcessPurchase(StorePurchase purchase)
    {
        if (purchase is not { ProductId: { Length: > 0 } product, TransactionId: { Length: > 0 } transaction })
        {
            ProductPurchaseInProgress = null;
            OnError?.Invoke(Damaged);
            return;
        }

        // Something else may come up while the player is paying.
        var isAwaited = product == ProductPurchaseInProgress;
        if (!isAwaited && !takesLeftovers)
        {
            leftovers.Add(purchase);
            return;
        }

        if (!isAwaited && string.Equals(transaction, lastLeftover, StringComparison.OrdinalIgnoreCase))
        {
            Log.Warning("Duplicate pendings");
            return;
        }

        lastLeftover = isAwaited ? lastLeftover : transaction;
        Complete(new(product, transaction), isAwaited);
    }

    public void OnPurchaseFailed(string productId, PurchaseFailure reason)
    {
        Log.Info($"Purchase failed. Reason {reason}");
        EndPurchase();
        if (reason == PurchaseFailure.UserCancelled)
        {
            OnUserCanceled?.Invoke();
        }
        else
        {
            OnError?.Invoke($"{reason} \nProductID was: {productId}");
        }
    }

    public void SetTransactionAsFinished(PaymentStorePackageDefinition definition) => PurchasingModule!.Confirm(definition.TransactionID);

    public void RestorePurchases()
    {
        if (IsInitialized)
        {
            PurchasingModule!.Restore();
        }
        else
        {
            Log.Warning("RestorePurchases FAIL. Not initialized.");
        }
    }

    /// <summary>Whatever fails here, the next purchase is possible, and this one comes again at the next start. Only who waits for it is told.</summary>
    private void Complete(PaymentStorePackageDefinition definition, bool isAwaited)
    {
        try
        {
            if (isAwaited)
            {
                OnPurchase?.Invoke(definition);
            }

            OnPaymentSuccessfully?.Invoke(definition);
            if (MayConfirm(definition))
            {
                SetTransactionAsFinished(definition);
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"completing the purchase of {definition.Identifier}");
            if (isAwaited)
            {
                OnError?.Invoke(Damaged);
            }
        }
        finally
        {
            if (isAwaited)
            {
                EndPurchase();
            }
        }
    }

    private void EndPurchase()
    {
        ProductPurchaseInProgress = null;
        AskForEventsAfterPurchase();
    }
}
