namespace Pelorin.UI.Popups;

/// <summary>Fetches the game that the player has on another device, by a code that is shown there.</summary>
public sealed partial class TransferPopup : PopupBase
{
    private const int LongestToken = 8;

    private static SaveLoadService SaveLoad => ServiceManager.GetService<SaveLoadService>();

    internal void OnEventLoadByTokenSuccess(LoadByTokenResponseData reply)
    {
        // The settings below still show the last account, and would keep the clinic from being entered anew.
        ServiceManager.GetService<PLPopupService>().Get<SettingsPopup>()?.ForceClose();
        ShowResponse("popup_transfer_response_success", "");
    }

    /// <param name="message">What the server says about it. Without a reply the code may be a good one.</param>
    internal void OnEventLoadByTokenFailed(string? message) =>
        ShowResponse("popup_transfer_response_fail", message ?? LocaUtilities.GetTranslation("popup_transfer_response_none"));

    internal void SetState(TransferPopupState state)
    {
        inputState.Active = state == TransferPopupState.Input;
        waitState.Active = state == TransferPopupState.Wait;
        responseState.Active = state == TransferPopupState.Response;
        closeButton.Node.Active = state != TransferPopupState.Wait;
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_settings_transfer");
        confirmButton.Text = LocaUtilities.GetTranslation("btn_submit");
        inputContentText.Text = LocaUtilities.GetTranslation("popup_transfer_input");
        waitContentText.Text = LocaUtilities.GetTranslation("popup_transfer_wait");
        inputField.SetSilently("");
        SaveLoad.EventLoadByTokenSuccess += OnEventLoadByTokenSuccess;
        SaveLoad.EventLoadByTokenFailed += OnEventLoadByTokenFailed;
        SetState(TransferPopupState.Input);
    }

    protected override void OnAfterClose()
    {
        SaveLoad.EventLoadByTokenSuccess -= OnEventLoadByTokenSuccess;
        SaveLoad.EventLoadByTokenFailed -= OnEventLoadByTokenFailed;
    }

    /// <summary>Who only leaves the field has not decided yet.</summary>
    private void OnEditingEnded(string text)
    {
        if (Runtime.Input.WentDown(Key.Enter))
        {
            OnInputEnded();
        }
    }

    private void OnInputEnded()
    {
        var token = inputField.Text;
        if (string.IsNullOrWhiteSpace(token) || token.Length > LongestToken)
        {
            inputField.SetSilently("");
            inputContentText.Text = LocaUtilities.GetTranslation("popup_transfer_input_invalid");
            Runtime.Focus.Set(inputField);
            return;
        }

        SetState(TransferPopupState.Wait);
        SaveLoad.LoadByToken(token);
    }

    private void ShowResponse(string key, string? details)
    {
        responseContentText.Text = LocaUtilities.GetTranslation(key);
        responseFailContentText.Text = details;
        responseFailContentText.Node.Active = !string.IsNullOrEmpty(details);
        SetState(TransferPopupState.Response);
    }
}
