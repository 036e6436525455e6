/*
 * Lays out ribbon, close button and text; OnBeforeOpen writes into both labels, so BuildLayout has
 * to run before it.
 */
using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

public sealed partial class TaskPopup
{
    private Label titleText = null!;
    private Label contentText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
    }
}
