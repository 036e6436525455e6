/*
 * BuildLayout creates the parts and keeps them in fields that are null until then; OnBeforeOpen
 * later sets texts and visibility. The cancel button is added first, so it precedes the allow
 * button in the row.
 */
namespace Pelorin.UI.Popups;

public sealed partial class ErrorTextPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private PLButton allowButton = null!;
    private PLButton cancelButton = null!;
    private Button closeButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        closeButton = frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
        var buttons = frame.AddRow();
        cancelButton = buttons.AddButton(ButtonColor.Coral, OnClickCancel);
        allowButton = buttons.AddButton(ButtonColor.Green, OnClickAllow);
    }
}
