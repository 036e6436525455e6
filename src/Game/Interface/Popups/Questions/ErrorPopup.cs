/*
 * Fills the error card with translated texts, the error, the support key and the version. Describe
 * turns anchors in the text into links of the label, and a press on one of them opens the support
 * report.
 */
namespace Pelorin.UI.Popups;

/// <summary>Something failed that the support may have to look into.</summary>
public sealed partial class ErrorPopup : PopupBase<ErrorPopupData>, IPressHandler
{
    public override ClinicBars HiddenInClinic => ClinicBars.SideMenu;

    void IPressHandler.OnPress(PointerEvent pointer)
    {
        if (exceptionText.LinkAt(pointer.WorldPosition) != null)
        {
            SupportSite.OpenReport();
        }
    }

    protected override void OnBeforeOpen()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_error_title");
        contentText.Text = LocaUtilities.GetTranslation("popup_error_content");
        exceptionText.Text = Describe(Data);
        // Hides the whole tray, not just the label, when Describe returns an empty text.
        exceptionText.Node.Parent!.Active = exceptionText.Text.Length > 0;
        var supportKey = ServiceManager.GetService<SavegameService>().UserData.SupportKey;
        factsText.Text = $"{LocaUtilities.GetTranslation("popup_settings_support_id")}: {supportKey}\n{VersionText.Current}";
    }

    private static string Describe(ErrorPopupData data)
    {
        // A display text takes precedence; the exception's type and message are used only without
        // one.
        if (string.IsNullOrEmpty(data.DisplayText))
        {
            return data.ExceptionMessage is { } message ? $"{message.Type} {message.Message}" : "";
        }

        // Needs both an opening and a closing anchor, else the text stays unchanged. What follows
        // href= becomes the link's id, and the new tags close in reverse order.
        return data.DisplayText.Contains("<a href=") && data.DisplayText.Contains("</a>")
            ? data.DisplayText.Replace("<a href=", $"<color={Looks.AccentCode}><u><link=").Replace("</a>", "</link></u></color>")
            : data.DisplayText;
    }
}
