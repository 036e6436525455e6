namespace Pelorin.Payment;

/// <summary>A package of goods as the game's sheet describes it.</summary>
/// <param name="Cost">In the game's own money; what is sold for real money has its price in the store.</param>
/// <param name="Rewards">Shared by all payouts of the package.</param>
/// <param name="CustomSprite">The picture of the package; empty where it has none of its own.</param>
/// <param name="Id">Number of its row.</param>
/// <param name="RewardIdentifier">The name by which everybody asks for it.</param>
public sealed record RewardsWithCost(
    CurrencyWithAmount Cost, List<Reward> Rewards, string CustomSprite, int Id, string RewardIdentifier);
