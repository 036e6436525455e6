namespace Vostrel.Modules.Payment;

/// <summary>What a store tells the game.</summary>
public interface IStoreListener
{
    void OnInitialized();

    void OnInitializeFailed(StoreStartFailure reason);

    /// <summary>It was paid for, now or in an earlier run.</summary>
    void ProcessPurchase(StorePurchase purchase);

    void OnPurchaseFailed(string productId, PurchaseFailure reason);
}
