/*
 * Lays out the error card and keeps the labels that OnBeforeOpen fills.
 */
namespace Pelorin.UI.Popups;

public sealed partial class ErrorPopup
{
    private Label titleText = null!;
    private Label contentText = null!;
    private Label exceptionText = null!;
    private Label factsText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
        // The tray is the label's parent node, through which OnBeforeOpen hides it when there is
        // nothing to tell.
        exceptionText = frame.AddInset().AddText(36);
        factsText = frame.AddText(30);
    }
}
