/*
 * Lays out the connection error popup and sends taps on its button to OnClickConnect; the fields
 * stay null until BuildLayout has run.
 */
using Vostrel.Engine.Text;

namespace Pelorin.UI.Popups;

public sealed partial class ConnectionErrorPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private PLButton retryButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        contentText = frame.AddText();
        retryButton = frame.AddMainButton(OnClickConnect);
    }
}
