/*
 * Builds the album's ribbon, close button and pages, whose order in the list must match their ids,
 * because ShowPage uses the id as an index.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentAlbumPopup
{
    private Label headerText = null!;
    private List<AnimalTreatmentAlbumPage> albumPages = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Purple);
        frame.AddCloseButton(OnClickClose);
        albumPages = [new AnimalTreatmentAlbumTutorialPage(frame, 0), new AnimalTreatmentAlbumStickerPage(frame, FirstStickerPage)];
    }
}
