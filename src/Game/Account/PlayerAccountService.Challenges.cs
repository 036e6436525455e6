/*
 * Saves how far the player is in a story challenge, and which challenges were tried before.
 * Progress is replaced as a whole record, so a change reads it, copies it with new values and sets
 * it again.
 */
namespace Pelorin;

public sealed partial class PlayerAccountService
{
    public StoryChallengeProgress GetStandardStoryChallengeProgress() => StoryChallengeProgress.None;

    public StoryChallengeProgress GetStoryChallengeprogress() =>
        GenericGet("StoryChallengeProgress", GetStandardStoryChallengeProgress());

    public void SetStoryChallengeProgress(StoryChallengeProgress progress) =>
        GenericSet("StoryChallengeProgress", progress, save: true);

    /// <summary>
    /// An id of -1 means that no challenge is running.
    /// </summary>
    public bool IsStoryChallengeInProgress() => GetStoryChallengeprogress().StoryChallengeId != -1;

    /// <summary>The player has bought more time.</summary>
    public void IncreaseStoryChallengeExtendAmount() =>
        SetStoryChallengeProgress(GetStoryChallengeprogress() with { ExtensionBought = true, LastExtension = Now });

    public List<int> GetTriedStoryChallenges() => GenericGet<List<int>>("TriedStoryChallenges", []);

    public void SetTriedStoryChallenges(List<int> challenges) => GenericSet("TriedStoryChallenges", challenges, save: true);

    public void AddTriedStoryChallenge(int id)
    {
        var tried = GetTriedStoryChallenges();
        // Keeps each id in the list once, and saves nothing when it is there already.
        if (!tried.Contains(id))
        {
            SetTriedStoryChallenges([.. tried, id]);
        }
    }
}
