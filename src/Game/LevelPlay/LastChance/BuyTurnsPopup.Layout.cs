/*
 * Lays out the offer of a fresh board and fills it with the current prices. BuildLayout creates
 * the parts, and ShowOffer, called by OnBeforeOpen, writes what depends on the level and on
 * earlier refills. Taps lead back to GiveUp and OnBuyButtonClicked.
 */
namespace Pelorin.UI.Popups;

public sealed partial class BuyTurnsPopup
{
    private static readonly Vector2 ButtonSize = new(380, 160);

    private Label titleText = null!;
    private Label missingText = null!;
    private ObjectiveTray missing = null!;
    private Label contentText = null!;
    private Label contentSupportText = null!;
    private PriceButton coinButton = null!;
    private PriceButton diamondButton = null!;
    private UiNode bonusItem = null!;
    private Image bonusItemImage = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-sad", "muzzle-sad");
        titleText = frame.AddRibbon();
        frame.AddPaws();
        // GiveUp counts as an answer. OnClickClose would do nothing here while the level still
        // runs.
        frame.AddCloseButton(GiveUp);
        missingText = frame.AddHeading();
        missing = new(frame);
        contentText = frame.AddText(50);
        contentSupportText = frame.AddText(42);
        contentSupportText.Style = contentSupportText.Style with { Color = Looks.Accent };

        var buttons = frame.AddRow();
        // The price is read when the player taps, not when the button is built, so it follows the
        // RefillAmount of the current Data.
        coinButton = new(buttons, ButtonColor.Green, () => OnBuyButtonClicked(CurrencyType.Coins, CoinPrice), ButtonSize);
        diamondButton = new(buttons, ButtonColor.Teal, () => OnBuyButtonClicked(CurrencyType.Diamonds, DiamondPrice), ButtonSize);
        // Hangs on the diamond button because GrantRefillRewards gives the bonus for diamonds
        // only. Its position is also where the bought item starts to fly.
        AddBonusItem(diamondButton.Node);
    }

    private void AddBonusItem(Node button)
    {
        bonusItem = new UiNode("bonus", button) { Size = new(116) };
        bonusItem.AnchorTo(1, 1).AnchoredPosition = new(-8, -20);
        bonusItem.Add(new Image(Art.Find("interface/badges/green")));
        bonusItemImage = new UiNode("icon", bonusItem).Stretch(14).Add(new Image { KeepsAspect = true });
    }

    private void ShowOffer()
    {
        titleText.Text = LocaUtilities.GetTranslation("popup_buyturns_title");
        missingText.Text = LocaUtilities.GetTranslation("popup_buyturns_missing");
        missing.ShowMissing(ServiceManager.GetService<GameService>().Play.Objectives);
        contentText.Text = LocaUtilities.GetTranslation("popup_buyturns_content");
        contentSupportText.Text = LocaUtilities.GetTranslation("popup_buyturns_content_support");
        // Hidden at the first offer, when RefillAmount is 0.
        contentSupportText.Node.Active = Data.RefillAmount > 0;
        coinButton.Show(CurrencyType.Coins, CoinPrice);
        diamondButton.Show(CurrencyType.Diamonds, DiamondPrice);
        // The same check decides in GrantRefillRewards, so the picture and the grant agree.
        // Without a LevelService it is false.
        bonusItem.Active = CanBonusItemBeBought();
        // The first reward lends its icon; with no rewards the sprite is null.
        bonusItemImage.Sprite = BonusRewards.FirstOrDefault()?.GetIcon();
    }
}
