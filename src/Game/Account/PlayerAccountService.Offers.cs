/*
 * Remembers offers, purchases, daily logins and the gift for a lost level, each as its own saved
 * value read through GenericGet and written through GenericSet. The Add methods read the saved
 * list, append one entry and store the result as a new list, without looking for duplicates.
 * Setters that pass save: false only change the savegame in memory, and the next save by anyone
 * takes them along. The three popup flags are plain properties and are not saved.
 */
namespace Pelorin;

/// <summary>Which offers and gifts the player has seen, bought or collected.</summary>
public sealed partial class PlayerAccountService
{
    /// <summary>This and the next two: shown since the game was started.</summary>
    public bool HotDealOpened { get; set; }

    public bool FirstPaymentPopupOpened { get; set; }

    public bool PiggyBankOpened { get; set; }

    public List<StarterPackagePurchase> GetStarterPackagePurchases() =>
        GenericGet<List<StarterPackagePurchase>>("StarterPackagePurchases", []);

    /// <summary>
    /// The latest purchase is put into the savegame first without a save, so the save asked for by
    /// the list write covers both. StarterPackagesService is told last and finds the new purchase
    /// already stored.
    /// </summary>
    public void AddStarterPackagePurchases(StarterPackagePurchase newPurchase)
    {
        SetLatestPackagePurchase(newPurchase);
        GenericSet<List<StarterPackagePurchase>>(
            "StarterPackagePurchases", [.. GetStarterPackagePurchases(), newPurchase], save: true);
        ServiceManager.GetService<StarterPackagesService>().OnStarterPackageWasPurchased();
    }

    public List<StarterPackageOffer> GetStarterPackageOffers() => GenericGet<List<StarterPackageOffer>>("OfferedStarterPackageIds", []);

    /// <summary>
    /// Stays in memory until something else saves, unlike a purchase, which asks for a save at
    /// once.
    /// </summary>
    public void AddStarterPackageOffer(StarterPackageOffer offer) =>
        GenericSet<List<StarterPackageOffer>>("OfferedStarterPackageIds", [.. GetStarterPackageOffers(), offer], save: false);

    /// <summary>
    /// Null until an offer was stored. The list of offers is a separate value, and
    /// AddStarterPackageOffer does not touch this one.
    /// </summary>
    public StarterPackageOffer? GetLatestPackageOffer() => GenericGet<StarterPackageOffer?>("LatestPackageOffer", null);

    public void SetLatestPackageOffer(StarterPackageOffer offer) => GenericSet("LatestPackageOffer", offer, save: false);

    public StarterPackagePurchase? GetLatestPackagePurchase() => GenericGet<StarterPackagePurchase?>("LatestPackagePurchase", null);

    public void SetLatestPackagePurchase(StarterPackagePurchase purchase) =>
        GenericSet("LatestPackagePurchase", purchase, save: false);

    public List<int> GetBoughtHotDeals() => GenericGet<List<int>>("BoughtHotDeals", []);

    public void SetBoughtHotDeals(List<int> hotDeals) => GenericSet("BoughtHotDeals", hotDeals, save: true);

    /// <summary>
    /// Each call saves the whole list, and an id bought twice appears twice.
    /// </summary>
    public void AddBoughtHotDeals(int id) => SetBoughtHotDeals([.. GetBoughtHotDeals(), id]);

    public List<BoosterType> GetOfferedBoosterOffers() => GenericGet<List<BoosterType>>("OfferedBoosterOffers", []);

    public void SetOfferedBoosterOffers(List<BoosterType> boosters) => GenericSet("OfferedBoosterOffers", boosters, save: true);

    public void AddOfferedBoosterOffer(BoosterType boosterType) =>
        SetOfferedBoosterOffers([.. GetOfferedBoosterOffers(), boosterType]);

    public List<DateTime> GetDailyLoginDates() => GenericGet<List<DateTime>>("DailyLoginDates", []);

    public void SetDailyLoginDates(List<DateTime> dates) => GenericSet("DailyLoginDates", dates, save: false);

    /// <summary>
    /// True by default, so a player without a saved value counts as never rewarded.
    /// </summary>
    public bool GetDailyLoginWasNeverRewarded() => GenericGet("DailyLoginWasNeverRewarded", true);

    public void SetDailyLoginWasNeverRewarded(bool neverRewarded) =>
        GenericSet("DailyLoginWasNeverRewarded", neverRewarded, save: false);

    /// <summary>
    /// No setter is passed, so the default is not stored: until a date is set, every call gives the
    /// current server time.
    /// </summary>
    public DateTime GetFirstPaymentItemLastFetchedDate() => GenericGet("FirstPaymentItemLastFetchedDate", Now);

    public void SetFirstPaymentItemLastFetchedDate(DateTime date) =>
        GenericSet("FirstPaymentItemLastFetchedDate", date, save: false);

    /// <summary>The player lost the last level and didn't want to buy more turns.</summary>
    public bool GetLastLevelFailed() => GenericGet("LastLevelRefillRefused", false);

    public void SetLastLevelFailed(bool failed) => GenericSet("LastLevelRefillRefused", failed, save: true);

    public int GetCollectedLevelRetryBonusAmount() => GenericGet("CollectedLevelRetryBonusAmount", 0);

    /// <summary>
    /// The limit is not applied here but in CanRecieveLevelRetryBonus, which needs an amount below
    /// it: with a limit of 3, amounts 0 to 2 still allow a gift.
    /// </summary>
    public void SetCollectedLevelRetryBonusAmount(int amount) => GenericSet("CollectedLevelRetryBonusAmount", amount, save: true);

    /// <summary>A gift may call the player back to the lost level.</summary>
    public bool CanRecieveLevelRetryBonus() =>
        GetLastLevelFailed() && GetCollectedLevelRetryBonusAmount() < Constants.MaxLevelRetryRewards;
}
