/*
 * Copies Data into the built layout before opening, and a click runs the chosen action, then
 * ForceClose.
 */
namespace Pelorin.UI.Popups;

/// <summary>Says what went wrong. It does what was chosen first and closes then.</summary>
public sealed partial class ErrorTextPopup : PopupBase<ErrorTextPopupData>
{
    public override ClinicBars HiddenInClinic => ClinicBars.SideMenu;

    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.HeaderText;
        contentText.Text = Data.ContentText;
        allowButton.Text = Data.AllowText;
        cancelButton.Text = Data.CancelText;
        allowButton.Node.Active = Data.AllowAction != null;
        cancelButton.Node.Active = Data.CancelAction != null;
        // Without a cancel action the cross is hidden too, even if HideCloseButton is false.
        closeButton.Node.Active = Data.CancelAction != null && !Data.HideCloseButton;
    }

    private void OnClickAllow()
    {
        // This popup still counts as open here, so one enqueued by the action waits its turn.
        Data.AllowAction?.Invoke();
        ForceClose();
    }

    private void OnClickCancel()
    {
        Data.CancelAction?.Invoke();
        ForceClose();
    }
}
