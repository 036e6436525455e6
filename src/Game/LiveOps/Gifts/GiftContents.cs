using ItemData = Vostrel.Services.Savegame.Submodules.Notifications.Data.Notifications.ItemData;

namespace Pelorin.Manager;

/// <summary>What is in a gift. People write it by hand, so it may name anything, any number of times.</summary>
public static class GiftContents
{
    private const int MostOfAPackage = 1000;

    /// <summary>What there is no package of is left out, and the rest still arrives.</summary>
    public static List<Reward> Unpack(IEnumerable<ItemData> items, RewardService catalogue) => Reward.CombineRewards(
        from item in items.OfType<ItemData>()
        let package = catalogue.GetRewardsWithCost(item.ItemIdentifier)
        where package != null
        from reward in package.Rewards
        select new Reward(reward.Identifier, reward.Value * Math.Clamp(item.Amount, 1, MostOfAPackage), reward.DisplayType));
}
