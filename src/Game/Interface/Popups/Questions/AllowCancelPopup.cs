/*
 * Fills the question's card from Data when it opens and runs the action of the button that was
 * clicked. Both buttons close through OnClickClose, and CloseAnimationFinishedAction comes later,
 * from OnAfterClose.
 */
namespace Pelorin.UI.Popups;

/// <summary>Asks the player something. It closes first and does what was chosen then.</summary>
public sealed partial class AllowCancelPopup : PopupBase<AllowCancelPopupData>, IUniquePopup
{
    public override bool ShowsCurrencies => ServiceManager.HasService<InterfaceService>();

    public override void OnClickClose()
    {
        // With CanClose false the popup stays open, for the cross and for both buttons; the chosen
        // action runs all the same.
        if (Data.CanClose)
        {
            base.OnClickClose();
        }
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.HeaderText;
        contentText.Text = Data.ContentText;
        allowButton.Text = Data.AllowText;
        cancelButton.Text = Data.CancelText;
        allowButton.Node.Active = Data.AllowAction != null;
        cancelButton.Node.Active = Data.CancelAction != null;
        closeButton.Node.Active = Data.ShowCloseButton;
        ShowIcon(Data.Icon);
        ShowDog(Data.DogHeadType);
    }

    protected override void OnAfterClose() => Data.CloseAnimationFinishedAction?.Invoke();

    private void OnClickAllow()
    {
        // Read before closing, so the choice holds even if closing changes Data.
        var action = Data.AllowAction;
        OnClickClose();
        action?.Invoke();
    }

    private void OnClickCancel()
    {
        var action = Data.CancelAction;
        OnClickClose();
        action?.Invoke();
    }
}
