namespace Pelorin;

/// <summary>The two questions that the game asks by itself, wherever the player is.</summary>
public sealed partial class Bootstrap
{
    public static void ShowNoInternetPopup()
    {
        var popups = ServiceManager.GetService<PLPopupService>();
        if (popups.IsOpenOrPending<ErrorTextPopup>())
        {
            return;
        }

        popups.OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new()
        {
            HeaderText = LocaUtilities.GetTranslationOr("popup_no_internet_title", "No Internet"),
            ContentText = LocaUtilities.GetTranslationOr(
                "popup_no_internet_content", "An active Internet connection is required to play this game"),
            AllowText = LocaUtilities.GetTranslationOr("popup_no_internet_allow_button", "Ok"),
            AllowAction = Runtime.Quit,
            HideCloseButton = true,
        });
    }
}
