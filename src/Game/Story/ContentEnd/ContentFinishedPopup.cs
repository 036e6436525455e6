namespace Pelorin.UI.Popups;

/// <summary>Everything is played, or there is more to play.</summary>
public sealed partial class ContentFinishedPopup : PopupBase<ContentFinishedPopupData>
{
    /// <summary>
    /// The kind of news in lower case is part of each key, so LastLevel reads
    /// popup_content_finished_lastlevel_header, and a new enum value needs three texts of its own.
    /// </summary>
    protected override void OnBeforeOpen()
    {
        var key = $"popup_content_finished_{Data.ContentProgressType.ToString().ToLowerInvariant()}";
        headerText.Text = LocaUtilities.GetTranslation($"{key}_header");
        finishedText.Text = LocaUtilities.GetTranslation($"{key}_finished");
        previewText.Text = LocaUtilities.GetTranslation($"{key}_preview");
    }

    protected override void OnBeforeClose()
    {
        var account = ServiceManager.GetService<PlayerAccountService>();
        // Only closing marks this kind as read; other kinds stay in the list and are shown again
        // by ContentProgressService.
        account.SetUnreadContentNews([.. account.GetUnreadContentNews().Where(news => news != Data.ContentProgressType)]);
    }
}
