/*
 * Builds the node tree for a currency counter: background, picture and number, with the component
 * that keeps the number current added last, as it needs the finished label.
 */
namespace Pelorin.UI.MainUI;

public sealed partial class BasicPlayerCurrencyUI
{
    /// <summary>A pill with the currency's picture at its left end.</summary>
    public static UiNode Build(Node parent, CurrencyType type, float width = 240)
    {
        var pill = new UiNode(type.ToString(), parent) { Size = new(width, 78) };
        pill.Add(new Image(Art.Find("interface/panels/counter")));
        // At 100 units it is taller than the pill of 78 and stands out above and below.
        var icon = new UiNode("icon", pill) { Size = new(100) };
        icon.AnchorTo(0, 0.5f).AnchoredPosition = new(22, 0);
        icon.Add(new Image(ServiceManager.GetService<RewardService>().GetCurrencySpriteFromCurrencyType(type)) { KeepsAspect = true });
        var text = new UiNode("amount", pill).Stretch(72, 0, 22, 0);
        pill.Add(new BasicPlayerCurrencyUI
        {
            OwnType = type,
            CurrencyText = text.Add(new Label { Style = new() { Size = 38, Color = Looks.OnCream }, SmallestSize = 20, Wraps = false }),
        });
        return pill;
    }
}
