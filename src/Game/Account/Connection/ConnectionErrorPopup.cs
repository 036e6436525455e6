/*
 * Works out from the device's network and the savegame server what keeps the player offline, and
 * keeps the popup in step with it. Opening fills in the texts, then every update compares the
 * current trouble with the one shown and redraws only on a change. Once no trouble is left, the
 * update closes the popup through the same path as the close button, which refuses while the
 * account is blocked.
 */
using System.Collections;

namespace Pelorin.UI.Popups;

/// <summary>Tells why the server can't be reached, and closes by itself once it can.</summary>
public sealed partial class ConnectionErrorPopup : PopupBase, IUpdating
{
    private enum Trouble
    {
        None,
        NoInternet,
        Blocked,
        Maintenance,
    }

    /// <summary>
    /// Null until the first Show, so that it differs from every real trouble, None included.
    /// </summary>
    private Trouble? shown;

    /// <summary>Something keeps the player from playing, or from being known to the server.</summary>
    public static bool HasReason => CurrentTrouble != Trouble.None;

    public override ClinicBars HiddenInClinic => ClinicBars.SideMenu;

    private static SavegameService Savegame => ServiceManager.GetService<SavegameService>();

    /// <summary>
    /// The first match wins: without a network the player reads about that, even if the account is
    /// blocked or maintenance is on as well.
    /// </summary>
    private static Trouble CurrentTrouble =>
        Runtime.Platform.Network.Reachability == Reachability.None ? Trouble.NoInternet
        : Savegame.BlockedState ? Trouble.Blocked
        : Savegame.MaintenanceMode ? Trouble.Maintenance
        : Trouble.None;

    public void Update()
    {
        var trouble = CurrentTrouble;
        if (trouble != shown)
        {
            Show(trouble);
        }

        // Stands after the redraw, so the text already says that the connection is back while the
        // popup closes.
        if (trouble == Trouble.None)
        {
            OnClickClose();
        }
    }

    /// <summary>Nobody plays on with a suspended account.</summary>
    public override void OnClickClose()
    {
        if (!Savegame.BlockedState)
        {
            base.OnClickClose();
        }
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("connection_error_popup_header");
        retryButton.Text = LocaUtilities.GetTranslation("connection_error_popup_retry");
        retryButton.Button.Interactable = true;
        Show(CurrentTrouble);
    }

    private void OnClickConnect()
    {
        Savegame.ConnectionCheck(immediate: true);
        Run(ShowThatItLooks());
    }

    /// <summary>The answer may be the same at once, and a button that does nothing seems dead.</summary>
    private IEnumerator ShowThatItLooks()
    {
        // Locks the button for one second, so each click gives a visible answer and the next check
        // has to wait.
        retryButton.Button.Interactable = false;
        yield return Wait.RealSeconds(1);
        retryButton.Button.Interactable = true;
    }

    private void Show(Trouble trouble)
    {
        shown = trouble;
        // Trying again can help against a lost network or maintenance, but not against a
        // suspension, so the row is hidden then.
        retryRow.Card.Active = trouble is Trouble.NoInternet or Trouble.Maintenance;
        closeButton.Node.Active = !Savegame.BlockedState;
        contentText.Text = trouble switch
        {
            Trouble.NoInternet => LocaUtilities.GetTranslationOr(
                "popup_no_internet_content", "An active internet connection is required for the game."),
            Trouble.Blocked => LocaUtilities.GetTranslationOr("popup_blocked_content", "Your account has been suspended."),
            Trouble.Maintenance => LocaUtilities.GetTranslationOr(
                "popup_maintenance_content",
                "We are on maintenance at the moment. Please try again in a few minutes. Thank you very much for your patience!"),
            _ => LocaUtilities.GetTranslationOr("popup_connection_restored", "Connection restored."),
        };
    }
}
