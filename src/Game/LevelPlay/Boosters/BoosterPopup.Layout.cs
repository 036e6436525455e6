/*
 * Lays out the popup that offers a set of hammers, with the crossed pair as its picture and OnBuy
 * behind the main button.
 */
namespace Pelorin.UI.Popups;

public sealed partial class BoosterPopup
{
    /// <summary>
    /// Initialize writes the title into this label, so BuildLayout has to run first.
    /// </summary>
    private Label titleText = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.AddDog("eyes-happy", "muzzle-laugh");
        titleText = frame.AddRibbon();
        frame.AddPaws();
        frame.AddCloseButton(OnClickClose);
        AddHammers(frame.AddInset().AddPicture(new(620, 340)).Node);
        frame.AddMainButton(OnBuy).Text = LocaUtilities.GetTranslation("popup_booster_buy");
    }

    /// <summary>Two of them, crossed like on a coat of arms.</summary>
    private static void AddHammers(Node tray)
    {
        LevelLook.PlaceImage(tray, "light/glow", 310, 170, 620, 440).Color = Color.FromHex("#FFFBE0");
        // A negative X scale mirrors this one. The two are centred at 248 and 372, on either side
        // of 310.
        AddHammer(-62).Node.LocalScale = new(-1, 1);
        AddHammer(62);
        // The same constant goes to BuyBooster, which keeps the number shown and the number asked
        // for equal.
        LevelLook.AddNumber(LevelLook.PlaceBadge(tray, ButtonColor.Coral, 310, 300, 110), ButtonColor.Coral).Text = $"{Charges}";

        Image AddHammer(float side)
        {
            var hammer = LevelLook.PlaceImage(tray, "level/boosters/hammer", 310 + side, 170, 330, 330);
            hammer.KeepsAspect = true;
            return hammer;
        }
    }
}
