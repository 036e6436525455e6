namespace Pelorin.Payment;

/// <summary>First the player has the goods, then it is written down, and only then something is shown.</summary>
public sealed partial class RewardService
{
    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>Sells a package for the game's own money, and shows it. Who has too little is led to the shop.</summary>
    /// <returns>Whether it was bought. What has no price is not for sale.</returns>
    public bool TryBuy(string identifier, RewardPopupSource source, Action? onRewardsGranted = null)
    {
        if (GetRewardsWithCost(identifier) is not { Cost: { Amount: > 0, CurrencyType: not CurrencyType.Stars } cost } package
            || !ServiceManager.GetService<CurrencyService>().TryBuy(
                cost.CurrencyType, cost.Amount, () => Grant(package.Rewards, source, identifier)))
        {
            return false;
        }

        OpenRewardPopup(package.Rewards, source, onRewardsGranted);
        return true;
    }

    /// <param name="identifier">The name of a package.</param>
    /// <param name="source">What it is for.</param>
    /// <param name="onRewardsGranted">Called when the player has closed the list of rewards; boxes are still to be opened then.</param>
    /// <param name="headerKey">The text above a gift.</param>
    /// <param name="contentKey">What is said to a gift.</param>
    public void PayOut(
        string identifier, RewardPopupSource source, Action? onRewardsGranted = null, string headerKey = "", string contentKey = "")
    {
        if (GetRewardsWithCost(identifier) is { } package)
        {
            PayOut(package.Rewards, source, identifier, onRewardsGranted, headerKey, contentKey);
        }
    }

    public void PayOut(
        IReadOnlyList<Reward> paid,
        RewardPopupSource source,
        string identifier = "",
        Action? onRewardsGranted = null,
        string headerKey = "",
        string contentKey = "")
    {
        Grant(paid, source, identifier);
        OpenRewardPopup(paid, source, onRewardsGranted, headerKey, contentKey);
    }

    /// <summary>Calls back at once.</summary>
    public void PayOutNoPopup(string identifier, RewardPopupSource source, Action? onRewardsGranted = null)
    {
        if (GetRewardsWithCost(identifier) is { } package)
        {
            PayOutNoPopup(package.Rewards, source, identifier, onRewardsGranted);
        }
    }

    public void PayOutNoPopup(
        IReadOnlyList<Reward> paid, RewardPopupSource source, string identifier = "", Action? onRewardsGranted = null)
    {
        Grant(paid, source, identifier);
        onRewardsGranted?.Invoke();
    }

    /// <summary>Shows what was granted before.</summary>
    public void PayOutNoRewards(string identifier, RewardPopupSource source, Action? onRewardsGranted = null)
    {
        if (GetRewardsWithCost(identifier) is { } package)
        {
            PayOutNoRewards(package.Rewards, source, onRewardsGranted);
        }
    }

    public void PayOutNoRewards(IReadOnlyList<Reward> paid, RewardPopupSource source, Action? onRewardsGranted = null) =>
        OpenRewardPopup(paid, source, onRewardsGranted);

    public void OpenRewardPopup(
        IReadOnlyList<Reward> paid,
        RewardPopupSource source,
        Action? onRewardsGranted = null,
        string headerKey = "",
        string contentKey = "") =>
        Popups.OpenPopup<RewardPopup, RewardPopupData>(
            new(paid, source, headerKey, contentKey), popup => popup.OnRewardsGranted = onRewardsGranted);

    /// <summary>Gives a box and begins with its opening.</summary>
    public void GiveLootboxWithoutRewardPopup(RewardType lootboxType, int amount, Action? onRewardsGranted = null) =>
        OpenLootbox(GrantLootbox(lootboxType, amount), onRewardsGranted);

    /// <summary>The player owns what is in it, and opens it later.</summary>
    public Reward GrantLootbox(RewardType lootboxType, int amount)
    {
        var lootbox = new Reward(lootboxType, amount, DisplayType.SmallItem);
        lootbox.SetOwnRewards();
        lootbox.GrantReward();
        return lootbox;
    }

    public void OpenLootbox(Reward lootbox, Action? onRewardsGranted = null) =>
        Popups.OpenPopup<LootboxPopup, LootboxPopupData>(new(onRewardsGranted, lootbox, GiveOutReward: true));

    private static void Grant(IReadOnlyList<Reward> paid, RewardPopupSource source, string identifier) => Account.SaveTogether(() =>
    {
        // Boxes come last, or the counters of what lies beside them would give them away.
        var goods = paid.Where(static reward => !reward.IsMark());
        foreach (var reward in goods.OrderBy(static reward => reward.IsLootbox()))
        {
            reward.SetOwnRewards();
            reward.GrantReward();
        }

        FinishPayout(source, identifier);
        Account.Save();
    });

    private static void FinishPayout(RewardPopupSource source, string identifier)
    {
        switch (source)
        {
            case RewardPopupSource.StarterPackage:
                Account.AddStarterPackagePurchases(new(identifier, ServiceManager.GetService<TimeService>().UtcNow));
                break;
            case RewardPopupSource.PiggyBank:
                Account.ResetPiggyBankAmount();
                break;
            case RewardPopupSource.AnimalTreatment:
                var progress = Account.GetAnimalTreatmentProgress();
                Account.SetAnimalTreatmentProgress(progress with { CollectedRewards = [.. progress.CollectedRewards, identifier] });
                break;
            case RewardPopupSource.AnimalTreatmentAlbumPage:
                Account.AddCollectedAlbumPage(identifier);
                break;
        }
    }
}
