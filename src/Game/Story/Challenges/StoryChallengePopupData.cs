namespace Pelorin.UI.Popups;

public sealed class StoryChallengePopupData : IPopupData
{
    public int Id { get; init; }

    /// <summary>From the pictures of the clinic.</summary>
    public string DescriptionImage { get; init; } = "";

    /// <summary>The face that the speaker makes.</summary>
    public string NpcExpression { get; init; } = "";

    public TimeSpan RemainingTime { get; init; }

    public string RewardIdentifier { get; init; } = "";

    /// <summary>The challenge begins when the popup has closed.</summary>
    public bool IsStart { get; init; }

    public int WatchedCutscenes { get; init; }

    /// <summary>All of the chain.</summary>
    public int NeededCutscenes { get; init; }
}
