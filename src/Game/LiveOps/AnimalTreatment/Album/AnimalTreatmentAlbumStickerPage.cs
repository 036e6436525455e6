/*
 * Shows the patients' pictures on one page of the album, with a bar that counts those won and a
 * present for a full set. The constructor builds the fixed parts once: the pictures split over
 * both halves, and a footer with arrows around the bar. Setup then fills them from the account,
 * draws the count, and pays the present if it is due. Counts come fresh from the account each
 * time, so the page keeps none of its own.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>The pictures. Who has them all gets a present, once.</summary>
public sealed class AnimalTreatmentAlbumStickerPage : AnimalTreatmentAlbumPage
{
    /// <summary>One for each patient.</summary>
    public const int Places = 16;

    private const string RewardPrefix = "com.vostrel.pelorin.animaltreatmentfinished";
    private const int FirstPage = 1;
    private const int Columns = 4;
    private const float Gap = 14;

    private readonly Label pageText;
    private readonly List<AnimalTreatmentAlbumSticker> sticker;
    private readonly TreatmentBar slider;
    private readonly Label sliderText;
    private readonly Button nextButton;

    public AnimalTreatmentAlbumStickerPage(PopupFrame book, int id)
        : base(book, id)
    {
        var (first, second) = (AddGrid(FirstHalf), AddGrid(SecondHalf));
        first.Margins = new(0, Gap - Spacing, 0, 0);
        // Numbers 1 to 8 go into the first half and 9 to 16 into the second, two rows of four
        // each. Each picture gets ShowCount, so that it can have the bar redrawn without a new
        // Setup.
        sticker = [.. Enumerable.Range(1, Places).Select(number =>
            new AnimalTreatmentAlbumSticker(book.Looks, (UiNode)(number <= Places / 2 ? first : second).Node, number, ShowCount))];
        var footer = SecondHalf.AddRow(spacing: 24);
        AddArrow(footer, "left", ShowPreviousPage);
        var progress = footer.AddColumn(spacing: 10);
        pageText = progress.AddText(34);
        slider = new(progress);
        sliderText = progress.AddText(40, FontWeight.ExtraBold);
        nextButton = AddArrow(footer, "right", ShowNextPage);
    }

    protected override bool HasRows => true;

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static int CollectedPictures => Account.GetAnimalTreatmentStickerProgress().Count(picture => picture.IsFinished);

    /// <summary>
    /// The page's Id is part of the key, so each page has its own present. Setup looks for this
    /// very string among the collected ones; a changed prefix would make a present already taken
    /// look untaken.
    /// </summary>
    private string RewardIdentifier => RewardPrefix + Id;

    public override bool ContainsId(int animalTreatmentId) => sticker.Exists(picture => picture.Id == animalTreatmentId);

    public override void Setup(AnimalTreatmentAlbumPopup popup)
    {
        base.Setup(popup);
        pageText.Text = TreatmentText.Get("album_sticker_page", Id);
        // The page number is hidden while the last page is page 1.
        pageText.Node.Active = popup.GetLastPageId() > FirstPage;
        var progress = Account.GetAnimalTreatmentStickerProgress();
        sticker.ForEach(picture => picture.Setup(progress));
        nextButton.Node.Active = Id != popup.GetLastPageId();
        ShowCount();
        if (CollectedPictures == sticker.Count && !Account.GetCollectedAlbumPage().Contains(RewardIdentifier))
        {
            ServiceManager.GetService<RewardService>().PayOut(RewardIdentifier, RewardPopupSource.AnimalTreatmentAlbumPage);
        }
    }

    public override void Leave() => sticker.ForEach(picture => picture.StopTimer());

    private static GridGroup AddGrid(PopupSection half)
    {
        var grid = new UiNode("stickers", half.Card);
        grid.Add(new LayoutElement { FlexibleWidth = 1 });
        return grid.Add(new GridGroup { Columns = Columns, CellSize = AnimalTreatmentAlbumSticker.Size, Spacing = new(Gap), Alignment = new(0.5f, 1) });
    }

    private void ShowCount()
    {
        // Capped at 100, while the text below shows the plain count. The float keeps the fraction:
        // 5 of 16 gives 31.25.
        slider.Show(100f * Math.Min(CollectedPictures, sticker.Count) / sticker.Count);
        sliderText.Text = $"{CollectedPictures}/{sticker.Count}";
    }
}
