namespace Pelorin.BubbleMinigame;

public sealed partial class BoosterButton
{
    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>An offer once for each kind, and later the shop.</summary>
    private void OfferMore()
    {
        var id = $"com.vostrel.pelorin.booster_offer_{(int)BoosterType}";
        if (!Boosters.BoosterOfferAlreadyOffered(BoosterType)
            && Boosters.BoosterOfferIsAllowedInLevel(BoosterType)
            && ServiceManager.GetService<RewardService>().GetRewardsWithCost(id)?.Rewards is [var booster, ..])
        {
            if (!Popups.IsOpenOrPending<BoosterOfferPopup>())
            {
                Popups.EnqueuePopup<BoosterOfferPopup, BoosterOfferPopupData>(new() { BoosterReward = booster, RewardIdentifier = id });
            }

            return;
        }

        ServiceManager.GetService<PLPaymentService>().ShowBoosters();
    }
}
