/*
 * Keeps the booster kinds that have already been offered in the player's account, under a key that
 * reading and writing must share.
 */
namespace Pelorin;

public static class BoosterOfferAccount
{
    extension(PlayerAccountService account)
    {
        public List<BoosterType> GetOfferedBoosterOffers() => account.GenericGet<List<BoosterType>>("OfferedBoosterOffers", []);

        public void SetOfferedBoosterOffers(List<BoosterType> boosters) => account.GenericSet("OfferedBoosterOffers", boosters, save: true);

        // Saves a new list at once. A kind added twice is stored twice, which a Contains check
        // doesn't notice.
        public void AddOfferedBoosterOffer(BoosterType boosterType) =>
            account.SetOfferedBoosterOffers([.. account.GetOfferedBoosterOffers(), boosterType]);
    }
}
