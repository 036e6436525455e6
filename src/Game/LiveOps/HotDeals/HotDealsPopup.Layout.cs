/*
 * Builds the fixed parts of the hot deal popup and fills the basket with the goods on offer.
 * BuildLayout creates the labels, the button and the two containers, and must run before
 * OnBeforeOpen, which writes into them and calls FillBasket. The basket is a stack of layers in
 * which order matters.
 */
namespace Pelorin.UI.Popups;

public sealed partial class HotDealsPopup
{
    private const float BasketHeight = 560;

    /// <summary>From the middle of the basket to the outermost things.</summary>
    private const float Reach = 128;

    private Label headerText = null!;
    private Label timerHeaderText = null!;
    private Label timerText = null!;
    private Label discountText = null!;
    private UiNode inside = null!;
    private UiNode front = null!;
    private PriceButton buyButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);

        var place = new UiNode("place", frame.Card) { Size = new(700, BasketHeight) };
        var stage = new UiNode("basket", place) { Size = Vector2.Zero, LocalScale = new(1.22f) };
        new UiNode("glow", stage) { Size = new(760, 640) }.Add(new Image(Art.Find("light/glow")) { Color = Color.FromHex("#FFC94A") });
        AddPart(stage, "presents/basket-back");
        inside = new UiNode("inside", stage) { Size = Vector2.Zero };
        // Created between the two containers, so that the front of the basket covers the lower
        // part of the things in "inside" but not the amounts in "front".
        AddPart(stage, "presents/basket-front");
        front = new UiNode("front", stage) { Size = Vector2.Zero };
        discountText = PriceTag.Build(stage, new(262, 190));

        frame.TurnPage();
        var time = frame.AddInset(spacing: 0);
        timerHeaderText = time.AddText(42);
        timerText = time.AddText(84, FontWeight.ExtraBold);
        timerText.Style = timerText.Style with { Color = Looks.Accent };
        buyButton = new(frame.AddMainRow(), ButtonColor.Green, Buy, PopupSection.MainButtonSize);
    }

    private static void AddPart(UiNode stage, string picture) => new UiNode(picture, stage).Add(new Image(Art.Find(picture))).TakeNaturalSize();

    /// <summary>Each thing lies over the next, which would cover the sign in its corner.</summary>
    private void FillBasket(IReadOnlyList<Reward> rewards)
    {
        // Both containers are emptied first, so a second filling replaces the goods instead of
        // adding to them.
        inside.DestroyChildren();
        front.DestroyChildren();
        for (var i = rewards.Count - 1; i >= 0; i--)
        {
            // Spreads the things evenly from -1 to 1: three of them get -1, 0 and 1, which become
            // x = -128, 0 and 128. A single one is put in the middle, as the formula would divide
            // by zero.
            var place = rewards.Count == 1 ? 0 : 2f * i / (rewards.Count - 1) - 1;
            var reach = rewards.Count == 2 ? Reach * 0.66f : Reach;
            // The outer things lean by 8 degrees in opposite directions and a middle one stands
            // straight. Up to two things are drawn at 220, more at 176 so that they fit.
            new HotDealsItem(inside, front, place * reach, rewards.Count > 2 ? 176 : 220, -8 * place).Setup(rewards[i]);
        }
    }
}
