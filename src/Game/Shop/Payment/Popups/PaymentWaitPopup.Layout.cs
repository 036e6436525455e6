/*
 * Builds the wait popup: a ribbon and a text, both filled later by UpdateText, around a spinner.
 */
namespace Pelorin.UI.Popups;

public sealed partial class PaymentWaitPopup
{
    private Label topText = null!;
    private Label bottomText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        topText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        frame.AddSpinner();
        bottomText = frame.AddText();
    }
}
