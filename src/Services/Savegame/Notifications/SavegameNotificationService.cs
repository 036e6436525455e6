/*
 * Runs a circle of delivering and asking. DeliverForEver calls DeliverNotifications, which sends
 * the ids of handled notifications; once all are confirmed, or none were there,
 * EventNotificationsDelivered leads to GetNotifications. Receive keeps what comes in undelivered
 * and announces it to listeners, who call MarkAsDeliver when they are done, and the next round
 * picks that mark up. OnRegister must have run, since it ties the asking to the delivering.
 */
using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.Notifications;

/// <summary>Asks the server every half minute what happened to the player's account, and tells it what was handled.</summary>
public sealed class SavegameNotificationService : IInitializeableService
{
    private const float SecondsBetweenPolls = 30;

    /// <summary>
    /// By id, the object that came first. Copies from later polls are dropped, because the mark of
    /// a listener sits on this one.
    /// </summary>
    private readonly Dictionary<string, Notification> undelivered = [];
    /// <summary>
    /// The ids of the latest delivery that the server hasn't confirmed yet. Each delivery replaces
    /// the whole set.
    /// </summary>
    private HashSet<string> beingDelivered = [];

    /// <summary>Raised with each poll until the notification was handled: always the same object.</summary>
    public event Action<Notification>? EventReceivedNotification;

    public event Action<NotificationsResponseData>? EventNotificationRequestSuccess;

    public event Action<ErrorResponseData?>? EventNotificationRequestFailed;

    /// <summary>The server knows of everything that was handled.</summary>
    public event Action? EventNotificationsDelivered;

    public event Action<ErrorResponseData?>? EventNotificationDeliverFailed;

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading Notifications";

    public int Priority => (int)GameInitializingPriorities.SavegameOther;

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    /// <summary>
    /// Closes the circle: without this the loop would deliver but never ask again.
    /// </summary>
    public void OnRegister() => EventNotificationsDelivered += GetNotifications;

    public IEnumerator Initialize()
    {
        // The reply isn't waited for, so IsInitialized says nothing about whether notifications
        // have come.
        GetNotifications();
        Savegame.Run(DeliverForEver());

        // The server confirms nothing to somebody else, and would be asked for no more news.
        ServiceManager.GetService<SaveLoadService>().EventLoadByTokenSuccess += _ => undelivered.Clear();
        IsInitialized = true;
        yield break;
    }

    public void GetNotifications()
    {
        // Neither of the request events is raised in this case. The loop simply comes by again
        // later.
        if (!Savegame.UserCreated)
        {
            Warn("Trying to get notifications before user was created!");
            return;
        }

        Savegame.WebRequestHandler.Ask(new NotificationsRequest(SavegameId.Of(Savegame.SavegameData)), Receive, error =>
        {
            EventNotificationRequestFailed?.Invoke(error);
            Warn($"Notification Request failed: {error?.Error?.Message}");
        });
    }

    /// <summary>Tells the server what was handled, and then asks for news.</summary>
    public void DeliverNotifications()
    {
        // If A and B are marked and C is not, this gives A and B. C stays in undelivered and is
        // announced again.
        beingDelivered = undelivered.Where(entry => entry.Value.Deliver).Select(entry => entry.Key).ToHashSet();
        if (beingDelivered.Count == 0)
        {
            // Nothing to tell counts as delivered, so that the asking goes on in quiet times too.
            EventNotificationsDelivered?.Invoke();
            return;
        }

        if (!Savegame.UserCreated)
        {
            Warn("Trying to deliver notifications before user was created!");
            return;
        }

        Savegame.WebRequestHandler.Ask(new NotificationDeliveredRequest(beingDelivered, Savegame.SavegameData), Forget, error =>
        {
            EventNotificationDeliverFailed?.Invoke(error);
            Warn($"NotificationDelivered Request failed: {error?.Error?.Message}");
        });
    }

    private IEnumerator DeliverForEver()
    {
        while (true)
        {
            // Waits before the first delivery as well, as Initialize has just asked. The replies
            // aren't waited for, only the time.
            yield return Wait.RealSeconds(SecondsBetweenPolls);
            DeliverNotifications();
        }
    }

    private void Receive(NotificationsResponseData reply)
    {
        // Comes before the single notifications are announced, and also when the list is empty.
        // V2Upgrader takes it as the server's answer.
        EventNotificationRequestSuccess?.Invoke(reply);
        foreach (var notification in reply.Notifications)
        {
            // TryAdd fails for an id that is already kept, so the warning about an unknown kind
            // isn't repeated with each poll.
            if (undelivered.TryAdd(notification.Id, notification) && notification is UnknownNotification)
            {
                Warn($"Nothing is known about notifications \"{notification.Type}\".");
            }

            // Already handled and on its way to the server: announcing it again could make a
            // listener give the same thing twice.
            if (!beingDelivered.Contains(notification.Id))
            {
                // The kept object, not the one just received, whose mark would be missing.
                Announce(undelivered[notification.Id]);
            }
        }
    }

    /// <summary>One that nobody can handle must not keep the others waiting.</summary>
    private void Announce(Notification notification)
    {
        try
        {
            // A listener that throws also cuts off the listeners after it for this notification.
            // If it wasn't marked by then, all of them get it again with a later poll.
            EventReceivedNotification?.Invoke(notification);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"handling notification {notification.Id}, {notification.Type}");
        }
    }

    /// <summary>What the server doesn't confirm is sent again next time.</summary>
    private void Forget(NotificationDeliveredResponseData reply)
    {
        // If A and B were sent and only A comes back, B stays in both collections. The event below
        // is then not raised, and the next round sends B again before it asks for news.
        foreach (var delivered in reply.DeliveredNotifications)
        {
            undelivered.Remove(delivered.NotificationId);
            beingDelivered.Remove(delivered.NotificationId);
        }

        if (beingDelivered.Count == 0)
        {
            EventNotificationsDelivered?.Invoke();
        }
    }

    private void Warn(string message) => ServiceLogger.Log(this, message, ServiceLogger.LogTypes.Warning);
}
