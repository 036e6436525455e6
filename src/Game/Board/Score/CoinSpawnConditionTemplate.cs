namespace Pelorin.PelorinConfig;

/// <summary>How many coins a group of a certain size would bring.</summary>
public sealed class CoinSpawnConditionTemplate : ConfigItem
{
    public int Minimum { get; set; }

    public int Maximum { get; set; }

    public int BubblesPerCoin { get; set; }
}
