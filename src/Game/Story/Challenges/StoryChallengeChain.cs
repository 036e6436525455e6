namespace Pelorin.StoryChallenges;

/// <summary>A challenge is a chain of cutscenes: the first one offers it, the last one wins it.</summary>
public static class StoryChallengeChain
{
    /// <summary>The one that the end of a cutscene offers. None that was tried before, or that there is nothing left to do in.</summary>
    public static StoryChallengeTemplate? FindOffer(
        IEnumerable<StoryChallengeTemplate> challenges, int cutscene, ICollection<int> tried, ICollection<int> finished) =>
        challenges.FirstOrDefault(challenge => challenge.CutsceneIds.Contains(cutscene)) is { } challenge
            && !tried.Contains(challenge.Id)
            && !IsWon(challenge, finished)
                ? challenge
                : null;

    public static bool IsWon(StoryChallengeTemplate challenge, ICollection<int> finished) => finished.Contains(challenge.CutsceneIds[^1]);

    /// <summary>Cutscenes of the chain that the player has seen, the first one included.</summary>
    public static int CountWatched(StoryChallengeTemplate challenge, ICollection<int> finished) =>
        challenge.CutsceneIds.Distinct().Count(finished.Contains);

    /// <summary>Cutscenes after the first one that the player has to buy.</summary>
    public static int CountNeeded(StoryChallengeTemplate challenge, ICollection<int> unlockable) =>
        challenge.CutsceneIds.Skip(1).Count(unlockable.Contains);

    /// <summary>More time counts from when it was bought.</summary>
    public static DateTime EndOf(StoryChallengeTemplate challenge, StoryChallengeProgress progress, TimeSpan extension) =>
        progress.ExtensionBought ? progress.LastExtension + extension : progress.ActivationTime + challenge.DurationTimeSpan;
}
