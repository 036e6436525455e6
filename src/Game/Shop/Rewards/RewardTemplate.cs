using System.Text.Json.Serialization;

namespace Pelorin.PelorinConfig;

/// <summary>A package of goods with its price.</summary>
public sealed class RewardTemplate : ConfigItem
{
    /// <summary>Unique; other sheets and the store name the package by it.</summary>
    public string Identifier { get; set; } = "";

    [HoldsJson(typeof(Reward[]))]
    public string Rewards { get; set; } = "";

    [HoldsJson(typeof(CurrencyWithAmount))]
    public string Cost { get; set; } = "";

    /// <summary>The picture of the package, where it has one of its own.</summary>
    public string CustomSprite { get; set; } = "";

    /// <summary>New objects at every call: payouts write into them.</summary>
    [JsonIgnore]
    public List<Reward> RewardList
    {
        get => [.. ParsedList<Reward>.Read(Rewards).OfType<Reward>()];
        set => Rewards = JsonText.Write(value);
    }

    [JsonIgnore]
    public CurrencyWithAmount CostObject
    {
        get => Cost.Length == 0 ? default : JsonText.Read<CurrencyWithAmount>(Cost);
        set => Cost = JsonText.Write(value);
    }
}
