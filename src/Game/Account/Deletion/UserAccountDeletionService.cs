namespace Vostrel.Services.UserAccountDeletion;

/// <summary>Lets players delete all that the game and its makers know of them.</summary>
public sealed class UserAccountDeletionService : IService
{
    private static readonly PopupOverrides AboveAll = PopupOverrides.WithLayer(1001);

    private readonly DeletionRequirementLanguageHelper languageHelper = new(
        Runtime.Current.Platform.Assets.Get<string>("account-deletion") ?? "[]",
        LanguageService.SystemLanguage);

    private bool isAsking;

    /// <summary>The account is gone, here and on the server.</summary>
    public event Action? EventDeletionSuccessful;

    /// <summary>In the language of the player's system.</summary>
    public LanguageEntry Texts => languageHelper.CurrentLanguageEntry;

    private static SaveLoadService Saved => ServiceManager.GetService<SaveLoadService>();

    private static PLPopupService Popups => ServiceManager.GetService<PLPopupService>();

    public void OpenDefaultPopup() => Popups.OpenPopup<UserAccountDeletionRequestPopup, UserAccountDeletionRequestPopupData>(
        new(Texts.PopupHeaderText, Texts.DefaultPopupText, Texts.ConfirmationText, Texts.DefaultButtonText, OnClickedAccept),
        overrides: AboveAll);

    /// <summary>A slow server is asked once, also where the player loses patience and opens the popup again.</summary>
    private void OnClickedAccept()
    {
        if (isAsking)
        {
            return;
        }

        isAsking = true;
        Saved.EventDeletionSuccess += OnDeleted;
        Saved.EventDeletionFailed += OnFailed;
        Saved.DeleteSavegameAccount();
    }

    private void OnDeleted(DeletionResponseData reply)
    {
        StopListening();
        ForgetTheRest();
        Popups.OpenPopup<UserAccountDeletionSuccessPopup, BasePopupData>(
            new()
            {
                Header = Runtime.Current.Platform.Program.Name,
                Description = Texts.DeletionSuccessfulText,
                Buttons = [new SubmitButtonData { Text = LocaUtilities.GetTranslation("btn_ok"), OnClicked = _ => Runtime.Current.Quit() }],
                Uncloseable = true,
            },
            overrides: AboveAll);
        EventDeletionSuccessful?.Invoke();
    }

    private void OnFailed(string? reason)
    {
        StopListening();
        Popups.OpenPopup<UserAccountDeletionErrorPopup, BasePopupData>(
            new()
            {
                Header = LocaUtilities.GetTranslation("popup_error_title"),
                Description = Texts.DeletionErrorText,
                Buttons = [new SubmitButtonData { Text = LocaUtilities.GetTranslation("btn_ok") }],
            },
            overrides: AboveAll);
    }

    private void StopListening()
    {
        isAsking = false;
        Saved.EventDeletionSuccess -= OnDeleted;
        Saved.EventDeletionFailed -= OnFailed;
    }

    /// <summary>What was still to be told about the player, and what was downloaded for them.</summary>
    private static void ForgetTheRest()
    {
        ServiceManager.GetService<PLGameStatsService>().Forget();
        ServiceManager.GetService<AdjustService>().Forget();
        ServiceManager.GetService<PLExceptionService>().GetModule().Forget();
        Runtime.Current.Platform.Data.DeleteFolder("Cache");
    }
}
