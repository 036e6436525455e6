namespace Vostrel.Modules.Payment;

/// <param name="Price">In the currency of the code.</param>
/// <param name="PriceText">As the player is to read it.</param>
/// <param name="IsoCurrencyCode">Such as EUR.</param>
/// <param name="IsAvailable">Whether it can be bought now.</param>
public sealed record StoreProduct(
    string Id, decimal Price, string PriceText, string Title, string Description, string IsoCurrencyCode, bool IsAvailable = true);
