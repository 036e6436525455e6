namespace Pelorin.PelorinConfig;

/// <summary>A reminder for players who have been away.</summary>
public sealed class PushNotificationTemplate : ConfigItem
{
    /// <summary>Seconds after leaving the game.</summary>
    public int Time { get; set; }

    /// <summary>What waits for those who come back by it, if anything.</summary>
    public string RewardIdentifier { get; set; } = "";
}
