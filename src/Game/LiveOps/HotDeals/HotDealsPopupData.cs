/*
 * Carries the chosen deal and its package from HotDealsService to the popup.
 */
namespace Pelorin.UI.Popups;

public sealed record HotDealsPopupData(int Id, HotDealsTemplate Template, RewardsWithCost RewardsWithCost) : IPopupData;
