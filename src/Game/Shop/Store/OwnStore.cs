/*
 * Sells the packages that have a price in the game's own configuration, and reports to the
 * listener as a store would. Buy opens a popup; if the player agrees, the purchase is written to a
 * file before the listener hears of it. It stays there until Confirm removes it, and Open hands
 * over again whatever is left from earlier runs.
 */
using System.Collections;
using System.Globalization;

namespace Pelorin.Payment;

/// <summary>The store of a game that is in no other: it asks the player one question and takes no money.</summary>
public sealed class OwnStore : Component, IStore
{
    private const string CurrencyCode = "EUR";

    private readonly Dictionary<string, StoreProduct> products = [];
    private UnconfirmedPurchases purchases = null!;
    private IStoreListener listener = null!;

    public void Open(IReadOnlyList<PaymentItem> items, IStoreListener storeListener)
    {
        listener = storeListener;
        purchases = new(Runtime.Platform.Data);
        var prices = ReadPrices();
        // Items without a price are left out, and Find returns null for them.
        foreach (var item in items.Where(item => prices.ContainsKey(item.PackageId)))
        {
            products[item.PackageId] = Describe(item.PackageId, prices[item.PackageId]);
        }

        Run(Begin());
    }

    public StoreProduct? Find(string productId) => products.GetValueOrDefault(productId);

    public void Buy(string productId)
    {
        // These three are shared by the two callbacks. Closing without Pay leaves the purchase
        // null and the reason UserCancelled.
        StorePurchase? purchase = null;
        var reason = PurchaseFailure.UserCancelled;
        var isAnswered = false;
        // The product must be one that Find knows; the indexer throws for others.
        ServiceManager.GetService<PLPopupService>().OpenPopup<StorePopup, StorePopupData>(new(products[productId], Pay, Answer));

        void Pay()
        {
            purchase = purchases.Add(productId);
            // Counts only if Add returned null because it couldn't write the file; otherwise
            // Report sees the purchase and ignores the reason.
            reason = PurchaseFailure.Unknown;
        }

        void Answer()
        {
            // A second answer would report the same purchase twice.
            if (!isAnswered)
            {
                isAnswered = true;
                Run(Report(productId, purchase, reason));
            }
        }
    }

    public void Confirm(string transactionId) => purchases.Remove(transactionId);

    private IEnumerator Begin()
    {
        // Lets Open return before the listener is called.
        yield return null;
        listener.OnInitialized();
        // Works on a copy, because a listener that confirms at once removes the purchase from the
        // list, which would break the loop.
        foreach (var purchase in purchases.All.ToArray())
        {
            listener.ProcessPurchase(purchase);
        }
    }

    private IEnumerator Report(string productId, StorePurchase? purchase, PurchaseFailure reason)
    {
        yield return null;
        if (purchase != null)
        {
            listener.ProcessPurchase(purchase);
        }
        else
        {
            listener.OnPurchaseFailed(productId, reason);
        }
    }

    /// <summary>
    /// A missing file counts as an empty list. Package names must be unique among the priced ones,
    /// or ToDictionary throws.
    /// </summary>
    private static Dictionary<string, decimal> ReadPrices() =>
        JsonText.Read<List<StorePackage>>(Runtime.Platform.Assets.Get<string>("Configs/StorePackages") ?? "[]")!
            .Where(static package => package.Price > 0)
            .ToDictionary(static package => package.PackageName!, static package => package.Price);

    private static StoreProduct Describe(string id, decimal price)
    {
        // Takes what follows the last dot: "a.b.coins" looks up "store_coins". Without a dot the
        // whole id is used.
        var title = LocaUtilities.GetTranslation("store_" + id[(id.LastIndexOf('.') + 1)..]);
        // A copy, since the culture's own format may be read-only. Separators and the place of the
        // symbol follow the device, but the currency is fixed: 4.99 reads "4,99 €" in German.
        var format = (NumberFormatInfo)Runtime.Platform.Device.Culture.NumberFormat.Clone();
        format.CurrencySymbol = CurrencyList.GetSymbol(CurrencyCode);
        format.CurrencyDecimalDigits = 2;
        return new(id, price, price.ToString("C", format), title, Description: "", CurrencyCode);
    }
}
