/*
 * Shows one place in the album's grid and sells its sticker if the entry is unfinished. The
 * constructor builds the parts for all the states at once, and Setup decides from the progress
 * list and the current patient which of them are visible. For the next animal it also follows the
 * cooldown of the treatment service, until StopTimer or another Setup ends that. A purchase stores
 * the changed progress, runs Setup again and calls the bought callback.
 */
namespace Pelorin.AnimalTreatment;

/// <summary>
/// The place of one animal in the album: its picture, a shadow of it that can be bought, the patient of today in grey, the
/// time until the next one comes, or nothing yet.
/// </summary>
public sealed class AnimalTreatmentAlbumSticker
{
    public static readonly Vector2 Size = new(188, 216);

    /// <summary>
    /// Slightly more than the width of the place, so the picture's box reaches 4 beyond each side.
    /// </summary>
    private const float PictureSize = 196;

    private readonly Image stickerImage;
    private readonly Label unknownText;
    private readonly Label timerText;
    private readonly Button buyButton;
    private readonly Label priceText;
    private readonly Action bought;

    public AnimalTreatmentAlbumSticker(Looks looks, UiNode grid, int id, Action bought)
    {
        Id = id;
        this.bought = bought;
        var place = new UiNode("sticker", grid) { Size = Size };
        place.Add(new Image(Art.Find("interface/panels/inset")));
        stickerImage = Put(place, "picture", PictureSize, PictureSize, 4).Add(new Image { KeepsAspect = true });
        unknownText = AddText(place, "unknown", 110, Color.FromHex("#DDB27A"), 0);
        unknownText.Text = "?";
        timerText = AddText(place, "timer", 36, Looks.OnCream, 0);
        buyButton = looks.Button(ButtonColor.Green).Build(place, "buy", new(170, 76));
        ((UiNode)buyButton.Node).AnchorTo(0.5f, 0).AnchoredPosition = new(0, 34);
        buyButton.Face!.Add(new HorizontalGroup { Spacing = 6, Alignment = new(0.5f) });
        new UiNode("diamond", buyButton.Face) { Size = new(40) }.Add(new Image(Art.Find("currency/diamond")) { KeepsAspect = true });
        priceText = new UiNode("price", buyButton.Face).Add(new Label { Style = looks.Button(ButtonColor.Green).Text with { Size = 34 }, Wraps = false });
        PLButton.AddTo(buyButton);
        buyButton.Clicked += BuySticker;
    }

    /// <summary>Of the treatment that it belongs to.</summary>
    public int Id { get; }

    private static AnimalTreatmentService Treatments => ServiceManager.GetService<AnimalTreatmentService>();

    private static PlayerAccountService Account => ServiceManager.GetService<PlayerAccountService>();

    private static int StickerCost => ServiceManager.GetService<ConfigWrapper>().GetGameConstantTemplate().AnimalTreatmentStickerCost;

    public void Setup(IReadOnlyList<AnimalTreatmentStickerProgress> progress)
    {
        // Otherwise a repeated Setup would subscribe the timer twice, or leave it running on a
        // place that is no longer next.
        StopTimer();
        var patient = Account.GetAnimalTreatmentProgress().AnimalTreatmentId;
        // With nobody in treatment the last entry counts as the latest, so the list must be in
        // order of treatment.
        var latest = Account.IsAnimalTreatmentInProgress() ? patient : progress.Count > 0 ? progress[^1].AnimalTreatmentId : 1;
        // Holds one entry or none, which lets the pattern below test for existence and state
        // together.
        var entry = progress.Where(picture => picture.AnimalTreatmentId == Id).Take(1).ToList();
        var isLost = entry is [{ IsFinished: false }];
        // Say 1 is finished, 2 is unfinished and 3 is in treatment without an entry. Then 1 shows
        // its portrait, 2 a silhouette with the button, 3 a grey portrait, 4 the timer and 5 the
        // question mark.
        var picture = isLost ? PatientArt.FindSilhouette(Id) : entry.Count > 0 || patient == Id ? PatientArt.FindPortrait(Id) : null;
        stickerImage.Sprite = picture;
        stickerImage.Saturation = entry.Count > 0 ? 1 : 0;
        PlacePicture(isLost);
        var isNext = picture == null && Id == latest + 1;
        unknownText.Node.Active = picture == null && !isNext;
        timerText.Node.Active = isNext;
        buyButton.Node.Active = isLost;
        priceText.Text = StickerCost.ToString(System.Globalization.CultureInfo.CurrentCulture);
        if (isNext)
        {
            Treatments.OnTimerTickCooldown += UpdateTimer;
            // Fills in the text now, without waiting for the next tick.
            UpdateTimer(Treatments.RemainingCooldown);
        }
    }

    /// <summary>
    /// Does nothing if the timer wasn't subscribed. Call it before the sticker is dropped, since
    /// the service's event keeps a reference to it until then.
    /// </summary>
    public void StopTimer() => Treatments.OnTimerTickCooldown -= UpdateTimer;

    /// <summary>Goes through the middle of the place.</summary>
    private static UiNode Put(UiNode place, string name, float width, float height, float y)
    {
        var node = new UiNode(name, place) { Size = new(width, height) };
        node.AnchoredPosition = new(0, y);
        return node;
    }

    /// <summary>
    /// The text may shrink to half its size to fit on one line within a width of 172.
    /// </summary>
    private static Label AddText(UiNode place, string name, float size, Color color, float y) =>
        Put(place, name, Size.X - 16, size * 1.4f, y).Add(new Label { Style = new() { Size = size, Color = color }, SmallestSize = size * 0.5f, Wraps = false });

    /// <summary>Above the button that sells it.</summary>
    private void PlacePicture(bool isLost)
    {
        var node = (UiNode)stickerImage.Node;
        node.Size = new(isLost ? 170 : PictureSize);
        node.AnchoredPosition = new(0, isLost ? 28 : 4);
    }

    /// <summary>Whoever could have come already waits until the player's next visit.</summary>
    private void UpdateTimer(TimeSpan left) =>
        timerText.Text = left.TotalMinutes < 1 ? TreatmentText.Get("album_soon") : left.GetFormattedTime(showSeconds: false);

    private void BuySticker()
    {
        // Builds a changed copy, so the account's own entries stay as they are unless the purchase
        // goes through.
        List<AnimalTreatmentStickerProgress> progress =
            [.. Account.GetAnimalTreatmentStickerProgress().Select(picture => picture.AnimalTreatmentId == Id ? picture with { IsFinished = true } : picture)];
        if (!ServiceManager.GetService<CurrencyService>().TryBuy(
            CurrencyType.Diamonds, StickerCost, () => Account.SetAnimalTreatmentStickerProgress(progress)))
        {
            return;
        }

        Treatments.StickerBought(Id);
        // With IsFinished now true, the portrait takes the silhouette's place and the button goes.
        Setup(progress);
        bought();
    }
}
