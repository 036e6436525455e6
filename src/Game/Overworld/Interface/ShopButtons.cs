namespace Pelorin.UI.MainUI;

/// <summary>The small signs at the currencies that lead to the shop.</summary>
internal sealed class ShopButtons
{
    private readonly List<Button> buttons = [];

    public ShopButtons(Node coins, Action openCoinShop, Node diamonds, Action openDiamondShop)
    {
        Add(coins, openCoinShop);
        Add(diamonds, openDiamondShop);
    }

    /// <summary>A box takes the place of the signs when one is to be had there.</summary>
    public void Show(bool asBox)
    {
        foreach (var button in buttons)
        {
            ((Image)button.Graphic!).Sprite = Find(asBox ? "Lootbox" : "BTN_AddCurrency");
            button.Sprites = asBox ? null : new() { Pressed = Find("BTN_AddCurrency_pressed") };
        }
    }

    private static Sprite? Find(string name) => Art.Find("Sprites/" + name);

    private void Add(Node counter, Action clicked)
    {
        ((UiNode)counter.FindChild("amount")!).Stretch(72, 0, 52, 0);
        var node = new UiNode("add", counter) { Size = new(52) };
        node.AnchorTo(1, 0.5f).AnchoredPosition = new(-25, 0);

        // In a small window the sign alone is hard to hit.
        counter.Get<Image>()!.CatchesTaps = counter.FindChild("icon")!.Get<Image>()!.CatchesTaps = true;
        var button = counter.Add(new Button { Graphic = node.Add(new Image { KeepsAspect = true }) });
        button.Clicked += clicked;
        PLButton.AddTo(button, opensPopup: true);
        buttons.Add(button);
    }
}
