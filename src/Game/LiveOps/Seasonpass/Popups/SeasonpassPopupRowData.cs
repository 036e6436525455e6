namespace Pelorin.UI.Popups;

/// <param name="Tier">The rank, counted from 1.</param>
/// <param name="IsTierReached">Its presents can be fetched.</param>
/// <param name="HasPurchasedPremium">The player owns the second present of every rank.</param>
public readonly record struct SeasonpassPopupRowData(int Tier, bool IsTierReached, bool HasPurchasedPremium);
