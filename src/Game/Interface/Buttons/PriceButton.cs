/*
 * Builds a button with a currency icon and a price side by side on its face, and wraps it in a
 * PLButton. The owner then calls one of the Show methods to fill in the price, or SwitchOff to
 * disable it.
 */
namespace Pelorin.UI;

/// <summary>Buys something for the game's own money. Who has too little is led to the shop by whoever sells it.</summary>
public sealed class PriceButton
{
    private readonly PLButton button;
    private readonly Image currencyIcon;
    private readonly Label priceText;

    public PriceButton(PopupSection section, ButtonColor color, Action clicked, Vector2 size, bool isMainChoice = true)
    {
        var look = section.Looks.Button(color);
        var control = look.Build(section.Card, "price", size);
        // Only a green button can be the main choice; with another color isMainChoice has no
        // effect.
        button = PLButton.AddTo(control, isMainChoice: isMainChoice && color == ButtonColor.Green, isPrice: true);
        control.Clicked += clicked;

        control.Face!.Add(new HorizontalGroup { Spacing = size.Y * 0.08f, Alignment = new(0.5f) });
        currencyIcon = new UiNode("currency", control.Face) { Size = new(size.Y * 0.56f) }.Add(new Image { KeepsAspect = true });
        priceText = new UiNode("price", control.Face).Add(new Label { Wraps = false });
        // The icon and text don't follow the button's look by themselves, so both are restyled
        // here. Text size comes from the height: 100 gives 46.
        control.StateChanged += (state, _) =>
        {
            var isOff = state == ControlState.Disabled;
            currencyIcon.Saturation = isOff ? 0.3f : 1;
            priceText.Style = (isOff ? look.DisabledText : look.Text)! with { Size = size.Y * 0.46f };
        };
    }

    public Node Node => button.Node;

    public void Show(CurrencyType currency, int price)
    {
        currencyIcon.Sprite = ServiceManager.GetService<RewardService>().GetCurrencySpriteFromCurrencyType(currency);
        priceText.Text = TextConversion.CreateStringWithThousandSeparator(price);
        // Undoes an earlier SwitchOff, as the button may be used again.
        button.Button.Interactable = true;
    }

    /// <summary>For real money.</summary>
    public void Show(string price)
    {
        // A text price brings its own currency, so the icon goes.
        currencyIcon.Node.Active = false;
        priceText.Text = price;
    }

    /// <summary>There is nothing to buy.</summary>
    public void SwitchOff() => button.Button.Interactable = false;
}
