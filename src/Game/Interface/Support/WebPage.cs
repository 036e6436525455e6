namespace Pelorin.UI;

/// <summary>Pages outside the game. Who has no browser is told where they are.</summary>
internal static class WebPage
{
    public static void Open(string address)
    {
        if (!Runtime.Current.Platform.Browser.Open(address))
        {
            ServiceManager.GetService<PLPopupService>().OpenPopup<ErrorTextPopup, ErrorTextPopupData>(new()
            {
                HeaderText = LocaUtilities.GetTranslation("popup_error_title"),
                ContentText = LocaUtilities.GetTranslationFormated("popup_error_browser", address),
                AllowText = LocaUtilities.GetTranslation("btn_ok"),
                AllowAction = () => { },
            });
        }
    }
}
