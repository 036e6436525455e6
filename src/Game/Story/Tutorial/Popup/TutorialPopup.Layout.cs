/*
 * Creates the popup's widgets and stores them in fields that the paging code fills, so BuildLayout
 * has to run before OnBeforeOpen.
 */
namespace Pelorin.UI.Popups;

public sealed partial class TutorialPopup
{
    private Label headerText = null!;
    private Label text = null!;
    private Image headerImage = null!;
    private Image image = null!;
    private UiNode pictureTray = null!;
    private UiNode loadingCircle = null!;
    private PLButton nextButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        headerImage = frame.AddPicture(new(160));
        // Picture and spinner share this tray, so LoadPicture can hide the whole area when a page
        // has no picture.
        var tray = frame.AddInset();
        pictureTray = tray.Card;
        image = tray.AddPicture(new(720, 440));
        loadingCircle = tray.AddSpinner();
        text = frame.AddText();
        nextButton = frame.AddMainButton(ShowNextPage);
    }
}
