/*
 * Lays out the booster offer and fills it with the goods. BuildLayout creates the parts with
 * neutral contents, and ShowOffer, called from OnBeforeOpen, then writes in what depends on Data
 * and the store price.
 */
namespace Pelorin.UI.Popups;

public sealed partial class BoosterOfferPopup
{
    private Puppet vet = null!;
    private Label speechText = null!;
    private Image boosterImage = null!;
    private Label amountText = null!;
    private PLButton buyButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        vet = frame.AddVet(out speechText);
        frame.AddCloseButton(OnClickClose);
        var stage = frame.AddInset().AddPicture(new(620, 420)).Node;
        LevelLook.PlaceImage(stage, "light/glow", 310, 200, 620, 480).Color = Color.FromHex("#FFFBE0");
        var pillow = LevelLook.PlaceImage(stage, "interface/offer-pillow", 310, 330, 420, 170);
        // The hammer only holds the place until ShowOffer sets the icon of the reward.
        boosterImage = LevelLook.PlaceImage(stage, "level/boosters/hammer", 310, 180, 270, 270);
        boosterImage.KeepsAspect = true;
        // A scale of 16 dips the picture by 16 and then lifts it to 64 beyond its rest, four times
        // the unit.
        boosterImage.Node.Add(new BoosterOfferTween { Pillow = pillow.Node, PositionScale = 16, IsLooping = true, DelayBetweenLoops = 1.6f });
        amountText = LevelLook.AddNumber(LevelLook.PlaceBadge(stage, ButtonColor.Coral, 450, 270, 120), ButtonColor.Coral);
        buyButton = frame.AddMainButton(TryBuy);
    }

    private void ShowOffer(string? price)
    {
        speechText.Text = LocaUtilities.GetTranslation("popup_boosteroffer_rivoda");
        vet.Show(NPCAnimationTrigger.Happy);
        boosterImage.Sprite = Data.BoosterReward.GetIcon();
        amountText.Text = Data.BoosterReward.GetAmountString();
        buyButton.Text = price;
        // The price is null if the store has no definition or no price for the package, and then
        // nothing can be bought.
        buyButton.Button.Interactable = price != null;
    }
}
