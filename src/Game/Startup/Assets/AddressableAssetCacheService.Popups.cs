/*
 * Builds the popups around a download and holds the calling coroutine until each is closed.
 * DownloadBundles runs AskBefore once the missing size is known, and DownloadGroup shows
 * TellOfFailure after a failed attempt.
 */
using System.Collections;

namespace Assets.Scripts.AddressableAssets;

/// <summary>What the player is asked around a download.</summary>
public sealed partial class AddressableAssetCacheService
{
    private const double Megabyte = 1024 * 1024;

    /// <summary>
    /// Set by the cancel button and not reset here, so later downloads over mobile data don't ask
    /// again.
    /// </summary>
    private bool wifiWarningIgnored;

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    /// <summary>Until the player agrees. Whoever pays for every megabyte is asked until there is a better network.</summary>
    private IEnumerator AskBefore(long bytes)
    {
        var question = new ErrorTextPopupData
        {
            HeaderText = LocaUtilities.GetTranslation("popup_wifi_warning_title"),
            ContentText = LocaUtilities.GetTranslation("popup_wifi_warning_content").Replace("[amount]", (bytes / Megabyte).ToString("00")),
            AllowText = LocaUtilities.GetTranslation("popup_wifi_warning_allow_button"),
            AllowAction = () => { },
        };
        // On a local network the question comes once, without a cancel button, and the download
        // follows however it is closed.
        if (Runtime.Platform.Network.Reachability == Reachability.LocalNetwork)
        {
            yield return Show(question);
        }

        question.CancelText = LocaUtilities.GetTranslation("popup_wifi_warning_cancel_button");
        question.CancelAction = () => wifiWarningIgnored = true;
        // Allowing changes nothing by itself: the question returns after a second until the
        // network is no longer mobile data or the player cancels.
        while (Runtime.Platform.Network.Reachability == Reachability.MobileData && !wifiWarningIgnored)
        {
            yield return Show(question);
            yield return Wait.RealSeconds(1);
        }
    }

    private static IEnumerator TellOfFailure() => Show(new()
    {
        HeaderText = LocaUtilities.GetTranslation("popup_download_error_title"),
        ContentText = LocaUtilities.GetTranslation("popup_download_error_content"),
        AllowText = LocaUtilities.GetTranslation("popup_download_error_allow_button"),
        AllowAction = () => { },
    });

    // However the popup is closed, the game goes on.
    private static IEnumerator Show(ErrorTextPopupData question)
    {
        Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(question, overrides: new() { OverBlackScreen = true });
        yield return Wait.While(Popups.IsOpenOrPending<ErrorTextPopup>);
    }
}
