/*
 * Carries either a product's price and texts or a purchase's transaction, depending on the
 * constructor; what the other one would set stays empty or 0, and nothing changes afterwards.
 */
namespace Vostrel.Modules.Payment;

/// <summary>A product of the store as the game sees it, or a purchase of it.</summary>
public sealed class PaymentStorePackageDefinition
{
    public PaymentStorePackageDefinition(
        string identifier,
        decimal localizedPrice,
        string localizedPriceString,
        string localizedName,
        string localizedDescription,
        string isoCurrencyCode)
    {
        Identifier = identifier;
        LocalizedPrice = localizedPrice;
        LocalizedPriceString = localizedPriceString;
        LocalizedName = localizedName;
        LocalizedDescription = localizedDescription;
        IsoCurrencyCode = isoCurrencyCode;
    }

    /// <summary>
    /// Has no price or currency. Whoever needs them for a purchase looks the product up by
    /// Identifier, as PaymentService does when it reports a completed one.
    /// </summary>
    public PaymentStorePackageDefinition(string identifier, string transactionID)
    {
        Identifier = identifier;
        TransactionID = transactionID;
    }

    public string Identifier { get; }

    /// <summary>What the player reads.</summary>
    public string LocalizedPriceString { get; } = "";

    public decimal LocalizedPrice { get; }

    public string LocalizedName { get; } = "";

    public string LocalizedDescription { get; } = "";

    /// <summary>Only of a purchase.</summary>
    public string TransactionID { get; } = "";

    public string IsoCurrencyCode { get; } = "";
}
