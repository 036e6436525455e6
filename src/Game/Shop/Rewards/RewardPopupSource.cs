/*
 * Names the occasion of a payout, by which RewardService.FinishPayout chooses what to record; only
 * StarterPackage, PiggyBank, AnimalTreatment and AnimalTreatmentAlbumPage have such a step.
 */
namespace Assets.Scripts.UI.Popups;

/// <summary>What the player gets something for.</summary>
public enum RewardPopupSource
{
    PremiumShop = 0,
    DailyLogin = 1,
    Lootbox = 2,
    FirstPayment = 3,
    PushNotification = 4,
    StarterPackage = 5,
    PiggyBank = 6,
    Gift = 7,
    StoryChallenge = 8,
    AnimalTreatment = 9,
    HotDeal = 10,
    Seasonpass = 11,
    AnimalTreatmentAlbumPage = 12,
    TeamPay = 13,
    BoosterOffer = 14,
}
