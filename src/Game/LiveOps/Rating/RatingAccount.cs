/*
 * Keeps in the player's account whether a rating was given, which is false until set.
 */
namespace Pelorin;

public static class RatingAccount
{
    extension(PlayerAccountService account)
    {
        public bool GetRatingGiven() => account.GenericGet("RatingGiven", false);

        public void SetRatingGiven(bool given) => account.GenericSet("RatingGiven", given, save: true);
    }
}
