/*
 * Does two separate things. It loads packages, items and events from the server, keeps each list
 * and then raises the matching event; Initialize does this for what the AutoLoad switches ask for,
 * and waits only for the packages. It also listens to SavegameNotificationService and passes
 * payment notifications on to one event for each kind. It doesn't mark them as handled: that is
 * left to the listeners.
 */
using System.Collections;

namespace Vostrel.Services.Savegame.Submodules.Payment;

/// <summary>Knows what can be bought with real money, and tells of payments made elsewhere.</summary>
public sealed class SavegamePaymentService : Component, IInitializeableService
{
    /// <summary>
    /// Raised after PaymentPackages is set, so a listener may use either. Each successful load
    /// raises it, not just the first.
    /// </summary>
    public event Action<List<PaymentPackageData>>? EventPaymentPackagesSuccess;

    public event Action<ErrorResponseData?>? EventPaymentPackagesFailed;

    public event Action<List<PaymentItemData>>? EventPaymentItemsSuccess;

    public event Action<ErrorResponseData?>? EventPaymentItemsFailed;

    public event Action<List<PaymentEventData>>? EventPaymentEventsSuccess;

    public event Action<ErrorResponseData?>? EventPaymentEventsFailed;

    /// <summary>
    /// This and the four events below come again with later polls until a listener calls
    /// MarkAsDeliver. A listener that grants something must do so only once.
    /// </summary>
    public event Action<PaymentReceivedNotifcation>? EventPortalNotification;

    public event Action<PaymentReceivedNotifcation>? EventCrosspromoNotification;

    public event Action<PaymentReceivedNotifcation>? EventStarterPaketNotification;

    public event Action<PaymentReceivedNotifcation>? EventTeamPayNotification;

    public event Action<PaymentReceivedNotifcation>? EventStornoNotification;

    /// <summary>Loads the packages at the start of the game, which waits for them.</summary>
    public bool AutoLoadPackages { get; set; } = true;

    /// <summary>
    /// Off unless somebody turns it on before Initialize runs. The start doesn't wait for the
    /// items.
    /// </summary>
    public bool AutoLoadItems { get; set; }

    /// <summary>None before they have come.</summary>
    public List<PaymentPackageData>? PaymentPackages { get; private set; }

    /// <summary>
    /// Null until a load has succeeded. A later load that fails leaves the former list in place.
    /// </summary>
    public List<PaymentItemData>? PaymentItems { get; private set; }

    public List<PaymentEventData>? PaymentEvents { get; private set; }

    /// <summary>The packages could not be had at the start: there is nothing to buy.</summary>
    public bool InitializationFailed { get; private set; }

    public bool IsInitialized { get; private set; }

    public string InitializeMessage => "Loading Payment Backend Info";

    public int Priority => (int)GameInitializingPriorities.SavegameOther;

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    private static SavegameNotificationService Notifications => ServiceManager.GetService<SavegameNotificationService>();

    /// <summary>
    /// Only now, when all services are registered, can the notification service be relied on to be
    /// found.
    /// </summary>
    public void OnAllRegistered() => Notifications.EventReceivedNotification += OnNotification;

    public void OnUnRegister() => Notifications.EventReceivedNotification -= OnNotification;

    public IEnumerator Initialize()
    {
        if (AutoLoadItems)
        {
            LoadPaymentItems();
        }

        if (AutoLoadPackages)
        {
            // Listens before asking, so that even a failure reported at once ends the wait below.
            EventPaymentPackagesFailed += OnFirstPackagesFailed;
            LoadPaymentPackages();
            // Each outcome sets one of the two, and a start that saw neither would wait on. An
            // empty list isn't null, so it counts as loaded.
            yield return Wait.Until(() => PaymentPackages != null || InitializationFailed);
            // From here on a failed reload no longer touches InitializationFailed, which speaks of
            // the start alone.
            EventPaymentPackagesFailed -= OnFirstPackagesFailed;
        }

        IsInitialized = true;
    }

    /// <summary>
    /// The only one of the three loads that bypasses the queue, and the only one that Initialize
    /// waits for.
    /// </summary>
    public void LoadPaymentPackages() => Savegame.WebRequestHandler.Ask(
        new PaymentPackagesRequest(),
        reply =>
        {
            PaymentPackages = reply.Packages;
            EventPaymentPackagesSuccess?.Invoke(PaymentPackages);
        },
        error => EventPaymentPackagesFailed?.Invoke(error),
        bypassQueue: true);

    public void LoadPaymentItems() => Savegame.WebRequestHandler.Ask(
        new PaymentItemsRequest(),
        reply =>
        {
            PaymentItems = reply.Items;
            EventPaymentItemsSuccess?.Invoke(PaymentItems);
        },
        error => EventPaymentItemsFailed?.Invoke(error));

    /// <summary>
    /// Initialize never calls this, so PaymentEvents stays null until somebody else does.
    /// </summary>
    public void LoadPaymentEvents() => Savegame.WebRequestHandler.Ask(
        new PaymentEventsRequest(),
        reply =>
        {
            PaymentEvents = reply.Events;
            EventPaymentEventsSuccess?.Invoke(PaymentEvents);
        },
        error => EventPaymentEventsFailed?.Invoke(error));

    private void OnFirstPackagesFailed(ErrorResponseData? error)
    {
        // Ends the wait in Initialize, so the game starts without packages. Nothing sets it back:
        // after a later load that succeeds, PaymentPackages is filled and this is still true.
        InitializationFailed = true;
        ServiceLogger.Log(this, $"Loading Payment Packages Failed: {error?.Error?.Error}");
    }

    private void OnNotification(Notification notification)
    {
        // An event without listeners is null, and so is the result for other kinds: a
        // PaymentCoinsReceivedNotification or a friend request raises nothing here.
        var listeners = notification switch
        {
            PaymentReceivedPortalNotification => EventPortalNotification,
            PaymentReceivedCrosspromoNotification => EventCrosspromoNotification,
            PaymentReceivedStarterpaketNotification => EventStarterPaketNotification,
            PaymentReceivedTeamPayNotification => EventTeamPayNotification,
            PaymentReceivedStornoNotification => EventStornoNotification,
            _ => null,
        };
        // The cast holds because each class named above derives from PaymentReceivedNotifcation. A
        // class added to the switch must do so too.
        listeners?.Invoke((PaymentReceivedNotifcation)notification);
    }
}
