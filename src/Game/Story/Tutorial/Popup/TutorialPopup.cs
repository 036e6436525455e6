/*
 * Opening sets the page to -1 and calls ShowNextPage, which moves to page 0; the main button calls
 * the same method until the last page, where it closes the popup. Each page's picture loads
 * through a callback. Closing first stores the identifier with the account, then tells the level,
 * if there is one.
 */
namespace Pelorin.UI.Popups;

/// <summary>Introduces something new of a level, page by page, before the player begins.</summary>
public sealed partial class TutorialPopup : PopupBase<TutorialPopupData>
{
    private const string Pictures = "Assets/Art/Tutorial/TutorialPopupSpriteAtlas.spriteatlas";

    private int page;

    private string Identifier => Data.TutorialData.Identifier ?? "";

    /// <summary>
    /// With 3 pages this is true at page 2. Without the first check, 0 pages would match at page
    /// -1.
    /// </summary>
    private bool IsLastPage => page >= 0 && page == Data.TutorialData.Pages - 1;

    protected override void OnBeforeOpen()
    {
        headerText.Text = LocaUtilities.GetTranslation("popup_tutorial_header_" + Identifier);

        // Lessons may do without.
        headerImage.Sprite = Runtime.Platform.Assets.Get<Sprite>(Pictures, Identifier);
        headerImage.Node.Active = headerImage.Sprite != null;
        pictureTray.Active = loadingCircle.Active = true;
        image.Node.Active = false;
        // ShowNextPage adds one before it shows anything, so this start leads to page 0.
        page = -1;
        nextButton.Text = LocaUtilities.GetTranslation("popup_tutorial_next_button");
        ShowNextPage();
    }

    protected override void OnBeforeClose() =>
        ServiceManager.GetService<PlayerAccountService>().SetTutorialIdentifier(Identifier);

    protected override void OnAfterClose()
    {
        // FindService may come back empty; then nothing is told and nothing is logged.
        if (ServiceManager.FindService<InterfaceService>() is { } level)
        {
            level.TutorialPopupClosed();
            ServiceManager.GetService<TutorialService>().LogTutorial(0, 0, Identifier);
        }
    }

    private void ShowNextPage()
    {
        if (IsLastPage)
        {
            OnClickClose();
            return;
        }

        // Reached when there are no pages: at -1, 0 >= 0 holds, so the popup stays open without a
        // text.
        if (page + 1 >= Data.TutorialData.Pages)
        {
            Log.Warning($"The introduction \"{Identifier}\" has no pages.");
            return;
        }

        page++;
        text.Text = LocaUtilities.GetTranslation($"popup_tutorial_content_{Identifier}_{page}");
        // Must follow the increment, as IsLastPage reads the new page: a single-page lesson offers
        // the close button at once.
        nextButton.Text = LocaUtilities.GetTranslation(IsLastPage ? "popup_tutorial_close_button" : "popup_tutorial_next_button");
        LoadPicture(page);
    }

    /// <summary>A picture that arrives when the player has already gone on is not shown any more.</summary>
    private void LoadPicture(int number) => ServiceManager.GetService<ResourceService>().LoadRessource<Sprite>(
        sprite =>
        {
            // If page 0's picture arrives while page 1 is shown, 0 differs from 1 and it is
            // dropped.
            if (number == page)
            {
                loadingCircle.Active = false;
                // Without a sprite the tray is hidden as well, leaving no empty frame.
                pictureTray.Active = image.Node.Active = sprite != null;
                image.Sprite = sprite;
            }
        },
        $"{Pictures}[{Identifier}_{number}]");
}
