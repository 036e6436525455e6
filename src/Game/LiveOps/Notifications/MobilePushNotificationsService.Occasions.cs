/*
 * Collects the reminders for a batch, each with its type, text key and waiting time. Login
 * reminders come from the config, one for each row, while the others depend on how the player
 * stands at the moment of the call, so a batch holds only what applied then.
 */
namespace Pelorin.Manager;

/// <summary>What players are reminded of.</summary>
public sealed partial class MobilePushNotificationsService
{
    private const int SecondsToPiggyBank = 2 * 60 * 60;
    private const int SecondsToLevelRetry = 24 * 60 * 60;

    private static void AddLoginReminders(ReminderBatch batch)
    {
        foreach (var row in ServiceManager.GetService<ConfigWrapper>().GetAllPushNotificationConfigs())
        {
            // The row's id ends the key, so each row has its own text: id 3 gives
            // push_not_login_reminder|_3.
            batch.Add(VOPushNotification.PushNotificationType.LoginReminder, $"push_not_login_reminder|_{row.Id}", row.Time, row.RewardIdentifier);
        }
    }

    private static void AddOwnReminders(ReminderBatch batch)
    {
        var lives = ServiceManager.GetService<PlayerLifeService>();
        // The pattern both tests and names the value: with less than a second left, no reminder is
        // added.
        if (!lives.HasMaxLifes() && lives.GetSecondsToMaxLife() is >= 1 and var seconds)
        {
            batch.Add(VOPushNotification.PushNotificationType.LifeReminder, "push_not_life_refill", seconds);
        }

        // A full piggy bank has no end time to count down to, so a fixed wait of 7200 seconds is
        // used; the level retry below likewise waits 86400.
        if (Account.PiggyBankIsFull())
        {
            batch.Add(VOPushNotification.PushNotificationType.PiggyBankReminder, "push_not_piggybank", SecondsToPiggyBank);
        }

        if (Account.CanRecieveLevelRetryBonus())
        {
            batch.Add(VOPushNotification.PushNotificationType.LevelRetryReminder, "push_not_level_retry", SecondsToLevelRetry);
        }

        var treatments = ServiceManager.GetService<AnimalTreatmentService>();
        // Here the wait is the time left until the unlock, and again anything under one second
        // adds nothing.
        if (treatments.IsUnlockedButOnlyTeaser() && treatments.RemainingUnlockTime.TotalSeconds is >= 1 and var wait)
        {
            batch.Add(VOPushNotification.PushNotificationType.AnimalTreatmentTeaserReminder, "push_animaltreatment_teaser", wait);
        }
    }
}
