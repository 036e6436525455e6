namespace Pelorin.UI.Popups.PremiumShop;

/// <summary>A package on its shelf.</summary>
/// <param name="PackageId">Its name.</param>
/// <param name="RewardsWithCost">The goods, with their price in the game's own money.</param>
/// <param name="PaymentItem">None for what isn't sold for real money.</param>
/// <param name="Product">How the store sells it; none where it doesn't.</param>
public readonly record struct ItemData(
    string PackageId, RewardsWithCost RewardsWithCost, PaymentItem? PaymentItem, PaymentStorePackageDefinition? Product)
{
    public ItemDisplaySize DisplaySize =>
        Holds(RewardType.IsBigPremiumItem) ? ItemDisplaySize.Big
        : Holds(RewardType.IsMediumPremiumItem) ? ItemDisplaySize.Medium
        : ItemDisplaySize.Small;

    /// <summary>Without any price it would be a present.</summary>
    public bool HasPrice => PaymentItem != null ? Product != null : RewardsWithCost.Cost.Amount > 0;

    /// <summary>The largest and dearest first. Prices in coins and diamonds are compared by their numbers.</summary>
    public static List<ItemData> Sort(IEnumerable<ItemData> items) => items
        .OrderBy(item => item.DisplaySize)
        .ThenByDescending(item => item.Product?.LocalizedPrice ?? -1)
        .ThenByDescending(item => item.RewardsWithCost.Cost.Amount)
        .ToList();

    private bool Holds(RewardType mark) => RewardsWithCost.Rewards.Exists(reward => reward.Identifier == mark);
}
