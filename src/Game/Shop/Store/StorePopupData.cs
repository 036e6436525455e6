namespace Pelorin.UI.Popups;

/// <param name="Product">What is for sale.</param>
/// <param name="Buy">The player wants it.</param>
/// <param name="Closed">However the popup has gone.</param>
public sealed record StorePopupData(StoreProduct Product, Action Buy, Action Closed) : IPopupData;
