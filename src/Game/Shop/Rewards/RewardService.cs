using System.Collections;
using System.Text.Json;

namespace Pelorin.Payment;

/// <summary>Knows every package of goods, and is the only one to give them away.</summary>
public sealed partial class RewardService : Component, IInitializeableService
{
    private readonly Dictionary<string, RewardsWithCost> rewards = [];

    /// <summary>By the names of the packages, in the order of the sheet.</summary>
    public IReadOnlyDictionary<string, RewardsWithCost> Rewards => rewards;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.ConfigService;

    public IEnumerator Initialize()
    {
        foreach (var row in ServiceManager.GetService<ConfigWrapper>().GetAllRewardConfigs())
        {
            Add(row);
        }

        IsInitialized = true;
        yield break;
    }

    /// <summary>None, and an error in the log, for a name that there is no package of, or where a sheet or gift has left it out.</summary>
    public RewardsWithCost? GetRewardsWithCost(string? identifier)
    {
        if (!rewards.TryGetValue(identifier ?? "", out var package))
        {
            Log.Error($"Identifier: {identifier} not implemented in Reward Service");
        }

        return package;
    }

    /// <summary>One of the packages that are made for such a box, or nothing where there are none.</summary>
    public IReadOnlyList<Reward> GetRandomLootbox(RewardType lootboxType)
    {
        var prefix = $"com.vostrel.pelorin.{lootboxType}".ToLowerInvariant();
        var contents = rewards.Values.Where(package => package.RewardIdentifier.StartsWith(prefix, StringComparison.Ordinal)
            && !package.RewardIdentifier.Contains("free", StringComparison.Ordinal)).ToList();
        if (contents.Count > 0)
        {
            return Runtime.Random.Pick(contents).Rewards;
        }

        Log.Error($"There is nothing to put into a {lootboxType}.");
        return [];
    }

    public Sprite? GetCurrencySpriteFromCurrencyType(CurrencyType currencyType) =>
        ServiceManager.GetService<PelorinResourceService>().GetResource<Sprite>("Sprites", currencyType switch
        {
            CurrencyType.Stars => "Star",
            CurrencyType.Coins => "SoftCurrency",
            CurrencyType.Diamonds => "PremiumCurrency",
            _ => "",
        });

    protected override void Destroyed()
    {
        if (ServiceManager.HasService<RewardService>())
        {
            ServiceManager.UnRegister(this);
        }
    }

    /// <summary>A row that can't be used costs one package, not the start of the game.</summary>
    private void Add(RewardTemplate row)
    {
        try
        {
            if (!rewards.TryAdd(row.Identifier, new(row.CostObject, row.RewardList, row.CustomSprite, row.Id, row.Identifier)))
            {
                Log.Error($"Row {row.Id} of the rewards is left out: there is another \"{row.Identifier}\".");
            }
        }
        catch (JsonException exception)
        {
            Log.Error($"Row {row.Id} of the rewards, \"{row.Identifier}\", is left out: {exception.Message}");
        }
    }
}
