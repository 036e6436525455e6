/*
 * Builds a ribbon, a close button and a text once, and fills both labels from Data at each
 * opening, since the popup is reused.
 */
namespace Pelorin.UI.Popups;

/// <summary>Says something, and that is all.</summary>
public sealed class Popup : PopupBase<PopupData>
{
    /// <summary>
    /// Null until BuildLayout has run, which must come before OnBeforeOpen.
    /// </summary>
    private Label titleText = null!;
    private Label contentText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        titleText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        contentText = frame.AddText();
    }

    protected override void OnBeforeOpen()
    {
        titleText.Text = Data.Title;
        contentText.Text = Data.Content;
    }
}
