/*
 * Keeps the running story challenge and the ids of the tried ones in the player's account, under
 * one key each. Both setters ask for a save with the write, and the methods that change something
 * read the stored value first and write a changed copy back through them.
 */
namespace Pelorin;

public static class StoryChallengeAccount
{
    extension(PlayerAccountService account)
    {
        public StoryChallengeProgress GetStandardStoryChallengeProgress() => StoryChallengeProgress.None;

        public StoryChallengeProgress GetStoryChallengeprogress() =>
            account.GenericGet("StoryChallengeProgress", account.GetStandardStoryChallengeProgress());

        public void SetStoryChallengeProgress(StoryChallengeProgress progress) =>
            account.GenericSet("StoryChallengeProgress", progress, save: true);

        // An account with nothing stored reads as None, whose id is -1, and so counts as not in a
        // challenge.
        public bool IsStoryChallengeInProgress() => account.GetStoryChallengeprogress().StoryChallengeId != -1;

        /// <summary>The player has bought more time.</summary>
        public void IncreaseStoryChallengeExtendAmount() =>
            account.SetStoryChallengeProgress(account.GetStoryChallengeprogress() with { ExtensionBought = true, LastExtension = account.Now });

        public List<int> GetTriedStoryChallenges() => account.GenericGet<List<int>>("TriedStoryChallenges", []);

        public void SetTriedStoryChallenges(List<int> challenges) => account.GenericSet("TriedStoryChallenges", challenges, save: true);

        // An id that is already there causes no second entry and no save.
        public void AddTriedStoryChallenge(int id)
        {
            var tried = account.GetTriedStoryChallenges();
            if (!tried.Contains(id))
            {
                account.SetTriedStoryChallenges([.. tried, id]);
            }
        }
    }
}
