namespace Vostrel.Modules.Payment;

/// <summary>
/// Where players pay with real money. It answers each request in a later frame, and keeps every purchase until it is
/// confirmed: one that the game has not confirmed is reported again at the next start.
/// </summary>
public interface IStore
{
    /// <summary>It can be opened; until then the game asks again in each frame.</summary>
    bool IsReady => true;

    /// <summary>Makes the products known. The listener hears whether that worked, and then of all that is unconfirmed.</summary>
    void Open(IReadOnlyList<PaymentItem> products, IStoreListener listener);

    /// <summary>None for what it doesn't sell.</summary>
    StoreProduct? Find(string productId);

    /// <summary>Lets the player pay or think better of it. There is exactly one answer.</summary>
    void Buy(string productId);

    /// <summary>The player has the goods: the purchase may be forgotten.</summary>
    void Confirm(string transactionId);

    /// <summary>Reports again what the player owns for good, where there are such products.</summary>
    void Restore() => Log.Info("RestorePurchases FAIL. Not supported on this platform.");
}
