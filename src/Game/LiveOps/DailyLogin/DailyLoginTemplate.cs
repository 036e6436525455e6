namespace Pelorin.PelorinConfig;

/// <summary>What a day of playing in a row brings.</summary>
public sealed class DailyLoginTemplate : ConfigItem
{
    /// <summary>Counted from 0.</summary>
    public int Day { get; set; }

    public string RewardIdentifier { get; set; } = "";
}
