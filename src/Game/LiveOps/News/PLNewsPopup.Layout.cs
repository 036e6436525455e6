/*
 * Builds the news popup: ribbon, picture, text window and link button. BuildLayout only creates
 * them; OnBeforeOpen fills them for each piece of news and hides the text window when the text is
 * empty and the button when there is no link.
 */
namespace Pelorin.UI.Popups;

public sealed partial class PLNewsPopup
{
    /// <summary>With a picture and a link, the popup then just fills a tall window.</summary>
    private const float LargestTextHeight = 620;

    private Label headerText = null!;
    private FadingWindow content = null!;
    private Label contentText = null!;
    private FramedPicture picture = null!;
    private PLButton urlButton = null!;

    public override bool CloseOnBlockerClick => true;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        picture = new FramedPicture(frame, new(808, 640));
        frame.TurnPage();
        // The label goes inside this window, and OnBeforeOpen passes it the measured height of the
        // text, which has to be set first.
        content = new FadingWindow(frame, LargestTextHeight);
        contentText = content.Content.Add(new Label { Style = new() { Size = 50, Weight = FontWeight.Bold, Color = Looks.OnCream } });
        urlButton = frame.AddButton(ButtonColor.Green, OpenUrl, PopupSection.MainButtonSize);
    }
}
