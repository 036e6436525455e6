namespace Pelorin.UI.Popups;

public sealed partial class BuyTurnsPopup
{
    private const float BubbleStep = 124;

    private static readonly Vector2 ButtonSize = new(380, 160);

    private Label titleText = null!;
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
        frame.AddCloseButton(GiveUp);
        AddBubbles(frame.AddInset().Card);
        contentText = frame.AddText(50);
        contentSupportText = frame.AddText(42);
        contentSupportText.Style = contentSupportText.Style with { Color = Looks.Accent };

        var buttons = frame.AddRow();
        coinButton = new(buttons, ButtonColor.Green, () => OnBuyButtonClicked(CurrencyType.Coins, CoinPrice), ButtonSize);
        diamondButton = new(buttons, ButtonColor.Teal, () => OnBuyButtonClicked(CurrencyType.Diamonds, DiamondPrice), ButtonSize);
        AddBonusItem(diamondButton.Node);
    }

    /// <summary>What the player gets: a heap of new ones.</summary>
    private static void AddBubbles(UiNode tray)
    {
        var heap = new UiNode("bubbles", tray) { Size = new(4 * BubbleStep, BubbleStep * 1.88f) };
        string[] colors = ["pink", "yellow", "lightblue", "green", "purple", "orange", "red"];
        for (var i = 0; i < colors.Length; i++)
        {
            var isBelow = i < 4;
            var bubble = new UiNode(colors[i], heap) { Size = new(BubbleStep * 0.98f) };
            bubble.AnchorTo(0.5f, 0).AnchoredPosition = isBelow
                ? new((i - 1.5f) * BubbleStep, 0.5f * BubbleStep)
                : new((i - 5) * BubbleStep, 1.37f * BubbleStep);
            bubble.Add(new Image(Art.Find("level/bubbles/" + colors[i])));
        }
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
        contentText.Text = LocaUtilities.GetTranslation("popup_buyturns_content");
        contentSupportText.Text = LocaUtilities.GetTranslation("popup_buyturns_content_support");
        contentSupportText.Node.Active = Data.RefillAmount > 0;
        coinButton.Show(CurrencyType.Coins, CoinPrice);
        diamondButton.Show(CurrencyType.Diamonds, DiamondPrice);
        bonusItem.Active = CanBonusItemBeBought();
        bonusItemImage.Sprite = BonusRewards.FirstOrDefault()?.GetIcon();
    }
}
