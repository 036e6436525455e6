namespace Pelorin;

/// <summary>The story challenge that the player is in.</summary>
public readonly record struct StoryChallengeProgress(
    int StoryChallengeId, DateTime ActivationTime, DateTime LastExtension, bool ExtensionBought)
{
    public static readonly StoryChallengeProgress None = new() { StoryChallengeId = -1 };
}
