namespace Pelorin.StoryChallenges;

public sealed class StoryChallengeService : Component, IService
{
    /// <summary>The player has so much time for a part of the story.</summary>
    public bool IsChallengeActive => false;

    /// <summary>Cutscenes of it that the player has seen.</summary>
    public int CurrentProgress => 0;

    public int MaxProgress => 0;

    /// <summary>Seconds.</summary>
    public int GetRemainingTime() => 0;
}
