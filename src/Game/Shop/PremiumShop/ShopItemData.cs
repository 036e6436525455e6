namespace Pelorin.PelorinConfig;

/// <summary>A package on a shelf of the shop.</summary>
public readonly record struct ShopItemData(string PackageIdentifier);
