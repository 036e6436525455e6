/*
 * Lays out the popup for a patient that got well, and sets its texts. BuildLayout creates the
 * patient view, the reward row and the confetti without giving them content, and has to run before
 * ShowTexts.
 */
namespace Pelorin.UI.Popups;

public sealed partial class AnimalTreatmentWonPopup
{
    private Label headerText = null!;
    private Label praiseText = null!;
    private Label successText = null!;
    private Label rewardText = null!;
    private PatientView patient = null!;
    private PopupSection rewardParent = null!;
    private PLButton button = null!;
    private Confetti confetti = null!;

    protected internal override void BuildLayout(PopupFrame frame)
    {
        frame.PutBehind(SunRays.Build(frame.Card, 2200), new(0, -300));
        headerText = frame.AddRibbon(ButtonColor.Honey);
        praiseText = frame.AddText(56, FontWeight.ExtraBold);
        patient = new(frame);
        successText = frame.AddText(46);
        frame.TurnPage();
        var tray = frame.AddInset(spacing: 12);
        rewardText = tray.AddText(40);
        rewardParent = tray.AddRow(spacing: 24);
        // The layout has no close button in the corner, so this one is the player's way out.
        button = frame.AddMainButton(OnClickClose);
        confetti = Confetti.Build(frame.AddLoose("confetti", null, new(0.5f, 0)));
    }

    private void ShowTexts()
    {
        headerText.Text = TreatmentText.Get("won_header");
        praiseText.Text = TreatmentText.Get("won_praise");
        // The key holds the number of the treatment, as in won_success_3, so a new animal needs
        // its own text.
        successText.Text = TreatmentText.Get($"won_success_{Data.Id}");
        rewardText.Text = TreatmentText.Get("won_reward");
        button.Text = TreatmentText.Get("won_button");
    }
}
