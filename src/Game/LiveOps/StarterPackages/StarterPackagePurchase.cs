namespace Pelorin;

/// <param name="StarterPackageId">What the store calls it, whatever the name says.</param>
public readonly record struct StarterPackagePurchase(string StarterPackageId, DateTime PurchaseDate);
