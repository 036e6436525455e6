/*
 * Lays out the popup that announces the first patient, and sets its fixed texts. The countdown and
 * the price are left to OnBeforeOpen and UpdateTimer.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentTeaserPopup
{
    private Label headerText = null!;
    private Label contentText = null!;
    private Label timerText = null!;
    private Label skipText = null!;
    private PriceButton skipButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        var basket = frame.AddPicture(new(420, 340), Art.Find("patients/basket"));
        // The basket tilts to 3, -3 and 2 and is level again after 1.2 seconds. It then rests
        // until the loop starts over at 2.4.
        basket.Node.Add<AnimationMachine>().AddState(
            "rocking", new Clip(2.4f).Loop().Rotation(basket.Node, (0, 0), (0.3f, 3), (0.6f, -3), (0.9f, 2), (1.2f, 0), (2.4f, 0)));
        contentText = frame.AddText(50);
        timerText = frame.AddText(56, FontWeight.ExtraBold);
        skipText = frame.AddText(42);
        skipButton = new(frame.AddMainRow(), ButtonColor.Green, BuySkip, PopupFrame.MainButtonSize);
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("teaser_header");
        contentText.Text = TreatmentText.Get("teaser_content");
        skipText.Text = TreatmentText.Get("teaser_skip");
    }
}
