namespace Pelorin.PelorinConfig;

/// <summary>The price of one look of a room object.</summary>
/// <param name="Index">Its place among the variations.</param>
public readonly record struct PLAssetCurrencyStruct(int Index, CurrencyType CurrencyType, int Price);
