/*
 * Stands in for the shop's store and leaves every answer to the delegates of a test. Without a
 * delegate, Open and Buy stay silent, like a store that never replies. Confirm only notes the ids,
 * repeats included.
 */
namespace Pelorin.Tests.Shop;

/// <summary>A store that does whatever a test wants, also what it shouldn't.</summary>
internal sealed class ScriptedStore : IStore
{
    private IStoreListener? listener;

    public Action<IStoreListener, string>? WhenBuying { get; init; }

    public Action<IStoreListener>? WhenOpening { get; init; }

    public List<string> Confirmed { get; } = [];

    public static ScriptedStore InPlaceOfOwn(Action<IStoreListener, string> whenBuying)
    {
        var payment = StartedGame.Get<PLPaymentService>();
        // The listener is set here, so that Buy can answer even if Open is never called on this
        // store.
        var store = new ScriptedStore { WhenBuying = whenBuying, listener = payment.Node.Get<PaymentModule>() ?? Runtime.Current.Find<PaymentModule>() };
        payment.SetCustomStore(store);
        return store;
    }

    public void Open(IReadOnlyList<PaymentItem> products, IStoreListener storeListener)
    {
        listener = storeListener;
        WhenOpening?.Invoke(storeListener);
    }

    public StoreProduct? Find(string productId) => new(productId, 1, "€1.00", productId, "", "EUR");

    public void Buy(string productId) => WhenBuying?.Invoke(listener!, productId);

    public void Confirm(string transactionId) => Confirmed.Add(transactionId);
}
