/*
 * Chooses what a press on an empty booster button opens: the offer for its kind, or else the
 * premium shop at the booster tab. PressButton comes here once the available count is zero or
 * less.
 */
namespace Pelorin.BubbleMinigame;

public sealed partial class BoosterButton
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>An offer once for each kind, and later the shop.</summary>
    private void OfferMore()
    {
        if (Popups.IsOpenOrPending<BoosterOfferPopup>())
        {
            return;
        }

        var id = BoosterOfferPopup.PackageOf(BoosterType);
        // The list pattern takes the first reward. A missing package or an empty list fails it and
        // leads to the shop.
        if (!Boosters.BoosterOfferAlreadyOffered(BoosterType)
            && Boosters.BoosterOfferIsAllowedInLevel(BoosterType)
            && ServiceManager.GetService<RewardService>().GetRewardsWithCost(id)?.Rewards is [var booster, ..])
        {
            Popups.EnqueuePopup<BoosterOfferPopup, BoosterOfferPopupData>(new() { BoosterReward = booster, RewardIdentifier = id });
        }
        else
        {
            Popups.OpenPopup<PremiumShopPopup, PremiumShopPopupData>(
                new() { StartingTabId = PremiumShopPopupTabId.Booster, ScrollToBottom = true, SwapUI = true });
        }
    }
}
