/*
 * Listens to the savegame server's maintenance, online and blocked states, and opens the
 * connection popup when one of them turns bad. All handlers end in ShowConnectionErrorPopup, which
 * logs the reason and then decides whether the player needs to see anything. Good news is ignored
 * here, because the popup watches the state and closes by itself.
 */
namespace Pelorin;

/// <summary>Tells the player when the server is lost.</summary>
public sealed partial class PlayerAccountService
{
    private static SavegameService Server => ServiceManager.GetService<SavegameService>();

    /// <summary>
    /// Pairs with StopListeningToConnection. A second call without that in between would make each
    /// handler run twice.
    /// </summary>
    private void ListenToConnection()
    {
        Server.EventMaintenanceModeUpdated += OnMaintenanceModeUpdated;
        Server.EventOnlineStatusUpdated += OnOnlineStatusUpdated;
        Server.EventBlockedStatusUpdated += OnBlockedStatusUpdated;

        // Whoever starts without a network was told so before.
        var hasNetwork = Runtime.Platform.Network.Reachability != Reachability.None;
        // Events only tell of later changes, so a state that is already bad at the start is
        // checked here once.
        if (hasNetwork && (!Server.OnlineState || Server.BlockedState))
        {
            ShowConnectionErrorPopup(nameof(Initialize));
        }
    }

    private void StopListeningToConnection()
    {
        Server.EventMaintenanceModeUpdated -= OnMaintenanceModeUpdated;
        Server.EventOnlineStatusUpdated -= OnOnlineStatusUpdated;
        Server.EventBlockedStatusUpdated -= OnBlockedStatusUpdated;
    }

    private static void OnMaintenanceModeUpdated(bool isOn)
    {
        if (isOn)
        {
            ShowConnectionErrorPopup(nameof(OnMaintenanceModeUpdated));
        }
    }

    private static void OnOnlineStatusUpdated(bool isOnline)
    {
        if (!isOnline)
        {
            ShowConnectionErrorPopup(nameof(OnOnlineStatusUpdated));
        }
    }

    private static void OnBlockedStatusUpdated(bool isBlocked)
    {
        if (isBlocked)
        {
            ShowConnectionErrorPopup(nameof(OnBlockedStatusUpdated));
        }
    }

    /// <summary>The support staff see to the connection themselves.</summary>
    private static void ShowConnectionErrorPopup(string reason)
    {
        Log.Warning($"The savegame server is out of reach: {reason}.");
        // If the server is offline but the network is there, with no block or maintenance, only
        // the warning above remains.
        if (!ConnectionErrorPopup.HasReason)
        {
            // Only the server is lost. The game goes on without it, and what is saved goes there later.
            return;
        }

        var popups = ServiceManager.GetService<PLPopupService>();
        if (ServiceManager.GetService<PLSupportSessionService>().IsSupportSessionActiveOrRequested())
        {
            // Closes a popup that was opened before the support session began, and opens no new
            // one during it.
            popups.Get<ConnectionErrorPopup>()?.Close();
        }
        else if (!popups.IsOpenOrPending<ConnectionErrorPopup>())
        {
            popups.OpenPopup<ConnectionErrorPopup>();
        }
    }
}
