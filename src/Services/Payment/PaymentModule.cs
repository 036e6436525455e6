namespace Vostrel.Modules.Payment;

/// <summary>Opens the store with all that is sold, and leads each purchase through it.</summary>
public sealed partial class PaymentModule : Component, IPaymentModule, IStoreListener
{
    /// <summary>Where the preferences keep the player's number at the shop.</summary>
    internal const string PlayerIdKey = "Payment_PlayerId";

    private List<PaymentItem> paymentItems = [];

    public event PaymentErrorCallback? OnError;

    /// <summary>Where it is bought; set before <see cref="Initialize"/>.</summary>
    public IStore? PurchasingModule { get; private set; }

    public int GameId { get; private set; }

    /// <summary>0 as long as nobody is known who could pay.</summary>
    public long PlayerId { get; private set; }

    public void SetGameId(int id) => GameId = id;

    public void SetPlayerId(long playerId)
    {
        PlayerId = playerId;
        Runtime.Platform.Preferences.SetText(PlayerIdKey, playerId.ToString());
    }

    public void SetPaymentItems(IEnumerable<PaymentItem> items)
    {
        paymentItems = [.. items];
        Log.Info($"Initialized {paymentItems.Count} paymentitems.");
    }

    public IReadOnlyList<PaymentItem> GetPaymentItems()
    {
        if (!IsInitialized)
        {
            Log.Warning("Payment not yet initialized");
        }

        return paymentItems;
    }

    public PaymentItem? GetPaymentItem(string packageId)
    {
        var item = paymentItems.Find(item => item.PackageId == packageId);
        if (item == null)
        {
            Log.Error($"Unable to find paymentitem with packageId ({packageId})");
        }

        return item;
    }

    /// <summary>None before the store is open, and for what it doesn't sell.</summary>
    public StoreProduct? GetProduct(string packageId) => IsInitialized ? PurchasingModule!.Find(packageId) : null;

    public PaymentStorePackageDefinition? GetStorePackageDefinition(string packageId) => GetProduct(packageId) is { } product
        ? new(product.Id, product.Price, product.PriceText, product.Title, product.Description, product.IsoCurrencyCode)
        : null;

    void IModule.Dispose()
    {
        OnError = null;
        OnPaymentInitialized = OnPaymentInitialisationFailed = OnUserCanceled = null;
        OnPurchase = OnPaymentSuccessfully = null;
        OnGetPaymentEvent = null;
    }
}
