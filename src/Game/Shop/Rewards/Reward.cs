using System.Text.Json.Serialization;

namespace Pelorin.Payment;

/// <summary>An amount of one kind of good.</summary>
public sealed partial class Reward
{
    private List<Reward> ownRewards = [];

    public Reward()
    {
    }

    public Reward(RewardType identifier, int value, DisplayType displayType)
    {
        Identifier = identifier;
        Value = value;
        DisplayType = displayType;
    }

    public RewardType Identifier { get; set; }

    /// <summary>Pieces, or minutes for what lasts a while, or draws for a box.</summary>
    public int Value { get; set; }

    public DisplayType DisplayType { get; set; }

    /// <summary>What was drawn for a box when it was paid out last.</summary>
    [JsonIgnore]
    public IReadOnlyList<Reward> OwnRewards => ownRewards;

    /// <summary>Several of one kind become one, with the part that the first of them plays.</summary>
    public static List<Reward> CombineRewards(IEnumerable<Reward> rewards) => rewards
        .GroupBy(reward => reward.Identifier)
        .Select(kind => new Reward(kind.Key, int.CreateSaturating(kind.Sum(reward => (long)reward.Value)), kind.First().DisplayType))
        .ToList();

    public bool IsLootbox() => Identifier is RewardType.NormalBox or RewardType.BoosterBox or RewardType.BuffBox
        or RewardType.GoldBox or RewardType.HeartBox or RewardType.PowerupBox or RewardType.SilverBox;

    /// <summary>It only says how the shop shows the package.</summary>
    public bool IsMark() => Identifier is RewardType.BestOfferBadge or RewardType.VeryPopularBadge
        or RewardType.IsBigPremiumItem or RewardType.IsMediumPremiumItem;

    public bool IsBooster() => Identifier is RewardType.ColorBangBooster or RewardType.Hammer or RewardType.CrystalBall;

    /// <summary>Fills a box anew; everything else is left without contents.</summary>
    public void SetOwnRewards()
    {
        ownRewards = [];
        for (var draws = IsLootbox() ? Value : 0; draws > 0; draws--)
        {
            ownRewards.AddRange(ServiceManager.GetService<RewardService>().GetRandomLootbox(Identifier));
        }
    }

    /// <summary>A currency is shown with its bonus counted in.</summary>
    public int AmountIn(IEnumerable<Reward> package) => DisplayType != DisplayType.BaseCurrency
        ? Value
        : Value + package.Where(other => other.DisplayType == DisplayType.BonusCurrency && other.Identifier == Identifier).Sum(other => other.Value);

    public Sprite? GetIcon()
    {
        var icon = ServiceManager.GetService<PelorinResourceService>()
            .GetResource<Sprite>("Sprites", "RewardIcons", Identifier.ToString());
        if (icon == null)
        {
            Log.Error($"Reward Icon: {Identifier} couldnt be loaded");
        }

        return icon;
    }

    /// <param name="customAmount">Written in place of the reward's own value; -1 for none.</param>
    public string GetAmountString(int customAmount = -1)
    {
        var amount = customAmount == -1 ? Value : customAmount;
        switch (Identifier)
        {
            case RewardType.SoftCurrency or RewardType.PremiumCurrency:
                return TextConversion.CreateStringWithThousandSeparator(amount);
            case >= RewardType.DoubleCoins and <= RewardType.AutomaticStartPowerups:
                return $"{amount} {LocaUtilities.GetTranslation("reward_time_identifier")}";
            case >= RewardType.StartDynamite and < RewardType.BestOfferBadge:
            case var _ when IsLootbox():
                return $"{amount}x";
            default:
                Log.Warning($"Couldn't find a Reward string for Type: {Identifier}");
                return Identifier.ToString();
        }
    }
}
