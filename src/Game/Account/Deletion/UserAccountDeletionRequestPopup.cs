/*
 * Asks for a tick before the delete button can be pressed, then runs the callback handed over in
 * the data and closes. BuildLayout makes the widgets and ties the button to the toggle, while
 * OnBeforeOpen fills in the texts and puts both back to their locked state. The popup deletes
 * nothing itself: that is up to whoever passed OnClickAccept.
 */
namespace Vostrel.Services.UserAccountDeletion;

/// <summary>Says what will be gone, and lets nobody delete it by accident.</summary>
public sealed class UserAccountDeletionRequestPopup : PopupBase<UserAccountDeletionRequestPopupData>, IUniquePopup
{
    private Label headerText = null!;
    private Label descriptionText = null!;
    private Label confirmationText = null!;
    private Toggle toggle = null!;
    private PLButton deleteButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-sad", "muzzle-sad");
        headerText = frame.AddRibbon();
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        descriptionText = frame.AddText(42);
        var confirmation = frame.AddInset().AddRow(spacing: 24);
        toggle = confirmation.Looks.TickBox.Build(confirmation.Card, "sure");
        toggle.Changed += isOn => deleteButton.Button.Interactable = isOn;
        PLButton.AddTo(toggle);
        confirmationText = confirmation.AddText(42);
        confirmationText.Alignment = new(0, 0.5f);
        deleteButton = frame.AddButton(ButtonColor.Coral, OnClickOk, PopupSection.MainButtonSize, textShare: 0.36f);
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.Header;
        descriptionText.Text = Data.Description;
        confirmationText.Text = Data.Confirmation;
        deleteButton.Text = Data.Button;
        toggle.SetSilently(false);
        // Set by hand along with the toggle, so an opening never starts with a tick or an unlocked
        // button left from the last time.
        deleteButton.Button.Interactable = false;
    }

    private void OnClickOk()
    {
        // Locked before the callback runs, so a second click can't start it again while the popup
        // closes.
        deleteButton.Button.Interactable = false;
        Data.OnClickAccept();
        OnClickClose();
    }
}
