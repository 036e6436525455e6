/*
 * Builds the popup's widgets into fields that the popup's logic then fills, shows and hides. The
 * retry button gets a row of its own, since that row's card is switched off when retrying makes no
 * sense.
 */
namespace Pelorin.UI.Popups;

public sealed partial class ConnectionErrorPopup
{
    private Label headerText = null!;
    private Button closeButton = null!;
    private Label contentText = null!;
    private PopupSection retryRow = null!;
    private PLButton retryButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        closeButton = frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
        retryRow = frame.AddMainRow();
        retryButton = retryRow.AddButton(ButtonColor.Green, OnClickConnect, PopupFrame.MainButtonSize);
    }
}
