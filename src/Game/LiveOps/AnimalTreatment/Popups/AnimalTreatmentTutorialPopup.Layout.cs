/*
 * Lays out the popup that introduces a new patient and explains the three steps, and sets its
 * texts. BuildLayout makes one sign for each key in StepTexts, and ShowTexts later fills them by
 * the same index, so it has to run second.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentTutorialPopup
{
    /// <summary>
    /// The order is that of the signs on screen, and the length decides how many are built.
    /// </summary>
    private static readonly string[] StepTexts = ["tutorial_step_one", "tutorial_step_two", "tutorial_step_three"];

    private Label headerText = null!;
    private Label animalText = null!;
    private Label goalText = null!;
    private Label[] stepTexts = null!;
    private Label progressText = null!;
    private Label rewardText = null!;
    private PatientView patient = null!;
    private PLButton button = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        headerText = frame.AddRibbon(ButtonColor.Teal);
        frame.AddCloseButton(OnClickClose);
        patient = new(frame);
        animalText = frame.AddText(48, FontWeight.ExtraBold);
        frame.TurnPage();
        goalText = frame.AddHeading();
        var steps = frame.AddRow(spacing: 20);
        stepTexts = [.. StepTexts.Select((_, step) => StepSign.Build(steps, step))];
        progressText = frame.AddText(40);
        rewardText = frame.AddText(40);
        // Opens the start popup and then closes this one, while the close button opens nothing.
        // OnBeforeClose records the patient as introduced.
        button = frame.AddMainButton(OpenStartPopup);
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("tutorial_header");
        // The same text as in the start popup, chosen by the number of the treatment.
        animalText.Text = TreatmentText.Get($"start_description_{Data.Id}");
        goalText.Text = TreatmentText.Get("tutorial_goal");
        progressText.Text = TreatmentText.Get("tutorial_progress");
        rewardText.Text = TreatmentText.Get("tutorial_reward");
        button.Text = TreatmentText.Get("tutorial_button");
        for (var step = 0; step < stepTexts.Length; step++)
        {
            stepTexts[step].Text = TreatmentText.Get(StepTexts[step]);
        }
    }
}
