/*
 * Lays out the popup for a patient whose time is over, and sets its fixed texts. BuildLayout
 * creates the fields that ShowTexts and OnBeforeOpen fill, so it has to run before them. Whether
 * the player sees the offer of more days or the farewell is decided in OnBeforeOpen.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentLostPopup
{
    private Label headerText = null!;
    private Label sadText = null!;
    private Label failText = null!;
    private Label progressText = null!;
    private Label extendText = null!;
    private PatientView patient = null!;
    private StepNames stepNames = null!;
    private TreatmentBar bar = null!;
    private PriceButton extendButton = null!;
    private PLButton farewellButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        frame.AddCloseButton(OnClickClose);
        patient = new(frame);
        sadText = frame.AddText(50, FontWeight.ExtraBold);
        failText = frame.AddText(40);
        frame.TurnPage();
        var progress = frame.AddInset(spacing: 18);
        progressText = progress.AddText(38);
        bar = new(progress);
        stepNames = new(progress);
        extendText = frame.AddText(48, FontWeight.ExtraBold);
        var actions = frame.AddMainRow();
        // Shares its row with the farewell button, but OnBeforeOpen activates just one of the two.
        extendButton = new(actions, ButtonColor.Green, BuyExtension, PopupFrame.MainButtonSize);
        // Needs no action of its own: OnBeforeClose sends the patient home when no days were
        // bought.
        farewellButton = actions.AddButton(ButtonColor.Teal, OnClickClose, PopupFrame.MainButtonSize);
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("lost_header");
        sadText.Text = TreatmentText.Get("lost_sad");
        failText.Text = TreatmentText.Get("lost_fail");
        progressText.Text = TreatmentText.Get("lost_progress");
        // The number of days is read from the game constants, so the text follows the config.
        extendText.Text = TreatmentText.Get("lost_extend", Constants.AnimalTreatmentExtension);
        farewellButton.Text = TreatmentText.Get("lost_button");
    }
}
