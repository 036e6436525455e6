/*
 * Lays out the popup that asks whether to give up a level of a treatment, and sets its fixed
 * texts. BuildLayout has to run first, as it creates the fields. OnBeforeOpen then calls ShowTexts
 * and fills the patient, the bar and the step names from the popup's data.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentGameOverPopup
{
    private Label headerText = null!;
    private Label surrenderText = null!;
    private Label consequenceText = null!;
    private Label progressText = null!;
    private PatientView patient = null!;
    private TreatmentBar bar = null!;
    private StepNames stepNames = null!;
    private PLButton giveUpButton = null!;
    private PLButton tryAgainButton = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon();
        patient = new(frame);
        surrenderText = frame.AddText(48, FontWeight.ExtraBold);
        consequenceText = frame.AddText(42);
        frame.TurnPage();
        var progress = frame.AddInset(spacing: 18);
        progressText = progress.AddText(38);
        bar = new(progress);
        stepNames = new(progress);
        var buttons = frame.AddRow();
        // LoadScene replaces WhenClosed with LostLevel.Abandon before it closes. The green button
        // leaves WhenClosed as OnBeforeOpen set it, so new turns may still be offered.
        giveUpButton = buttons.AddButton(ButtonColor.Coral, LoadScene);
        tryAgainButton = buttons.AddButton(ButtonColor.Green, OnClickClose);
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("gameover_header");
        surrenderText.Text = TreatmentText.Get("gameover_surrender");
        consequenceText.Text = TreatmentText.Get("gameover_consequence");
        progressText.Text = TreatmentText.Get("gameover_progress");
        tryAgainButton.Text = TreatmentText.Get("gameover_tryagain");
        giveUpButton.Text = TreatmentText.Get("gameover_button");
    }
}
