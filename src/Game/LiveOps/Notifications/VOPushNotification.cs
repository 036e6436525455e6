namespace Pelorin.Manager;

/// <summary>One reminder of the latest batch. It is saved, so that its reward is known when the player comes back by it.</summary>
public sealed class VOPushNotification
{
    public enum PushNotificationType
    {
        LoginReminder = 0,
        LifeReminder = 1,
        HotDealReminder = 2,
        EventStartReminder = 3,
        PiggyBankReminder = 4,
        TreatmentReminder = 5,
        LevelRetryReminder = 6,
        AnimalTreatmentTeaserReminder = 7,
    }

    /// <summary>Counts from 1 in each batch.</summary>
    public int Id { get; set; }

    public string Title { get; set; } = "";

    public string Text { get; set; } = "";

    public PushNotificationType Type { get; set; }

    /// <summary>The kind and the place among all reminders of the batch, such as "LifeReminder_0".</summary>
    public string Identifier { get; set; } = "";

    /// <summary>By the player's wall clock, were it right.</summary>
    public DateTime FireTime { get; set; }

    public string Icon { get; set; } = "";

    /// <summary>The package that waits for those who come back by it, or nothing.</summary>
    public string RewardIdentifier { get; set; } = "";

    public int BadgeNumber { get; set; }
}
