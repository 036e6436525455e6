namespace Pelorin.UI.Popups;

/// <param name="Id">Whose picture the player wants to see, or -1.</param>
public sealed record AnimalTreatmentAlbumPopupData(int Id) : IPopupData;

/// <summary>A book with a picture of every animal that was treated. Its first page explains how to get them.</summary>
public sealed partial class AnimalTreatmentAlbumPopup : PopupBase<AnimalTreatmentAlbumPopupData>, IUniquePopup
{
    private const int FirstStickerPage = 1;

    private int currentPage = FirstStickerPage;

    public override bool ShowsCurrencies => true;

    public int GetLastPageId() => albumPages.Count - 1;

    public void ShowNextPage(int currentPageId) => ShowPage(currentPageId + 1);

    public void ShowPreviousPage(int currentPageId) => ShowPage(currentPageId - 1);

    public int GetPageBasedOnTreatmentId() =>
        Data.Id == -1 ? FirstStickerPage : albumPages.Find(page => page.ContainsId(Data.Id))?.Id ?? FirstStickerPage;

    protected override void OnBeforeOpen()
    {
        headerText.Text = TreatmentText.Get("album_header");
        ShowPage(GetPageBasedOnTreatmentId());
    }

    protected override void OnAfterClose() => albumPages[currentPage].Leave();

    private void ShowPage(int pageId)
    {
        albumPages[currentPage].Leave();
        currentPage = pageId;
        foreach (var page in albumPages)
        {
            page.IsShown = page.Id == pageId;
        }

        albumPages[pageId].Setup(this);
    }
}
