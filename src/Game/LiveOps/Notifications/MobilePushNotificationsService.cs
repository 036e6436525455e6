using System.Collections;

namespace Pelorin.Manager;

/// <summary>
/// Reminds players who have left the game in the background of what they are missing, and welcomes those who come back by it.
/// </summary>
public sealed partial class MobilePushNotificationsService : IInitializeableService, IGameSerializer, IStatNotifier
{
    private List<VOPushNotification> serializedPushNotifications = [];

    /// <summary>Once in each run, so that nobody earns a living by leaving.</summary>
    private bool rewardsGranted;

    public event PlayerStatArgs? EventPlayerActionDone;

    public bool IsInitialized { get; private set; }

    public int Priority => (int)GameInitializingPriorities.NormalInitialization;

    public bool Serialized { get; set; } = true;

    public bool DeSerialized { get; set; }

    /// <summary>Those that were scheduled when the player last left.</summary>
    public IReadOnlyList<VOPushNotification> Scheduled => serializedPushNotifications;

    private static IReminders Reminders => Runtime.Current.Platform.Reminders;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    public IEnumerator Initialize()
    {
        Bootstrap.OnChangedPauseState += ScheduleNotifications;
        Bootstrap.OnQuit += () => ScheduleNotifications(isPaused: true);
        ScheduleNotifications(isPaused: false);
        IsInitialized = true;
        yield break;
    }

    public void OnAfterSceneChanged()
    {
        if (PelorinSceneService.IsInClinic)
        {
            CheckAndGrantForRewards();
        }
    }

    public string Serialize() => JsonText.Write(serializedPushNotifications);

    public void Deserialize(string text) => serializedPushNotifications = JsonText.Read<List<VOPushNotification>>(text) ?? [];

    /// <summary>The player leaves, or is back.</summary>
    public void ScheduleNotifications(bool isPaused)
    {
        if (!isPaused)
        {
            CheckAndGrantForRewards();
        }

        ClearNotifications();
        if (isPaused)
        {
            var batch = new ReminderBatch(ServiceManager.GetService<TimeService>().LocalNow);
            Fill(batch);
            foreach (var reminder in batch.InOrder())
            {
                SendNotification(reminder);
            }
        }
    }

    public void ClearNotifications()
    {
        Reminders.CancelAll();
        serializedPushNotifications = [];
    }

    public void SendNotification(VOPushNotification notification)
    {
        // The server's clock decides what time it is, but it is the machine's that wakes us.
        var delay = notification.FireTime - ServiceManager.GetService<TimeService>().LocalNow;
        var platform = Runtime.Current.Platform;
        platform.Reminders.Schedule(new(
            notification.Id,
            notification.Title,
            notification.Text,
            Art.Find("Icons/" + notification.Icon),
            platform.Device.Clock.GetUtcNow() + delay));
        serializedPushNotifications.Add(notification);
        Serialized = false;
        Log.Info($"[Push Notifications] schedule {notification.Identifier} firing at {notification.FireTime}");
    }

    /// <summary>Takes one of them back. What the others promise stays as it is.</summary>
    public void RemoveNotification(int id) => Reminders.Cancel(id);

    public int GetIdOfPressedNotificationId() => Reminders.OpenedBy ?? -1;

    /// <summary>What could be collected is sent in any case.</summary>
    private static void Fill(ReminderBatch batch)
    {
        try
        {
            AddLoginReminders(batch);
            AddOwnReminders(batch);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "collecting reminders");
        }
    }
}
