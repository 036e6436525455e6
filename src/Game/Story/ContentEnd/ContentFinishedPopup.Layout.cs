/*
 * Builds the static parts of the popup and keeps the three labels, which stay without text here.
 * OnBeforeOpen writes to them, so this has to run before it.
 */
namespace Pelorin.UI.Popups;

public sealed partial class ContentFinishedPopup
{
    private Label headerText = null!;
    private Label finishedText = null!;
    private Label previewText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-happy", "muzzle-laugh");
        headerText = frame.AddRibbon(ButtonColor.Honey);
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        finishedText = frame.AddText();
        previewText = frame.AddText();
    }
}
