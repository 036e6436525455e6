/*
 * Puts a question with two buttons, filled from CreateLevelDataPopupData just before it opens.
 * Cancel only closes, while allow closes and then runs the given action.
 */
namespace Pelorin.UI.Popups;

/// <summary>Asks before the editor writes over something. It closes first and does what was chosen then.</summary>
public sealed class CreateLevelDataPopup : PopupBase<CreateLevelDataPopupData>
{
    private Label headerText = null!;
    private Label contentText = null!;
    private PLButton allowButton = null!;
    private PLButton cancelButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        contentText = frame.AddText();
        var buttons = frame.AddRow();
        cancelButton = buttons.AddButton(ButtonColor.Coral, OnClickClose);
        allowButton = buttons.AddButton(ButtonColor.Green, OnClickAllow);
    }

    protected override void OnBeforeOpen()
    {
        headerText.Text = Data.HeaderText;
        contentText.Text = Data.ContentText;
        allowButton.Text = Data.AllowText;
        cancelButton.Text = Data.CancelText;
    }

    private void OnClickAllow()
    {
        // The action is fetched before closing, so that it no longer depends on Data afterwards.
        // Without one, allowing just closes the popup.
        var action = Data.AllowAction;
        OnClickClose();
        action?.Invoke();
    }
}
