namespace Pelorin.Overworld;

/// <summary>A look that the player has paid for.</summary>
public readonly record struct PLAssetUserPurchase(int PLAssetId, int PLAssetVariant, DateTime PurchaseDate);
