/*
 * Keeps the history of starter packages in the player's account: a list each of offers and
 * purchases, and the latest of both. A list grows by writing a new one with the old entries and
 * the added one. Noting a purchase asks for a save, while noting an offer leaves that to the
 * caller.
 */
namespace Pelorin;

public static class StarterPackageAccount
{
    extension(PlayerAccountService account)
    {
        public List<StarterPackagePurchase> GetStarterPackagePurchases() =>
            account.GenericGet<List<StarterPackagePurchase>>("StarterPackagePurchases", []);

        public void AddStarterPackagePurchases(StarterPackagePurchase newPurchase)
        {
            account.SetLatestPackagePurchase(newPurchase);
            account.GenericSet<List<StarterPackagePurchase>>(
                "StarterPackagePurchases", [.. account.GetStarterPackagePurchases(), newPurchase], save: true);
            // Comes after both writes, because it raises OnOfferEnded and the current package
            // depends on the latest purchase.
            ServiceManager.GetService<StarterPackagesService>().OnStarterPackageWasPurchased();
        }

        public List<StarterPackageOffer> GetStarterPackageOffers() => account.GenericGet<List<StarterPackageOffer>>("OfferedStarterPackageIds", []);

        // Added at the end, since the service reads the last entry as the most recent offer.
        public void AddStarterPackageOffer(StarterPackageOffer offer) =>
            account.GenericSet<List<StarterPackageOffer>>("OfferedStarterPackageIds", [.. account.GetStarterPackageOffers(), offer], save: false);

        public StarterPackageOffer? GetLatestPackageOffer() => account.GenericGet<StarterPackageOffer?>("LatestPackageOffer", null);

        public void SetLatestPackageOffer(StarterPackageOffer offer) => account.GenericSet("LatestPackageOffer", offer, save: false);

        public StarterPackagePurchase? GetLatestPackagePurchase() => account.GenericGet<StarterPackagePurchase?>("LatestPackagePurchase", null);

        public void SetLatestPackagePurchase(StarterPackagePurchase purchase) =>
            account.GenericSet("LatestPackagePurchase", purchase, save: false);
    }
}
