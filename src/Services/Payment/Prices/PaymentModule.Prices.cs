/*
 * Works out unit prices and the currency sign from the packages and their store definitions.
 * GetPricePerPremium and GetLocalizedCurrencySymbol go by the first package alone, the other
 * prices by the item given. Without a definition the answer is 0 or empty text.
 */
namespace Vostrel.Modules.Payment;

/// <summary>What things cost by the piece, for whoever compares packages.</summary>
public sealed partial class PaymentModule
{
    public PaymentStorePackageDefinition? GetFirstPaymentItem()
    {
        if (!IsInitialized)
        {
            Log.Warning("Payment not initialzed yet! Cannot return price per coin");
            return null;
        }

        if (paymentItems.Count == 0)
        {
            return null;
        }

        var definition = GetStorePackageDefinition(paymentItems[0].PackageId);
        if (definition == null)
        {
            Log.Warning($"Product with id {paymentItems[0].PackageId} not found! Cannot return price per coin");
        }

        return definition;
    }

    /// <summary>
    /// Rounding to two places can also end in 0: a price of 0.99 for 500 is 0.00198 each.
    /// </summary>
    public float GetPricePerPremium() => GetFirstPaymentItem() is { } first && paymentItems[0].Value > 0
        ? (float)Math.Round(first.LocalizedPrice / paymentItems[0].Value, 2)
        : 0;

    public decimal GetPricePerIngameUnit(PaymentItem refItem) => GetPricePer(refItem, units: 1);

    public decimal GetPricePer100IngameUnit(PaymentItem refItem) => GetPricePer(refItem, units: 100);

    public string GetLocalizedCurrencySymbol() => GetFirstPaymentItem() is { } first ? CurrencyList.GetSymbol(first.IsoCurrencyCode) : "";

    /// <summary>
    /// Not rounded: 4.99 for 500 units gives 0.998 per 100. The check for more than 0 also keeps
    /// the division from throwing.
    /// </summary>
    private decimal GetPricePer(PaymentItem item, int units) =>
        item.IngameCurrency > 0 && GetStorePackageDefinition(item.PackageId) is { } product
            ? product.LocalizedPrice * units / item.IngameCurrency
            : 0;
}
