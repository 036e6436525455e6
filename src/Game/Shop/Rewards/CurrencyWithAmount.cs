namespace Pelorin.Payment;

/// <summary>A price in the game's own money.</summary>
public readonly record struct CurrencyWithAmount(CurrencyType CurrencyType, int Amount);
