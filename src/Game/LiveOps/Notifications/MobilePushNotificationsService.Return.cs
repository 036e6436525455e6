/*
 * Settles what a player gets for opening the game through a reminder. CheckAndGrantForRewards
 * looks up the pressed id in the saved batch, and the type found there decides between paying
 * packages and opening a popup. It has to run before ClearNotifications, which empties that batch;
 * ScheduleNotifications keeps this order.
 */
namespace Pelorin.Manager;

/// <summary>What waits for players who come back by a reminder.</summary>
public sealed partial class MobilePushNotificationsService
{
    private const string LevelRetryPackage = "com.vostrel.pelorin.level_retry";

    public void CheckAndGrantForRewards()
    {
        var id = GetIdOfPressedNotificationId();
        if (id == -1 || rewardsGranted)
        {
            return;
        }

        // Set before the lookup, so the run's one chance is used up even if the batch has no such
        // id; pressed is then null and no case matches.
        rewardsGranted = true;
        var pressed = serializedPushNotifications.Find(reminder => reminder.Id == id);
        switch (pressed?.Type)
        {
            case VOPushNotification.PushNotificationType.LoginReminder:
                // Ids below the pressed one count too, whatever their type: if 3 is pressed and
                // only 1 and 3 name a package, both are paid.
                PayOut(serializedPushNotifications
                    .Where(reminder => reminder.Id <= id && reminder.RewardIdentifier.Length > 0)
                    .Select(reminder => reminder.RewardIdentifier));
                break;
            case VOPushNotification.PushNotificationType.PiggyBankReminder when CanOpenPopup():
                Popups.EnqueuePopup<PiggyBankPopup>();
                break;
            case VOPushNotification.PushNotificationType.LevelRetryReminder:
                Account.SaveTogether(() =>
                {
                    Account.SetCollectedLevelRetryBonusAmount(Account.GetCollectedLevelRetryBonusAmount() + 1);
                    PayOut([LevelRetryPackage]);
                });
                EventPlayerActionDone?.Invoke(
                    new(StatAction.LevelRetryPushNotificationReward, StatTarget.PushNotification, 0), gain: 1);
                break;
        }
    }

    /// <summary>The player is in the clinic and has nothing else to look at.</summary>
    public bool CanOpenPopup() =>
        PelorinSceneService.IsInClinic
        && !CmdListService.CutsceneIsRunning
        && !Popups.HasOpenOrPendingPopups();

    private static void PayOut(IEnumerable<string> packages)
    {
        var rewards = ServiceManager.GetService<RewardService>();
        // A package without rewards adds nothing, and if all are like that, RewardService is not
        // asked to pay.
        List<Reward> paid = [.. packages.SelectMany(package => rewards.GetRewardsWithCost(package)?.Rewards ?? [])];
        if (paid.Count > 0)
        {
            rewards.PayOut(paid, RewardPopupSource.PushNotification);
        }
    }
}
