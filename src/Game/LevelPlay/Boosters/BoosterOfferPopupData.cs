namespace Pelorin.UI.Popups;

public sealed class BoosterOfferPopupData : IPopupData
{
    /// <summary>The package, in the store and among the rewards.</summary>
    public required string RewardIdentifier { get; init; }

    /// <summary>The boosters in it.</summary>
    public required Reward BoosterReward { get; init; }
}
