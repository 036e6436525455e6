using System.Collections;

namespace Pelorin;

/// <summary>What the game tells by itself, wherever the player is.</summary>
public sealed partial class Bootstrap
{
    public static void ShowNoInternetPopup()
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        if (popups.IsOpenOrPending<ErrorTextPopup>())
        {
            return;
        }

        popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(
            new()
            {
                HeaderText = LocaUtilities.GetTranslationOr("popup_no_internet_title", "No Internet"),
                ContentText = LocaUtilities.GetTranslationOr(
                    "popup_no_internet_content", "An active Internet connection is required to play this game"),
                AllowText = LocaUtilities.GetTranslationOr("popup_no_internet_allow_button", "Ok"),
                AllowAction = Runtime.Quit,
                HideCloseButton = true,
            },
            popup => popup.Run(CloseOnceConnected(popup)));
    }

    private static IEnumerator CloseOnceConnected(ErrorTextPopup popup)
    {
        yield return Wait.While(() => Runtime.Platform.Network.Reachability == Reachability.None);
        popup.ForceClose();
    }

    /// <summary>A button that leads to a page must not seem dead where there is no browser.</summary>
    private static void TellWhereIs(string page) => TellFault(LocaUtilities.GetTranslationFormated("popup_error_browser", page));

    /// <summary>Once in a run, in the first quiet moment of the clinic in which it is still so.</summary>
    private static IEnumerator TellThatNothingIsSaved()
    {
        var savegame = ServiceManager.GetService<SaveLoadService>();
        var isFailing = false;
        savegame.EventLocalSaveFailed += _ => isFailing = true;
        savegame.EventLocalSaveSuccess += () => isFailing = false;
        yield return Wait.Until(() => isFailing && PelorinSceneService.IsInClinic && QuietMoment.IsNow);
        TellFault(LocaUtilities.GetTranslationFormated("popup_error_saving", Runtime.Platform.Data.PathOf("")));
    }

    private static void TellFault(string text) => Popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new()
    {
        HeaderText = LocaUtilities.GetTranslation("popup_error_title"),
        ContentText = text,
        AllowText = LocaUtilities.GetTranslation("btn_ok"),
        AllowAction = () => { },
    });
}
