namespace Pelorin;

public readonly record struct StarterPackagePurchase(string StarterPackageId, DateTime PurchaseDate);
