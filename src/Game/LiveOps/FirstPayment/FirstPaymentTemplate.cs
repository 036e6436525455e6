namespace Pelorin.PelorinConfig;

/// <summary>The visitor who brings presents to everyone who has ever bought something.</summary>
public sealed class FirstPaymentTemplate : ConfigItem
{
    public string RewardIdentifier { get; set; } = "";

    public int WaypointId { get; set; }

    /// <summary>Degrees.</summary>
    public int CharacterRotation { get; set; }

    /// <summary>Seconds.</summary>
    public int TimeBetweenRewards { get; set; }

    public CharacterId CharacterId { get; set; } = CharacterId.ParrotFirstPayment;
}
