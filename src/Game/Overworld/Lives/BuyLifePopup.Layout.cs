/*
 * Builds the nodes of the popup that sells lives and adapts them to the offer. BuildLayout has to
 * run first, as it fills the fields that start out as null. OnBeforeOpen then sets the texts and
 * calls ShowPrice and ShowDog.
 */
namespace Pelorin.UI.Popups;

public sealed partial class BuyLifePopup
{
    private UiNode happyDog = null!;
    private UiNode sadDog = null!;
    private Label titleText = null!;
    private Label contentText = null!;
    private Label amountText = null!;
    private PriceButton buyButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        happyDog = frame.AddDog("eyes-happy", "muzzle-laugh");
        sadDog = frame.AddDog("eyes-sad", "muzzle-sad");
        titleText = frame.AddRibbon();
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        amountText = AddHeart(frame);
        contentText = frame.AddText(50);
        buyButton = new(frame.AddMainRow(), ButtonColor.Green, OnBuyButtonClicked, PopupFrame.MainButtonSize);
    }

    /// <summary>It beats.</summary>
    private static Label AddHeart(PopupFrame frame)
    {
        var heart = (UiNode)frame.AddPicture(new(300), Art.Find("currency/heart")).Node;
        // Two beats in each loop of 1.4: up to 1.09 at 0.12 and to 1.06 at 0.4, then rest at
        // normal size from 0.6 on.
        heart.Add<AnimationMachine>().AddState(
            "beating", new Clip(1.4f).Loop().Scale(heart, (0, 1), (0.12f, 1.09f), (0.28f, 1), (0.4f, 1.06f), (0.6f, 1)));
        return new UiNode("amount", heart).Stretch(30, 40, 30, 20).Add(new Label
        {
            Style = new() { Size = 120, BottomColor = Color.FromHex("#FFF3D2"), Outline = Looks.OutlineOf(ButtonColor.Coral) },
            SmallestSize = 60,
            Wraps = false,
        });
    }

    private void ShowPrice()
    {
        // The price is null when no package was found. Otherwise it covers all offered lives: 3 at
        // 100 each show 300.
        if (price is (var currency, var amount))
        {
            buyButton.Show(currency, amount);
        }
        else
        {
            buyButton.SwitchOff();
        }
    }

    private void ShowDog(bool isHappy)
    {
        happyDog.Active = isHappy;
        sadDog.Active = !isHappy;
    }
}
